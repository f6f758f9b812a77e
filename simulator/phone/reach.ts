import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import type { FastifyInstance } from 'fastify';
import { PUSH_PATH } from '../channel/push';
import type { Simulation } from '../simulation';
import { phoneNameIn, phoneOf } from './phones';
import type { PhoneState } from './state';

/** Devices, and the search for local hosts, whose WebSocket is at `/`. */
const ON_HOME_NETWORK = /^\/outside\/(hosts|lan)\b/;
const ON_INTERNET = /^\/(app|test|files|outside(?!\/phone\b))\b/;

function reaches({ network }: PhoneState, { url = '', headers }: IncomingMessage) {
  if (ON_HOME_NETWORK.test(url) || (url === '/' && headers.upgrade)) return network === 'home';
  return network !== 'none' || !(ON_INTERNET.test(url) || url.startsWith(PUSH_PATH));
}

/** Drops the requests and channels of a phone that its network would not carry. */
export function limitReach(app: FastifyInstance, simulation: Simulation) {
  function phoneBehind({ headers }: IncomingMessage) {
    const name = phoneNameIn(headers);
    return name === undefined ? undefined : phoneOf(simulation, name);
  }

  app.addHook('onRequest', ({ raw }, reply, next) => {
    const phone = phoneBehind(raw);
    if (!phone || reaches(phone.state, raw)) return next();
    reply.hijack();
    raw.socket.destroy();
  });

  app.server.prependListener('upgrade', (request: IncomingMessage, line: Duplex) => {
    const phone = phoneBehind(request);
    if (!phone) return;
    const check = () => {
      if (!reaches(phone.state, request)) line.destroy();
    };
    phone.on('change', check);
    line.on('close', () => phone.off('change', check));
    check();
  });
}
