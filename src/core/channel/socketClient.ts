import { io } from 'socket.io-client';

/** After a drop it connects again by itself, soon at first. */
export const connect = (url: string, path: string) =>
  io(url, { path, transports: ['websocket'], forceNew: true, reconnectionDelay: 300, reconnectionDelayMax: 5000, timeout: 8000 });
