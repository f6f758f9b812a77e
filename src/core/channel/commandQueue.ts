// Commands wait here while the cloud channel isn't registered.
import { app } from '../app';
import { isRecent } from '../format/check';
import { revertControls } from '../home/control';
import { markQueued } from '../home/values';
import type { Command } from './send';

/** After this time the user has given up, and would be startled if the command still took effect. So the home drops it then, too. */
export const LIFETIME_MS = 5000;

type Entry = {
  command: Command;
  queuedAt: number;
  /** The app sent it by itself, so its failure needs no message. */
  silent: boolean;
  timer: ReturnType<typeof setTimeout>;
  /** Resolves the sender's promise with whether it was sent. */
  settle: (sent: boolean | Promise<boolean>) => void;
};

const queue = new Set<Entry>();

/** Resolves to whether the command was sent in time. */
export const queueCommand = (command: Command, silent: boolean) =>
  new Promise<boolean>((settle) => {
    const entry: Entry = { command, queuedAt: Date.now(), silent, timer: setTimeout(() => expire(entry), LIFETIME_MS), settle };
    queue.add(entry);
    if (command.event === 'changeDeviceFun') markQueued(command.payload, true);
  });

/**
 * One message covers all the commands that are waiting, so they are taken back. Whoever reads it taps again: a gate that obeyed the first tap
 * after that would turn back.
 */
export function failQueuedCommands() {
  for (const entry of queue) if (!entry.silent) takeBack(entry);
  app.toast(app.text('control_failed_check_network'), 'center');
}

/** What waits to be sent to a device. */
const queuedFor = (deviceId: string) =>
  [...queue].flatMap(({ command: { event, payload } }) => (event === 'changeDeviceFun' && payload.deviceId === deviceId ? payload : []));

function expire(entry: Entry) {
  takeBack(entry);
  const { event, payload } = entry.command;
  // What the user has chosen since may still succeed.
  const isChosenAnew = event === 'changeDeviceFun' && queuedFor(payload.deviceId).some(({ funNo }) => funNo === payload.funNo);
  if (!entry.silent && !isChosenAnew) failQueuedCommands();
}

function takeBack(entry: Entry) {
  remove(entry, false);
  if (entry.command.event !== 'changeDeviceFun') return;
  const { deviceId, ts } = entry.command.payload;
  const waiting = queuedFor(deviceId).map(({ funNo }) => funNo);
  // A later choice may also show what isn't sent, such as the brightness at which a lamp will come on.
  revertControls(deviceId, ({ funNo, chosenAt }) => chosenAt <= ts && !waiting.includes(funNo));
}

function remove(entry: Entry, sent: boolean | Promise<boolean>) {
  clearTimeout(entry.timer);
  queue.delete(entry);
  if (entry.command.event === 'changeDeviceFun') markQueued(entry.command.payload, false);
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
    const sent = send(entry.command, entry.silent);
    if (sent) remove(entry, sent);
  }
}
