import { request, type IncomingMessage } from 'node:http';
import { connect } from 'node:net';
import type { Duplex } from 'node:stream';
import { text } from 'node:stream/consumers';
import type { FastifyInstance } from 'fastify';
import { pageOnPhone } from '../simulator/phone/phones';
import type { Simulation } from '../simulator/simulation';

/** Metro's page asks for these at the root, wherever it lies itself. */
const isMetros = (url: string) => /^\/(phone\/|assets\/|_expo\/|symbolicate\b|logs\b)|^[^?]*\.(bundle|map)(\?|$)/.test(url);
const isMetrosSocket = (url: string) => /^\/(hot|message)(\?|$)/.test(url);

/** Puts Metro's development server under the simulated home's origin, with the sockets that bring changed modules. */
export const proxyPhone = (port: number) => (app: FastifyInstance, simulation: Simulation) => {
  app.get('/phone', (_, reply) => reply.redirect('/phone/'));

  app.addHook('onRequest', ({ raw, url, method, headers }, reply, next) => {
    if (!isMetros(url)) return next();
    reply.hijack();
    // The page is read here, so it must not come compressed.
    delete headers['accept-encoding'];
    const forwarded = request({ host: 'localhost', port, method, headers, path: url.replace(/^\/phone\//, '/') }, (answer) => {
      const status = answer.statusCode ?? 502;
      if (!answer.headers['content-type']?.startsWith('text/html')) return void answer.pipe(reply.raw.writeHead(status, answer.headers));
      text(answer).then(
        (page) => {
          const { html, cookie } = pageOnPhone(simulation, headers, page);
          reply.raw.writeHead(status, { 'content-type': 'text/html; charset=utf-8', 'set-cookie': cookie }).end(html);
        },
        () => reply.raw.destroy(),
      );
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
