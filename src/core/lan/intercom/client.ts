// Requests to the intercom host, a wall panel with a JSON interface. A failure shows a toast, unless the request is `silent`, and rejects.
import { rememberHome } from '../../account/session';
import { app } from '../../app';
import { defaultErrorToastMsg } from '../../request/client';
import type { Fields } from '../../request/http';
import { number, record, text } from '../../request/readers';
import { getAkuvoxPwd, getAkuvoxToken, getAkuvoxUser, setAkuvoxToken } from '../../storage/settings';
import { lanRequest, setRelayed, type LanOptions, type LanReply } from '../lanRequest';

const PORT = 8080;
const LOGIN_EXPIRED = -100;

const readAnswer = record({ retcode: number, msg: text, message: text });
const readLogin = record({ token: text }, 'token');

export type Quietness = Pick<LanOptions, 'silent'>;

const send = (ip: string, path: string, options: LanOptions) =>
  lanRequest({ ip, port: PORT }, path, { timeout: 10_000, tracksReach: true, ...options });

const isExpired = ({ json }: LanReply) => readAnswer(json)?.retcode === LOGIN_EXPIRED;

function messageOf(reply: LanReply, { body }: LanOptions) {
  if (isExpired(reply)) return app.text('http_error_akuvox1');
  if (reply.fault === 'offline') return app.text(body ? 'http_error_akuvox2' : 'http_error');
  const answer = readAnswer(reply.json);
  return answer?.msg || answer?.message || defaultErrorToastMsg();
}

function fail(reply: LanReply, options: LanOptions): never {
  const message = messageOf(reply, options);
  if (reply.fault !== 'refused' && !options.silent) app.toast(message, 'bottom');
  throw new Error(message);
}

const succeeded = ({ ok, json }: LanReply) => ok && readAnswer(json)?.retcode === 0;

/** Sends the stored user name and password digest, and stores the token unless the user has signed out meanwhile. */
async function logIn(ip: string, options: LanOptions = {}) {
  const isSameHome = rememberHome();
  const data = { userName: getAkuvoxUser(), password: await getAkuvoxPwd() };
  const request = { ...options, body: { target: 'login', action: 'login', data } };
  const reply = await send(ip, '/api', request);
  const token = succeeded(reply) ? readLogin(reply.json.data)?.token : undefined;
  if (token && isSameHome()) await setAkuvoxToken(token);
  return { reply, request, token };
}

/** Logs in, as every other operation requires. */
export async function akuvoxLogin(ip: string, { silent }: Quietness = {}) {
  const { reply, request, token } = await logIn(ip, { silent });
  if (!token) fail(reply, request);
}

/** Resolves with the response's `data`. After an expired login it logs in again for the next request, and doesn't repeat this one. */
async function requestPanel(ip: string, path: string, request: LanOptions) {
  const reply = await send(ip, path, request);
  if (succeeded(reply)) return reply.json.data;
  if (isExpired(reply)) {
    void logIn(ip, { directOnly: reply.via === 'direct', silent: true });
    if (reply.via === 'direct') setRelayed(ip);
  }
  return fail(reply, request);
}

export const akuvoxGet = async (ip: string, path: string, { silent }: Quietness = {}) =>
  requestPanel(ip, path, { silent, query: { session: await getAkuvoxToken() } });

export const akuvoxPost = async (ip: string, body: Fields) =>
  requestPanel(ip, '/api', { body: { ...body, session: await getAkuvoxToken() } });
