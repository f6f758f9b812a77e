import { io } from 'socket.io-client';

/** The client reconnects by itself, with a growing delay. */
export const connect = (url: string, path: string) =>
  io(url, { path, transports: ['websocket'], forceNew: true, reconnectionDelay: 300, reconnectionDelayMax: 5000, timeout: 8000 });
