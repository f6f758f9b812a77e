// The operator's interface has no password, and any web page that the developer visits can send requests to this machine.
import type { IncomingHttpHeaders } from 'node:http';
import { isIP, type Socket } from 'node:net';
import type { FastifyInstance } from 'fastify';

/** For a WebSocket handshake that no listener answers. */
const UPGRADE_TIMEOUT_MS = 2000;

const urlOf = (address: string) => (URL.canParse(address) ? new URL(address) : undefined);

/**
 * `Host` must be an IP address, `localhost` or the name that the server listens on: any other name can be pointed at this machine by
 * whoever owns it. `Origin`, which browsers send and other clients need not, must be this same server.
 */
function isAllowed({ host = '', origin }: IncomingHttpHeaders, ownName: string) {
  const asked = urlOf(`http://${host}`);
  if (!asked) return false;
  const isOwnName = ['localhost', ownName.toLowerCase()].includes(asked.hostname) || isIP(asked.hostname.replace(/^\[|\]$/g, '')) !== 0;
  return isOwnName && (origin === undefined || urlOf(origin)?.host === asked.host);
}

/** Refuses requests and WebSocket upgrades from other sites. Call it before any route is added. */
export function guard(app: FastifyInstance, ownName: string) {
  app.addHook('onRequest', async ({ headers }, reply) => {
    if (!isAllowed(headers, ownName))
      await reply.code(403).send({ message: 'The simulated home answers only its own pages, at localhost or an IP address.' });
  });

  const sockets = new Set<Socket>();

  // Node gives an upgrade to every listener, and none can stop the others. So this one takes their place and calls them.
  app.addHook('onReady', async () => {
    const listeners = app.server.listeners('upgrade');
    app.server.removeAllListeners('upgrade');
    app.server.on('upgrade', (request, _socket, head) => {
      const { socket } = request;
      // Node removes its own error listener from an upgraded socket; without one, a reset would end the process.
      socket.on('error', () => socket.destroy());
      const refuse = (status: string) => socket.end(`HTTP/1.1 ${status}\r\nconnection: close\r\n\r\n`, () => socket.destroy());
      if (!isAllowed(request.headers, ownName)) return void refuse('403 Forbidden');

      const written = socket.bytesWritten;
      const timeout = setTimeout(() => socket.bytesWritten === written && refuse('404 Not Found'), UPGRADE_TIMEOUT_MS);
      sockets.add(socket);
      socket.on('close', () => {
        clearTimeout(timeout);
        sockets.delete(socket);
      });
      for (const listener of listeners) listener.call(app.server, request, socket, head);
    });
  });

  // The server would wait for them for ever.
  app.addHook('preClose', async () => sockets.forEach((socket) => socket.destroy()));
}
