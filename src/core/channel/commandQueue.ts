// Commands wait here while the cloud channel isn't registered.
import { app } from '../app';
import { isRecent } from '../format/check';
import { revertControls } from '../home/control';
import { chosenAfter, markQueued } from '../home/values';
import type { Command, Commands } from './send';

/** After this time the user has given up, and would be startled if the command still took effect. */
const LIFETIME_MS = 5000;

type Entry = {
  command: Command;
  queuedAt: number;
  /** No message is needed any more: it has been shown, or the app sent the command by itself. */
  warned: boolean;
  timer: ReturnType<typeof setTimeout>;
  /** Resolves the sender's promise with whether it was sent. */
  settle: (sent: boolean | Promise<boolean>) => void;
};

const queue = new Set<Entry>();

/** Resolves to whether the command was sent in time. */
export const queueCommand = (command: Command, silent: boolean) =>
  new Promise<boolean>((settle) => {
    const entry: Entry = { command, queuedAt: Date.now(), warned: silent, timer: setTimeout(() => expire(entry), LIFETIME_MS), settle };
    queue.add(entry);
    if (command.event === 'changeDeviceFun') markQueued(command.payload, true);
  });

/** One message covers all the commands that are waiting. */
export function warnOfQueuedCommands() {
  for (const entry of queue) entry.warned = true;
  app.toast(app.text('control_failed_check_network'), 'center');
}

function expire(entry: Entry) {
  if (!entry.warned) warnOfQueuedCommands();
  remove(entry, false);
  if (entry.command.event !== 'changeDeviceFun') return;
  const { deviceId, ts } = entry.command.payload;
  const stillQueued = [...queue].flatMap(({ command: { event, payload } }) =>
    event === 'changeDeviceFun' && payload.deviceId === deviceId ? payload.funNo : [],
  );
  // A later choice may also show what isn't sent, such as the brightness at which a lamp will come on.
  revertControls(deviceId, [...stillQueued, ...chosenAfter(deviceId, ts)]);
}

const isQueued = ({ deviceId, funNo, funVal }: Commands['changeDeviceFun']) =>
  [...queue].some(
    ({ command: { event, payload } }) =>
      event === 'changeDeviceFun' && payload.deviceId === deviceId && payload.funNo === funNo && payload.funVal === funVal,
  );

function remove(entry: Entry, sent: boolean | Promise<boolean>) {
  clearTimeout(entry.timer);
  queue.delete(entry);
  const { event, payload } = entry.command;
  // The user may have made the same choice again since, and that one still waits.
  if (event === 'changeDeviceFun' && !isQueued(payload)) markQueued(payload, false);
  entry.settle(sent);
}

export function clearCommandQueue() {
  for (const entry of queue) remove(entry, false);
}

/** Sends the commands that are still young enough. Those for which `send` gives undefined go on waiting. */
export function sendQueuedCommands(send: (command: Command, silent: boolean) => Promise<boolean> | undefined) {
  // Timers don't run while the app is in the background.
  for (const entry of queue) if (!isRecent(entry.queuedAt, LIFETIME_MS)) expire(entry);
  for (const entry of queue) {
    const sent = send(entry.command, entry.warned);
    if (sent) remove(entry, sent);
  }
}
