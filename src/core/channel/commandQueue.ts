// Commands wait here while the cloud channel isn't registered.
import { revertControls } from '../home/control';
import { host } from '../host';
import type { Command } from './send';

/** After this time the user has given up, and would be startled if the command still took effect. */
const LIFETIME_MS = 5000;

/** `warned`: the failure message has been shown since this command was queued. */
type Entry = { command: Command; queuedAt: number; warned: boolean; timer: ReturnType<typeof setTimeout> };

const queue = new Set<Entry>();

export function queueCommand(command: Command) {
  const entry: Entry = { command, queuedAt: Date.now(), warned: false, timer: setTimeout(() => expire(entry), LIFETIME_MS) };
  queue.add(entry);
}

/** One message covers all the commands that are waiting. */
export function warnOfQueuedCommands() {
  for (const entry of queue) entry.warned = true;
  host.toast(host.text('control_failed_check_network'), 'center');
}

function expire(entry: Entry) {
  if (!entry.warned) warnOfQueuedCommands();
  clearTimeout(entry.timer);
  queue.delete(entry);
  if (entry.command.event !== 'changeDeviceFun') return;
  const { deviceId } = entry.command.payload;
  const stillQueued = [...queue].flatMap(({ command: { event, payload } }) =>
    event === 'changeDeviceFun' && payload.deviceId === deviceId ? payload.funNo : [],
  );
  revertControls(deviceId, stillQueued);
}

export function clearCommandQueue() {
  for (const { timer } of queue) clearTimeout(timer);
  queue.clear();
}

/** Empties the queue and returns the commands that may still be sent. */
export function takeQueuedCommands() {
  // Timers don't run while the app is in the background.
  for (const entry of queue) if (Date.now() - entry.queuedAt >= LIFETIME_MS) expire(entry);
  const commands = [...queue].map(({ command }) => command);
  clearCommandQueue();
  return commands;
}
