import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { allPageTypes } from '#/device/kinds';
import { operations } from '#/service';
import type { Row } from '#/service/row';
import { demoAccounts } from '../accounts';
import { routesOf } from '../cloud/match';
import { daylights, skies } from '../cloud/weather';
import { atRest } from '../device/activity';
import { quirks } from '../quirks';
import type { Simulation } from '../simulation';
import type { Device } from '../world';
import { faultKinds, readFault } from './faults';

/** What the push channel can be made to ignore. */
const pushFaults = ['/reg', '/changeDeviceFun', '/triggerScene'];

const types: Record<string, string> = { '.html': 'text/html', '.css': 'text/css', '.js': 'text/javascript' };

const without = (name: string) => (record: object) => ({ ...record, [name]: undefined });

/** Descriptors are bulky, and properties hold passwords. */
const outline = ({ funs, properties: _properties, door: _door, ...device }: Device) => ({
  ...device,
  writable: funs.filter(({ canControl }) => canControl).map(({ funNo }) => funNo),
});

async function sendPageFile(reply: FastifyReply, name: string) {
  const type = /^[\w-]+\.\w+$/.test(name) && types[extname(name)];
  const content = type && (await readFile(join(__dirname, 'page', name)).catch(() => undefined));
  return content ? reply.type(`${type}; charset=utf-8`).send(content) : reply.callNotFound();
}

/** The operator's interface, for tests and for the page beside the phone. */
export function serveOperator(app: FastifyInstance, { world, operator, activity }: Simulation) {
  app.get('/', (_request, reply) => sendPageFile(reply, 'index.html'));
  app.get<{ Params: { name: string } }>('/operator/page/:name', (request, reply) => sendPageFile(reply, request.params.name));

  /** What never changes while the home runs. */
  app.get('/operator/facts', () => ({
    demoAccounts,
    skies: Object.keys(skies),
    daylights: Object.keys(daylights),
    quirks,
    kinds: [...allPageTypes].sort(),
    paths: [...new Set(Object.values<Row>(operations).flatMap(({ path, paths }) => (paths ? Object.values(paths) : path)))].sort(),
  }));

  // Left out is what would let its reader act as somebody else, but for the codes: nobody gets them any other way.
  app.get('/operator/state', () => ({
    ...world,
    homes: world.homes.map((home) => ({ ...home, devices: home.devices.map(outline) })),
    echo: activity.echo,
    atRest: atRest(activity),
    accounts: world.accounts.map(without('passwordHash')),
    sessions: world.sessions.map(without('token')),
    tickets: world.tickets.map(without('ticket')),
    files: world.files.map(without('base64')),
    faults: operator.faults,
    quirks: [...world.quirks],
    unanswered: operator.unanswered,
  }));

  app.get('/operator/log', () => operator.log.entries);

  app.post<{ Body: Record<string, unknown> | undefined }>('/operator/fault', ({ body }, reply) => {
    if (Object.keys(body ?? {}).length === 0) {
      operator.faults.length = 0;
      return operator.faults;
    }
    const fault = readFault(body ?? {});
    if (!fault)
      return reply
        .code(400)
        .send({ message: `A fault needs a path and one of the kinds ${faultKinds.join(', ')}; alter also needs a JSON object as set.` });
    // A misspelt one would never strike, and nobody would notice.
    if (!pushFaults.includes(fault.path) && !['GET', 'POST'].some((method) => routesOf(method, fault.path, {}).length))
      return reply.code(400).send({ message: `The service has no operation ${fault.path}.` });
    operator.faults.push(fault);
    return operator.faults;
  });
}
