// Whether the phone has lost the home. What was last heard may then no longer be so.
import { emitMsg } from '../events/bus';
import { useBusValue } from '../events/useBusValue';
import { isInternetSucc } from '../globals';
import { isLocalRegistered } from './local';

/** A new connection takes less, also over a slow network. */
const PATIENCE_MS = 8000;

let isCutOff = false;
let patience: ReturnType<typeof setTimeout> | undefined;

function tell(cutOff: boolean) {
  clearTimeout(patience);
  patience = undefined;
  if (cutOff === isCutOff) return;
  isCutOff = cutOff;
  emitMsg('cut_off_change');
}

/** Call it when either channel has opened or closed. */
export function followLine() {
  if (isInternetSucc || isLocalRegistered()) tell(false);
  else patience ??= setTimeout(() => tell(true), PATIENCE_MS);
}

/** Call it when the app returns to the foreground. Connections rest in the background, and that is no outage. */
export function trustLine() {
  tell(false);
  followLine();
}

export const useCutOff = () => useBusValue(['cut_off_change'], () => isCutOff);
