import type { Socket } from 'socket.io-client';
import { within } from '../format/check';
import { netInfo } from '../globals';
import type { Command } from './send';
import { createWatchdog } from './watchdog';

/** No server has this namespace. By the rules of Socket.IO each refuses it at once, so any that is alive can be made to answer. */
const NOWHERE = '/alive';
/** A server that breaks this rule is asked no more often, and may be silent for as long as it likes. */
const MAX_TRIES = 3;

/** How long an answer may take, in ms. */
const ANSWER_TIMEOUT = { min: 4500, max: 15_000 };

/** After this silence the server is asked without a command, too. On mobile data, where that costs power, only once its ping is overdue. */
const quietLimit = () => (netInfo.type === 'cellular' ? 30_000 : 4000);

/** Notices within 5 s that the connection no longer carries anything. The client itself waits 45 s for the server's next ping. */
export function watchServer(client: Socket, onLost: () => void) {
  let answersProbes = false;
  let tries = 0;
  let probedAt = 0;
  let lastTook = 0;
  /** A question is on its way. Its answer says nothing of what is sent meanwhile, which gets the next one. */
  let isAsked = false;
  let quiet: ReturnType<typeof setTimeout> | undefined;

  function probe() {
    if (isAsked) return false;
    isAsked = true;
    probedAt = Date.now();
    if (answersProbes || tries++ < MAX_TRIES) client.io.engine.write(`0${NOWHERE},`);
    return true;
  }
  const watchdog = createWatchdog({
    // At once, because whoever waits for "done" waits for the answer. What is sent together shares a probe.
    probeAfter: 0,
    // A slow line, such as one that carries a photo at the time, is better given up late than by mistake.
    lostAfter: () => within(2 * lastTook, ANSWER_TIMEOUT),
    probe,
    onLost() {
      if (!answersProbes || !client.connected) return;
      // If the line isn't dead but has become slow, the next connection has to wait longer, or it would be given up as well.
      lastTook = Date.now() - probedAt;
      onLost();
    },
  });

  function onMessage(isAnswer = false) {
    watchdog.hear(isAnswer);
    clearTimeout(quiet);
    quiet = setTimeout(watchdog.watch, quietLimit());
  }
  client.on('connect', () => {
    // What was asked before, such as between two connections, gets no answer here.
    isAsked = false;
    probe();
  });
  client.io.on('ping', () => onMessage());
  client.io.on('packet', ({ nsp }) => {
    const isAnswer = nsp === NOWHERE;
    if (isAnswer) {
      answersProbes = true;
      isAsked = false;
      lastTook = Date.now() - probedAt;
    }
    onMessage(isAnswer);
  });

  return {
    expectAnswer: watchdog.watch,
    /** Resolves to whether a command that was just sent has reached the server. */
    hasArrived: async (command: Command, silent: boolean) => !answersProbes || watchdog.awaitAnswer(command, silent),
    /** What was sent last was meant for a home or a login that has been left. */
    forget: () => watchdog.end(false),
    /** The connection has ended. */
    fail() {
      clearTimeout(quiet);
      watchdog.fail();
    },
  };
}
