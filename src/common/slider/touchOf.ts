import type { GestureResponderEvent } from 'react-native';

/**
 * Where the finger of that `identifier` is. On a phone a responder also gets the events of other fingers, and an event's own position may be
 * that of any.
 */
export const touchOf = ({ nativeEvent }: GestureResponderEvent, identifier: string | undefined) =>
  [...nativeEvent.touches, ...nativeEvent.changedTouches].find((touch) => touch.identifier === identifier) ?? nativeEvent;
