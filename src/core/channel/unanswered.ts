// A host that loses its power ends no connection, and the socket still takes commands. Whether one has arrived shows when the host sends
// anything after it.
import { revertControls } from '../home/control';
import { warnOfQueuedCommands } from './commandQueue';
import type { Command } from './send';

/** How long the host may be silent before it is asked for its values, and once more before it counts as lost. */
const SILENCE_MS = 2500;
/** For so long after its last message the host is taken for alive, so that "done" isn't late for the commands that it doesn't answer. */
const ALIVE_MS = 10_000;

type Entry = { command: Command; silent: boolean; settle: (sent: boolean) => void };

const unanswered = new Set<Entry>();
let silence: ReturnType<typeof setTimeout> | undefined;
let heardAt = 0;

/** Resolves to whether the host is alive. It doesn't answer a command that changes nothing, so `ask` makes it say something. */
export function awaitAnswer(command: Command, silent: boolean, { ask, onLost }: { ask: () => void; onLost: () => void }) {
  silence ??= setTimeout(() => {
    ask();
    silence = setTimeout(onLost, SILENCE_MS);
  }, SILENCE_MS);
  return new Promise<boolean>((settle) => {
    unanswered.add({ command, silent, settle });
    if (Date.now() - heardAt < ALIVE_MS) settle(true);
  });
}

/** Ends the wait: the host has sent something, or the connection was closed. */
export function endAwaiting(answered: boolean) {
  heardAt = answered ? Date.now() : 0;
  clearTimeout(silence);
  silence = undefined;
  for (const { settle } of unanswered) settle(answered);
  unanswered.clear();
}

/** The host is lost. What its devices were sent is taken back, and the user is told. */
export function failUnanswered() {
  const lost = [...unanswered];
  endAwaiting(false);
  for (const { command } of lost) if (command.event === 'changeDeviceFun') revertControls(command.payload.deviceId, []);
  if (lost.some(({ silent }) => !silent)) warnOfQueuedCommands();
}
