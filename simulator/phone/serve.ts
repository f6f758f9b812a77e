import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { fieldsIn } from '../fields';
import type { Simulation } from '../simulation';
import { delivered, serveLink } from './link';
import type { Phone } from './phone';
import { phoneNameIn, phoneOf } from './phones';
import { limitReach } from './reach';
import { settings } from './state';

type Route = { Querystring: { phone?: string }; Params: { action: string } };

/** The simulated phones, and the operator's calls to them. `?phone=` names one; without it, it is the caller's own or the first. */
export function servePhones(app: FastifyInstance, simulation: Simulation) {
  serveLink(app, simulation);
  limitReach(app, simulation);

  const phoneFor = ({ query, headers }: FastifyRequest<Route>) => phoneOf(simulation, query.phone ?? phoneNameIn(headers));

  async function operate(request: FastifyRequest<Route>, reply: FastifyReply, act: (phone: Phone) => void) {
    const phone = phoneFor(request);
    try {
      act(phone);
    } catch (error) {
      return reply.code(400).send({ message: error instanceof Error ? error.message : String(error) });
    }
    await delivered(phone);
    return phone.state;
  }

  app.get<Route>('/operator/phone', (request) => {
    const { state, calls } = phoneFor(request);
    return { state, calls };
  });

  app.get<Route>('/operator/phone/controls', (request) => ({ settings: [...settings], actions: [...phoneFor(request).actions] }));

  app.post<Route>('/operator/phone', (request, reply) => operate(request, reply, (phone) => phone.set(fieldsIn(request.body))));

  app.post<Route>('/operator/phone/:action', (request, reply) =>
    operate(request, reply, ({ actions }) => {
      const action = actions.get(request.params.action);
      if (!action) throw new Error(`The phone's actions are ${[...actions.keys()].join(', ')}.`);
      action.run(fieldsIn(request.body));
    }),
  );
}
