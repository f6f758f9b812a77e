// A dialog may lie, or appear, exactly where the one before it was. The second half of a double tap must not answer it.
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
