import type { GestureResponderEvent } from 'react-native';

/**
 * Where the finger of that `identifier` is. Who holds one finger also hears of the others on a phone's screen, and an event's own place may
 * be that of any.
 */
export const touchOf = ({ nativeEvent }: GestureResponderEvent, identifier: string | undefined) =>
  [...nativeEvent.touches, ...nativeEvent.changedTouches].find((touch) => touch.identifier === identifier) ?? nativeEvent;
