// The push channel and the local hosts: what `simulation.announce` says goes to the phones, and each `control`, `scene` and `click` that comes
// is in the log with its `channel`.
import type { FastifyInstance } from 'fastify';
import { flag, text } from '../cloud/handler';
import type { Simulation } from '../simulation';
import { fieldsIn } from '../fields';
import { serveLocalHosts } from './localHost';
import { servePush } from './push';

/** Socket.IO keeps these for itself. */
const RESERVED = /^(connect|connect_error|disconnect|disconnecting|newListener|removeListener)?$/;

/** Both live channels, and the operator's hold on them. */
export function serveChannels(app: FastifyInstance, simulation: Simulation) {
  const { channels } = simulation.operator;
  const servers = { cloud: servePush(app.server, simulation), local: serveLocalHosts(app, simulation) };
  const names = ['cloud', 'local'] as const;
  const state = () => Object.fromEntries(names.map((name) => [name, { up: channels[name], phones: servers[name].phones() }]));

  app.get('/operator/channel', state);

  app.post('/operator/channel', ({ body }) => {
    for (const name of names) {
      channels[name] = flag(fieldsIn(body)[name] ?? channels[name]);
      if (!channels[name]) servers[name].dropAll();
    }
    return state();
  });

  app.post('/operator/push', ({ body }, reply) => {
    const { homeId, event, payload } = fieldsIn(body);
    if (RESERVED.test(text(event))) return reply.code(400).send({ message: 'A push needs the name of an event.' });
    return { reached: servers.cloud.push(text(homeId), text(event), payload) };
  });

  // Any request may have ended a login.
  app.addHook('onResponse', async () => servers.cloud.closeEnded());

  // The server would wait for them for ever.
  app.addHook('preClose', async () => {
    for (const name of names) {
      channels[name] = false;
      servers[name].dropAll();
    }
  });
}
