import type { AddressInfo } from 'node:net';
import formbody from '@fastify/formbody';
import multipart from '@fastify/multipart';
import fastify, { type FastifyInstance } from 'fastify';
import { watchTimers } from './device/timers';
import { guard } from './guard';
import * as plugins from './plugins';
import { setQuirks } from './quirks';
import { watchSchedules, watchTriggers } from './scene/triggers';
import { makeSimulation, type Simulation } from './simulation';

export type HomeOptions = {
  /** A free one unless given. */
  port?: number;
  /** This machine alone unless given: the operator's interface asks nobody for a password. */
  host?: string;
  /** Adds routes of the caller's own, such as the built app. */
  extend?: (app: FastifyInstance, simulation: Simulation) => void | Promise<void>;
  /** Names of quirks, separated by commas, or "all". */
  quirks?: string;
  /** Prints no codes. */
  quiet?: boolean;
};

export type RunningHome = Awaited<ReturnType<typeof startHome>>;

const BODY_LIMIT = 20 * 1024 * 1024;

export async function startHome({ port = 0, host = '127.0.0.1', extend, quirks = process.env.QUIRKS, quiet = false }: HomeOptions = {}) {
  const closing = new AbortController();
  const simulation = makeSimulation(quiet ? () => {} : console.log, closing.signal);
  setQuirks(simulation.world, quirks);

  const app = fastify({ forceCloseConnections: true, bodyLimit: BODY_LIMIT });
  guard(app, host);
  await app.register(formbody);
  await app.register(multipart, { attachFieldsToBody: 'keyValues', limits: { fileSize: BODY_LIMIT } });
  // Fastify's own parser takes an empty body for an error.
  const parseJson = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser<string>('application/json', { parseAs: 'string' }, (request, body, done) => {
    if (body) void parseJson(request, body, done);
    else done(null);
  });
  app.addHook('onError', async (_request, _reply, error) => {
    if (!error.statusCode) console.error(error);
  });

  for (const plugin of Object.values(plugins)) plugin(app, simulation);
  watchTriggers(simulation);
  watchSchedules(simulation);
  watchTimers(simulation);
  await extend?.(app, simulation);
  await app.listen({ port, host });

  return {
    url: `http://127.0.0.1:${(app.server.address() as AddressInfo).port}`,
    world: simulation.world,
    simulation,
    close: async () => {
      closing.abort();
      await app.close();
    },
  };
}
