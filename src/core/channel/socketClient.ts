import { io } from 'socket.io-client';

const SHORTEST_DELAY = 300;
const LONGEST_DELAY = 5000;

/** The client reconnects by itself, with a growing delay. */
export function connect(url: string, path: string) {
  const delays = { reconnectionDelay: SHORTEST_DELAY, reconnectionDelayMax: LONGEST_DELAY };
  const client = io(url, { path, transports: ['websocket'], forceNew: true, ...delays, timeout: 8000 });
  // An attempt that nobody has answered took long enough, so the next one follows at once.
  return client.on('connect_error', ({ message }) => {
    client.io.reconnectionDelayMax(message === 'timeout' ? SHORTEST_DELAY : LONGEST_DELAY);
  });
}
