// A dialog may lie, or appear, exactly where the one before it was. The second half of a double tap must not answer it.
import type { GestureResponderEvent } from 'react-native';
import { emitMsg } from '#/core/events/bus';
import { useBusValue } from '#/core/events/useBusValue';

/** Phones count two taps up to 300 ms apart as a double tap. */
const GUARD_MS = 350;

let timer: ReturnType<typeof setTimeout> | undefined;

/** For a moment, dialogs take no touches. The screen below them always does. */
export function startTapGuard() {
  clearTimeout(timer);
  timer = setTimeout(endTapGuard, GUARD_MS);
  emitMsg('layers_changed');
}

export function endTapGuard() {
  if (timer === undefined) return;
  clearTimeout(timer);
  timer = undefined;
  emitMsg('layers_changed');
}

export const useTapGuard = () => useBusValue(['layers_changed'], () => timer !== undefined);

type Touch = { at: number; x: number; y: number };

/** The last two in the app. */
let touches: Touch[] = [];

export function noteTouch({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
  touches = [...touches.slice(-1), { at: Date.now(), x, y }];
}

/** Two taps in one place, with the presses themselves. */
const [BOTH_MS, PLACE] = [500, 40];

/**
 * Whether a press is the second half of a double tap that was meant for what stood there before: a tap on "Start" may put "Cancel" in its
 * place. `shownAt` is when the pressed button appeared.
 */
export function isMeantForEarlier(shownAt: number) {
  const [first, second] = touches;
  if (!first || !second || shownAt < first.at || Date.now() - first.at > BOTH_MS) return false;
  return Math.hypot(second.x - first.x, second.y - first.y) < PLACE;
}
