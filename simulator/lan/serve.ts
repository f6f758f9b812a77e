import type { FastifyInstance } from 'fastify';
import type { Simulation } from '../simulation';
import { askLan } from '.';

/** `/outside/lan/<ip>:<port>/<path>` is that address on the home network. Where nothing listens, the connection drops. */
export function serveLan(app: FastifyInstance, { world }: Simulation) {
  app.get<{ Params: { '*': string } }>('/outside/lan/*', ({ params, query, socket }, reply) => {
    for (const home of world.homes) {
      const answer = askLan(home, `http://${params['*']}`, query);
      if (answer) return answer;
    }
    reply.hijack();
    return void socket.destroy();
  });
}
