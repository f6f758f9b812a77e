import { askThird, defaultErrorToastMsg, type Reply } from '../request/client';
import { host } from '../host';
import type { RequestOptions, Fields } from '../request/http';
import { lanAddress } from './lanAddress';
import { setForceUseHttpReq } from './lanRequest';
import { record, text } from '../request/readers';
import { getAkuvoxPwd, getAkuvoxToken, getAkuvoxUser, setAkuvoxToken } from '../storage/settings';

/** The intercom host's own response format, or our envelope with the code "404" if the request failed. */
export type IntercomAnswer<T = unknown> = Partial<Reply> & { retcode?: number; data?: T; message?: string };

const PORT = 8080;
const LOGIN_EXPIRED = -100;

async function askIntercom(hostAddress: string, path: string, ask: RequestOptions, renews = true): Promise<IntercomAnswer> {
  const address = lanAddress(hostAddress, PORT);
  if (!address || !path.startsWith('/')) return { code: '404', fault: 'format' };
  const answer = ((await askThird(`http://${address}${path}`, ask)) ?? {}) as IntercomAnswer;
  if (answer.retcode === LOGIN_EXPIRED) {
    if (renews) void renewLogin(hostAddress);
    return { code: '404', msg: host.text('http_error_akuvox1') };
  }
  return answer.fault === 'offline' && ask.method === 'POST' ? { ...answer, msg: host.text('http_error_akuvox2') } : answer;
}

export const akuvoxGet = async (hostAddress: string, path: string, query?: Fields) =>
  askIntercom(hostAddress, path, { query: query && { ...query, session: await getAkuvoxToken() } });

/** `raw` sends no session token and doesn't renew an expired login. The login request itself uses it. */
export const akuvoxPost = async (hostAddress: string, body: Fields, raw = false) =>
  askIntercom(hostAddress, '/api', { method: 'POST', json: raw ? body : { ...body, session: await getAkuvoxToken() } }, !raw);

/** Signs in again for the next request. The request that found the login expired isn't repeated: it shows its error. */
async function renewLogin(hostAddress: string) {
  const data = { userName: getAkuvoxUser(), password: await getAkuvoxPwd() };
  const answer = await akuvoxPost(hostAddress, { target: 'login', action: 'login', data }, true);
  const login = answer.retcode === 0 ? record({ token: text }, 'token')(answer.data) : undefined;
  if (login) await setAkuvoxToken(login.token);
}

/** Resolves with the response's `data`, or shows a toast and rejects with the response. An unreachable host is switched to the relay. */
export function akuvoxExResVoid<T>(answer: IntercomAnswer<T>, hostAddress: string) {
  if (answer.retcode === 0) return Promise.resolve(answer.data);
  if (answer.code === '404') setForceUseHttpReq(hostAddress);
  host.toast(answer.msg || answer.message || defaultErrorToastMsg(), 'bottom');
  return Promise.reject(answer);
}

let isNewPatch = true;

/** Whether the intercom's firmware also supports floor heating and fresh air. The flag is shared by all hosts. */
export const getIsNewPatch = () => isNewPatch;

export function setIsNewPatch(status: { Product?: { FirmwareVersion?: string } } | undefined) {
  isNewPatch = status?.Product?.FirmwareVersion !== '61.105.20.43';
}
