// What was sent over a connection that was given up may still be carried out. A line that has only stalled delivers what it was given, and the
// home obeys unless it is late by then. Whoever reads that a control has failed taps again, and a gate that obeys the first tap after that turns
// back. So the message waits until nothing can be carried out any more, and leaves out what the home has reported meanwhile.
import { rememberHome } from '../account/session';
import { isSameValue, revertControls } from '../home/control';
import { getToldValue } from '../home/values';
import { failQueuedCommands, LIFETIME_MS } from './commandQueue';
import type { Command } from './send';

export type SentCommand = {
  command: Command;
  silent: boolean;
  sentAt: number;
  /** What the home had told of the function by then. */
  toldBefore: string;
  settle: (sent: boolean) => void;
};

/** What becomes of these isn't known yet. Of several to the same function, or for the same scene, only the last counts. */
const doubtful = new Map<string, SentCommand>();
const targetOf = ({ event, payload }: Command) => (event === 'changeDeviceFun' ? `${payload.deviceId}_${payload.funNo}` : payload.sceneId);

/** Call it with each command that is sent. A lost one that it replaces is no longer missed. */
export const replaceLost = (command: Command) => void doubtful.delete(targetOf(command));

export const toldOf = ({ event, payload }: Command) => (event === 'changeDeviceFun' ? getToldValue(payload.deviceId, payload.funNo) : '');

/**
 * A value that the home had told before proves nothing, also if it tells it again on the next connection: a remote control's key has the same
 * value each time.
 */
const hasObeyed = ({ command, toldBefore }: SentCommand) =>
  command.event === 'changeDeviceFun' &&
  isSameValue(command.payload.funVal, toldOf(command)) &&
  !isSameValue(command.payload.funVal, toldBefore);

/** A line that `isBroken` delivers nothing more, so its user is told at once, before another tap could be meant. */
export function loseCommands(lost: readonly SentCommand[], { isBroken }: { isBroken: boolean }) {
  if (lost.length === 0) return;
  const isSameHome = rememberHome();
  for (const sent of lost) {
    doubtful.set(targetOf(sent.command), sent);
    // At once: a bed moves on until it hears that it shall stop, and whoever told it so has to tell it again.
    sent.settle(false);
  }

  function giveUp() {
    const failed = lost.filter((sent) => {
      const target = targetOf(sent.command);
      const isMissed = doubtful.get(target) === sent && doubtful.delete(target);
      return isMissed && isSameHome() && !hasObeyed(sent);
    });
    for (const { command } of failed) {
      if (command.event !== 'changeDeviceFun') continue;
      const { deviceId, ts } = command.payload;
      revertControls(deviceId, ({ chosenAt }) => chosenAt <= ts);
    }
    if (failed.some(({ silent }) => !silent)) failQueuedCommands();
  }
  if (isBroken) return giveUp();
  const youngest = Math.max(...lost.map(({ sentAt }) => sentAt));
  // Not more, though the clock may have been set back since.
  setTimeout(giveUp, Math.min(youngest - Date.now(), 0) + LIFETIME_MS);
}
