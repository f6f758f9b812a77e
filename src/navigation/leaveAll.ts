import { closeAllDialogs } from '#/common/overlay/closeAllDialogs';
import { goBackToFirst } from './goTo';

/** For a home that was switched or lost: closes every screen but the first, and the questions of all screens, also those of the tabs. */
export function leaveAll() {
  closeAllDialogs();
  goBackToFirst();
}
