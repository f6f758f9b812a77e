// A connection can die without being closed: a host loses its power, a router hangs. It still takes commands then.
// Whether one has arrived shows when the other end answers after it.
import { isRecent } from '../format/check';
import { loseCommands, replaceLost, toldOf, type SentCommand } from './lostCommands';
import type { Command } from './send';

type OtherEnd = {
  /** How long it may be silent before it is asked, and how long after that before it counts as lost. */
  probeAfter: number;
  lostAfter: () => number;
  /** For so long after its last message it is taken for alive, so that "done" isn't late for the commands that it doesn't answer. */
  trustedFor?: number;
  /**
   * Makes it say something: it doesn't answer a command that changes nothing, and a slow device answers late. False while an earlier question
   * is on its way.
   */
  probe: () => unknown;
  onLost: () => void;
};

/** With `probed` a probe has followed it. */
type Entry = SentCommand & { probed?: true };

/** Finds out whether commands have reached the other end of a connection. */
export function createWatchdog({ probeAfter, lostAfter, trustedFor = 0, probe, onLost }: OtherEnd) {
  const unanswered = new Set<Entry>();
  let silence: ReturnType<typeof setTimeout> | undefined;
  let lastMessageAt = 0;

  /** Expects the other end to say something from now on. */
  function watch() {
    silence ??= setTimeout(() => {
      silence = setTimeout(() => {
        // If it has just spoken, it may only be slow to answer. It gets more time once: a bed may be moving because it doesn't hear "stop".
        if (isRecent(lastMessageAt, probeAfter)) silence = setTimeout(onLost, probeAfter);
        else onLost();
      }, lostAfter());
      if (probe() !== false) for (const entry of unanswered) entry.probed = true;
    }, probeAfter);
  }

  /** Ends the wait: the other end has said something, or the connection was closed. */
  function end(answered: boolean) {
    lastMessageAt = answered ? Date.now() : 0;
    clearTimeout(silence);
    silence = undefined;
    for (const { settle } of unanswered) settle(answered);
    unanswered.clear();
  }

  return {
    watch,
    end,

    /**
     * The other end has said something. That may have left before a command arrived, or over a line that carries nothing the other way any
     * more. So only the answer to a probe that has followed a command ends the wait for it. If the other end is trusted, any message does, unless
     * the command has to arrive `surely`.
     */
    hear(isAnswer: boolean) {
      lastMessageAt = Date.now();
      for (const entry of unanswered) {
        const isProved = isAnswer && entry.probed;
        if (!isProved && (!trustedFor || entry.command.surely)) continue;
        unanswered.delete(entry);
        entry.settle(true);
      }
      if (!unanswered.size) end(true);
      else if (isAnswer) {
        clearTimeout(silence);
        silence = undefined;
        watch();
      }
    },

    /** Resolves to whether the other end is alive. */
    awaitAnswer(command: Command, silent: boolean) {
      replaceLost(command);
      watch();
      return new Promise<boolean>((settle) => {
        unanswered.add({ command, silent, sentAt: Date.now(), toldBefore: toldOf(command), settle });
        if (!command.surely && isRecent(lastMessageAt, trustedFor)) settle(true);
      });
    },

    /** The other end is lost. */
    fail() {
      const lost = [...unanswered];
      unanswered.clear();
      end(false);
      loseCommands(lost);
    },
  };
}
