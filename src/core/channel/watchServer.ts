import type { Socket } from 'socket.io-client';
import { netInfo } from '../globals';
import type { Command } from './send';
import { createAnswerGuard } from './unanswered';

/** No server has this namespace. By the rules of Socket.IO each refuses it at once, so any that is alive can be made to answer. */
const NOWHERE = '/alive';
/** A server that breaks this rule is asked no more often, and may be silent for as long as it likes. */
const MAX_TRIES = 3;

/** After this silence the server is asked without a command, too. On mobile data, where that costs power, only once its ping is overdue. */
const quietLimit = () => (netInfo.type === 'cellular' ? 30_000 : 4000);

/** Notices within 5 s that the connection no longer carries anything. The client itself waits 45 s for the server's next ping. */
export function watchServer(client: Socket, onLost: () => void) {
  let answers = false;
  let tries = 0;
  let quiet: ReturnType<typeof setTimeout> | undefined;

  function ask() {
    if (answers || tries++ < MAX_TRIES) client.io.engine.write(`0${NOWHERE},`);
  }
  // A slow mobile network needs up to two seconds for an answer.
  const guard = createAnswerGuard({ askAfter: 300, lostAfter: 4500, ask, onLost: () => answers && client.connected && onLost() });

  function heard() {
    guard.end(true);
    clearTimeout(quiet);
    quiet = setTimeout(guard.watch, quietLimit());
  }
  client.on('connect', ask);
  client.io.on('ping', heard);
  client.io.on('packet', ({ nsp }) => {
    answers ||= nsp === NOWHERE;
    heard();
  });

  return {
    expectAnswer: guard.watch,
    /** Resolves to whether a command that was just sent has reached the server. */
    hasArrived: async (command: Command, silent: boolean) => !answers || guard.awaitAnswer(command, silent),
    /** What was sent last was meant for a home or a login that has been left. */
    forget: () => guard.end(false),
    /** The connection has ended. */
    fail() {
      clearTimeout(quiet);
      guard.fail();
    },
  };
}
