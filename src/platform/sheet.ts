import { useLayoutEffect, useState } from 'react';
import {
  AccessibilityInfo,
  PanResponder,
  type GestureResponderEvent,
  type ReactNativeElement,
  type View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

/** `distance` is how far the finger is below its start, in points. `speed` is in points a millisecond. */
export type Pull = { onMove: (distance: number) => void; onEnd: (distance: number, speed: number) => void };

/** Whether something between the finger and the sheet needs a drag downwards for itself. Wheels and sliders take their finger anyway. */
function isTaken({ target, currentTarget: sheet }: GestureResponderEvent) {
  for (let at = target as ReactNativeElement | null; at && at !== sheet; at = at.parentElement as ReactNativeElement | null) {
    if (at.scrollTop > 0 || at.tagName.includes('TextInput')) return true;
  }
  return false;
}

/** Props for a view that a finger pulls down. Lists, wheels and sliders inside keep their own drags. */
export function usePull({ onMove, onEnd }: Pull): ViewProps {
  const [latest] = useState(() => ({ onMove, onEnd }));
  useLayoutEffect(() => void Object.assign(latest, { onMove, onEnd }));
  const [responder] = useState(() => {
    let pulls = false;
    return PanResponder.create({
      // An iPhone goes on reporting the touch while a list scrolls under it, so what the finger does is decided once.
      onStartShouldSetPanResponderCapture(event) {
        pulls = !isTaken(event);
        return false;
      },
      onMoveShouldSetPanResponder(_, { dx, dy }) {
        if (Math.hypot(dx, dy) <= 8) return false;
        pulls &&= dy > Math.abs(dx);
        return pulls;
      },
      onPanResponderMove: (_, { dy }) => latest.onMove(dy),
      onPanResponderRelease: (_, { dy, vy }) => latest.onEnd(dy, vy),
      onPanResponderTerminate: () => latest.onEnd(0, 0),
    });
  });
  return responder.panHandlers;
}

/** Brings keys and screen readers into a view that has just opened. */
export const takeFocus = (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

/** Hides the part of a sheet that has not risen yet. */
export const clipped: ViewStyle = { overflow: 'hidden' };

/** Style of a view that a finger drags sideways. Only a browser needs one, which would scroll instead. */
export const slidesAcross: ViewStyle = {};
