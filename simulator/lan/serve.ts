import type { FastifyInstance } from 'fastify';
import { fieldsIn } from '../fields';
import type { Simulation } from '../simulation';
import { askLan } from '.';

/** `/outside/lan/<ip>:<port>/<path>` is that address on the home network. Where nothing listens, the connection drops. */
export function serveLan(app: FastifyInstance, simulation: Simulation) {
  void app.register(async (lan) => {
    // A device gets the body as it was sent, whatever its type.
    lan.removeAllContentTypeParsers();
    lan.addContentTypeParser('*', { parseAs: 'string' }, (_request, body, done) => done(null, body));

    lan.all<{ Params: { '*': string }; Body?: string }>(
      '/outside/lan/*',
      async ({ params, method, query, headers, body = '', socket }, reply) => {
        for (const home of simulation.world.homes) {
          const answer = askLan(simulation, home, `http://${params['*']}`, { method, query: fieldsIn(query), headers, body }, 'direct');
          if (!answer) continue;
          if (answer.delayMs === Infinity) return reply.hijack();
          if (answer.delayMs > 0) await new Promise<void>((done) => simulation.after(answer.delayMs, done));
          if (answer.body.startsWith('<svg')) void reply.type('image/svg+xml');
          return reply.code(answer.status).send(answer.body);
        }
        reply.hijack();
        socket.destroy();
        return reply;
      },
    );
  });
}
