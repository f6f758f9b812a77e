import { request, type IncomingMessage } from 'node:http';
import { connect } from 'node:net';
import type { Duplex } from 'node:stream';
import type { FastifyInstance } from 'fastify';

/** Metro's page asks for these at the root, wherever it lies itself. */
const isMetros = (url: string) => /^\/(phone\/|assets\/|_expo\/|symbolicate\b|logs\b)|^[^?]*\.(bundle|map)(\?|$)/.test(url);
const isMetrosSocket = (url: string) => /^\/(hot|message)(\?|$)/.test(url);

/** Puts Metro's development server under the simulated home's origin, with the sockets that bring changed modules. */
export const proxyPhone = (port: number) => (app: FastifyInstance) => {
  app.get('/phone', (_, reply) => reply.redirect('/phone/'));

  app.addHook('onRequest', ({ raw, url, method, headers }, reply, next) => {
    if (!isMetros(url)) return next();
    reply.hijack();
    const forwarded = request({ host: 'localhost', port, method, headers, path: url.replace(/^\/phone\//, '/') }, (answer) => {
      answer.pipe(reply.raw.writeHead(answer.statusCode ?? 502, answer.headers));
    });
    raw.pipe(forwarded).on('error', () => reply.raw.destroy());
  });

  app.server.on('upgrade', ({ url = '', headers }: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (!isMetrosSocket(url)) return;
    const metro = connect(port, 'localhost');
    const lines = Object.entries(headers).map(([name, value]) => `${name}: ${String(value)}\r\n`);
    metro.write(`GET ${url} HTTP/1.1\r\n${lines.join('')}\r\n`);
    metro.write(head);
    socket.on('error', () => metro.destroy()).pipe(metro);
    metro.on('error', () => socket.destroy()).pipe(socket);
  });
};
