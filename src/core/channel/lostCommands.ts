// What was sent over a line that has ended may have arrived, or may still do so: one that has only stalled delivers what it was given, and the
// home obeys unless it is late by then. Whoever hears nothing of it taps again, and a gate that obeys the first tap after that turns back. So the
// message waits until nothing can be carried out any more, and until the home has told how it is. It never says that a control has failed, for
// much can't be known: whether a scene has run, or a remote control's key was pressed.
import { rememberHome } from '../account/session';
import { app } from '../app';
import { isSameValue, revertControls } from '../home/control';
import { getDeviceCacheByDeviceId } from '../home/devices';
import { refreshDeviceAllVal } from '../home/refresh';
import { getScene } from '../home/scenes';
import { getToldValue } from '../home/values';
import { waitFor } from '../loading/waitFor';
import { LIFETIME_MS } from './commandQueue';
import type { Command } from './send';

/** How long the home may take to tell all values. */
const ANSWER_MS = 2000;
/** A message has room for so many, such as when all lamps of a home were switched together. */
const MAX_NAMES = 3;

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

const nameOf = ({ command: { event, payload } }: SentCommand) =>
  (event === 'changeDeviceFun' ? getDeviceCacheByDeviceId(payload.deviceId) : getScene(payload.sceneId))?.name;

/**
 * A value that the home had told before proves nothing, also if it tells it again on the next connection: a remote control's key has the same
 * value each time, and a slow gate that opens, and has missed "close", is still told as closed.
 */
const hasObeyed = ({ command, toldBefore }: SentCommand) =>
  command.event === 'changeDeviceFun' &&
  isSameValue(command.payload.funVal, toldOf(command)) &&
  !isSameValue(command.payload.funVal, toldBefore);

/** Resolves once the home has told all its values, be it to somebody else who has asked. */
const askHome = () =>
  waitFor({
    on: 'device_fun_vals_refresh',
    until: ({ deviceId }) => deviceId === undefined || undefined,
    send: refreshDeviceAllVal,
    timeout: ANSWER_MS,
  });

/** With names, for whoever reads it may have tapped something else since. */
function tellDoubt(missed: readonly SentCommand[]) {
  const names = [...new Set(missed.map(nameOf))];
  const more = names.length > MAX_NAMES && '…';
  app.toast([...names.slice(0, MAX_NAMES), more, app.text('answer_lost')].filter(Boolean).join('\n'), 'center');
}

export function loseCommands(lost: readonly SentCommand[]) {
  if (lost.length === 0) return;
  const isSameHome = rememberHome();
  for (const sent of lost) {
    doubtful.set(targetOf(sent.command), sent);
    // At once: a bed moves on until it hears that it shall stop, and whoever told it so has to tell it again.
    sent.settle(false);
  }

  function judge() {
    const unproved = lost.filter((sent) => {
      const target = targetOf(sent.command);
      const isMissed = doubtful.get(target) === sent && doubtful.delete(target);
      return isMissed && isSameHome() && !hasObeyed(sent);
    });
    for (const { command } of unproved) {
      if (command.event !== 'changeDeviceFun') continue;
      const { deviceId, ts } = command.payload;
      revertControls(deviceId, ({ chosenAt }) => chosenAt <= ts);
    }
    const missed = unproved.filter(({ silent }) => !silent);
    if (missed.length > 0) tellDoubt(missed);
  }
  const youngest = Math.max(...lost.map(({ sentAt }) => sentAt));
  // Not more, though the clock may have been set back since. A phone that has slept meanwhile asks as it wakes.
  setTimeout(() => void askHome().then(judge), Math.min(youngest - Date.now(), 0) + LIFETIME_MS);
}
