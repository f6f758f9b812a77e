// A tap often puts something else in its place. The second half of a double tap must not press that.
import type { GestureResponderEvent } from 'react-native';

type Touch = { at: number; x: number; y: number };

/** The last two in the app. */
let touches: Touch[] = [];

export function noteTouch({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
  touches = [...touches.slice(-1), { at: Date.now(), x, y }];
}

/** A gesture has taken the finger, so it was no tap. */
export const forgetTouches = () => void (touches = []);

export const lastTouch = () => touches.at(-1);

/** Two taps in one place, with the presses themselves. */
const BOTH_MS = 500;
export const TAP_RADIUS = 40;

const isNear = (one: Touch, other: Touch) => Math.hypot(other.x - one.x, other.y - one.y) < TAP_RADIUS;

/** Whether somebody taps on and on in one place, as on a key for the volume. */
export function isTappingRepeatedly() {
  const [first, second] = touches;
  return !!first && !!second && second.at - first.at < BOTH_MS && isNear(first, second);
}

/**
 * Whether a press is the second half of a double tap that was meant for what stood there before: a tap on "Start" may put "Cancel" in its
 * place. `shownAt` is when the pressed button appeared. What comes to the top of the app has a `TapGuard` instead.
 */
export function isStrayDoubleTap(shownAt: number) {
  const [first, second] = touches;
  if (!first || !second || shownAt < first.at || Date.now() - first.at > BOTH_MS) return false;
  return isNear(first, second);
}
