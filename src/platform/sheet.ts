import { useLayoutEffect, useState } from 'react';
import { AccessibilityInfo, PanResponder, type View, type ViewProps, type ViewStyle } from 'react-native';

/** Ways are points downwards, the speed is points a millisecond. */
export type Pull = { onMove: (way: number) => void; onEnd: (way: number, speed: number) => void };

/** Props for a view that a finger pulls down. Lists, wheels and sliders inside keep their own drags. */
export function usePull({ onMove, onEnd }: Pull): ViewProps {
  const [latest] = useState(() => ({ onMove, onEnd }));
  useLayoutEffect(() => void Object.assign(latest, { onMove, onEnd }));
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 8 && dy > Math.abs(dx),
      onPanResponderMove: (_, { dy }) => latest.onMove(dy),
      onPanResponderRelease: (_, { dy, vy }) => latest.onEnd(dy, vy),
      onPanResponderTerminate: () => latest.onEnd(0, 0),
    }),
  );
  return responder.panHandlers;
}

/** Brings keys and screen readers into a view that has just opened. */
export const takeFocus = (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

/** Cuts off what has not risen yet. */
export const clipped: ViewStyle = { overflow: 'hidden' };

/** For what a finger drags sideways. Only a browser would scroll instead. */
export const slidesAcross: ViewStyle = {};

export { KeyboardAvoidingView } from 'react-native';
