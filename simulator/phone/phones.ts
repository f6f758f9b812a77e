import type { IncomingHttpHeaders } from 'node:http';
import type { Simulation } from '../simulation';
import { stateOf } from '../state';
import type { PhoneAtStart } from './messages';
import { Phone } from './phone';

/** Names the phone that a browser profile is. */
export const PHONE_COOKIE = 'simulatedPhone';
const FIRST_PHONE = 'first';

/** Nothing for a request that comes from no phone, such as one of a test in Node. */
export const phoneNameIn = ({ cookie = '' }: IncomingHttpHeaders) => new RegExp(`(?:^|; )${PHONE_COOKIE}=([\\w-]+)`).exec(cookie)?.[1];

const phonesOf = stateOf((_simulation: Simulation) => new Map<string, Phone>());

/** A phone exists from the first time that it is named. */
export function phoneOf(simulation: Simulation, name = FIRST_PHONE) {
  const phone = phonesOf(simulation).get(name) ?? new Phone(simulation);
  phonesOf(simulation).set(name, phone);
  return phone;
}

/** The app's page with its phone's state in it, and the cookie to send with it. */
export function pageOnPhone(simulation: Simulation, headers: IncomingHttpHeaders, html: string) {
  const name = phoneNameIn(headers) ?? FIRST_PHONE;
  const phone = phoneOf(simulation, name);
  const { state } = phone;
  const bridges: PhoneAtStart['bridges'] = {};
  for (const [bridge, operations] of Object.entries(phone.bridges))
    for (const [operation, { only = state.os }] of Object.entries(operations))
      if (only === state.os) (bridges[bridge] ??= []).push(operation);
  phone.isStarting = true;
  const json = JSON.stringify({ state, bridges, seen: phone.lastBroadcast } satisfies PhoneAtStart).replaceAll('<', '\\u003c');
  return {
    html: html.replace('</head>', () => `<script>simulatedPhone=${json}</script></head>`),
    cookie: `${PHONE_COOKIE}=${name}; Path=/; SameSite=Lax`,
  };
}
