import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { altered } from '../operator/alter';
import { breakOff, sufferFault } from '../operator/faults';
import { withoutSecrets } from '../operator/log';
import { handlers, openToAll } from '../service';
import { checkIds, replyAsSent } from '../quirks/wire';
import type { Simulation } from '../simulation';
import { services, type Service } from '../world';
import { contextOf } from './context';
import { replyWith, text } from './handler';
import { refuseLate } from './late';
import { receive, routesOf } from './match';
import { Refusal } from './refuse';

type Asked = FastifyRequest<{ Params: { '*': string }; Querystring: Record<string, unknown> }>;

async function answer(simulation: Simulation, service: Service, request: Asked, reply: FastifyReply) {
  const { operator } = simulation;
  const { method, body } = request;
  const { _t, ...query } = request.query;
  const path = `/${request.params['*']}`;
  const context = contextOf(simulation, request, service);
  const sent = { ...query, ...(Array.isArray(body) || typeof body === 'string' ? { body } : (body as object)) };
  const homeId = text(request.headers.homeid);
  const entry = operator.log.add('request', { service, method, path, homeId, fields: withoutSecrets(sent, path) });

  try {
    const routes = routesOf(method, path, sent);
    const route = routes.find(({ name }) => name in handlers) ?? routes[0];
    if (!route) throw new Refusal(`The service has no operation ${method} ${path}.`, `接口不存在：${method} ${path}`, 404);
    const fault = await sufferFault(simulation, path);
    if (fault?.kind === 'drop') {
      entry.outcome = 'dropped';
      return breakOff(reply);
    }
    if (!openToAll.includes(route.name)) context.signedIn();
    refuseLate(context, route.name, _t);

    // What is only passed on to a device is no matter of the service.
    if (route.name !== 'hostDown') checkIds(simulation, sent);
    const handler = handlers[route.name];
    if (!handler) operator.unanswered[path] = (operator.unanswered[path] ?? 0) + 1;
    const obj = handler ? await handler(receive(route, path, query, body), context) : {};
    entry.outcome = handler ? 'ok' : 'unanswered';
    if (fault?.kind === 'lose') return breakOff(reply);
    return altered(replyAsSent(simulation, replyWith(obj)), fault?.set);
  } catch (error) {
    if (!(error instanceof Refusal)) {
      entry.outcome = 'crashed';
      throw error;
    }
    entry.outcome = { 401: 'unauthorized', 404: 'unknown' }[error.status] ?? 'refused';
    entry.msg = error.english;
    reply.code(error.status);
    return { code: error.status === 200 ? '400' : String(error.status), msg: context.say(error.english, error.chinese) };
  }
}

/** Answers every row of `src/service`, under the prefix of each service. */
export function serveCloud(app: FastifyInstance, simulation: Simulation) {
  for (const service of services) app.all(`/${service}/*`, (request: Asked, reply) => answer(simulation, service, request, reply));
}
