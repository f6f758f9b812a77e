import type { ReplyEnvelope } from '#/service/row';
import { isInternetSucc, netInfo } from '../globals';
import { host } from '../host';
import { dropNulls } from './dropNulls';
import { text } from './readers';
import { HttpError, request, type RequestOptions, type Fault, type Fields } from './http';
import { getHomeId, getToken, signOut } from '../account/session';
import { getDemoMode, getLoginShowTip } from '../storage/settings';

/** An envelope that the service never sent has a `fault`. `stale`: it was refused for a login that has ended. */
export type Reply<T = unknown> = ReplyEnvelope<T> & { fault?: Fault | 'stale' };

let base = '';
let isConnect = true;
let identity: { version: string; deviceId: string } | undefined;

export function changeIsTest(isTest: boolean) {
  base = isTest ? host.bases.test : host.bases.production;
  host.bridge('ActivityBridge')?.changeTest?.(base);
}

/** A page on the service's host. */
export const servicePage = (path: string) => `${/^\w+:\/\/[^/]+/.exec(base)?.[0] ?? ''}${path}`;

export function getConfig() {
  // The phone says who it is only once the user has agreed to the privacy notice.
  if (getToken() || getLoginShowTip() === 'false') identity ??= { version: host.appVersion(), deviceId: host.installId() };
  return {
    headers: {
      token: getToken(),
      homeId: getHomeId(),
      version: identity?.version ?? '',
      deviceId: identity?.deviceId ?? '',
      appType: host.os === 'ios' ? '1' : '0',
      demo: String(getDemoMode()),
      language: host.language(),
      'X-Timezone': host.timeZone(),
    },
  };
}

/** The phone is in a network, but the service isn't: offline copies answer without asking. */
export const noNetAndLocalEnable = () =>
  !isInternetSucc && !isConnect && netInfo.isConnected === true && (netInfo.type === 'wifi' || netInfo.type === 'unknown');

const stamped = (ask: RequestOptions): RequestOptions => ({ ...ask, query: { ...ask.query, _t: Date.now() / 1000 } });

function failed(error: unknown): Reply<never> {
  const fault = error instanceof HttpError ? error.fault : 'format';
  host.hideLoading();
  return fault === 'offline' ? { code: '404', msg: host.text('http_error'), fault } : { code: '404', fault };
}

/** A failure that also counts against the network. A write that was only slow or refused doesn't. */
function lost(error: unknown, { method = 'GET' }: RequestOptions) {
  const reply = failed(error);
  if (reply.fault === 'offline' || method === 'GET') isConnect = false;
  return reply;
}

/** Asks the cloud service. It never rejects: what didn't arrive is an envelope with the code "404". */
export async function askService(path: string, ask: RequestOptions = {}): Promise<Reply> {
  const { headers } = getConfig();
  try {
    if (!base) throw new HttpError('offline');
    const answer = (await request(base + path, stamped({ ...ask, headers }))) as Record<string, unknown> | null;
    const code = text(answer?.code);
    if (!answer || code === undefined) throw new HttpError('format');
    isConnect = true;
    return { ...answer, code, msg: text(answer.msg), obj: dropNulls(answer.obj) };
  } catch (error) {
    const reply = lost(error, ask);
    if (!(error instanceof HttpError) || error.status !== 401) return reply;
    if (headers.token !== getToken()) return { ...reply, fault: 'stale' };
    // The service is there, so the next login must not be answered from offline copies.
    isConnect = true;
    if (!headers.token) return reply;
    void signOut();
    // Told here and by no caller: the request that meets it first may be a silent one.
    host.toast(host.text('login_expired'), 'center');
    return { ...reply, fault: 'stale' };
  }
}

/** Asks a device or a service of others, which get none of our headers. It gives their JSON, or an envelope with the code "404". */
export async function askThird(url: string, ask: RequestOptions = {}): Promise<unknown> {
  try {
    const answer = await request(url, stamped(ask));
    isConnect = true;
    return answer;
  } catch (error) {
    return lost(error, ask);
  }
}

/** Unlike the others, it says nothing about whether the network works. */
export const thirdGet = (url: string, query?: Fields): Promise<unknown> => request(url, stamped({ query })).catch(failed);

export const thirdPost = (url: string, body: unknown, presharedKey = '') =>
  askThird(url, { method: 'POST', json: body, headers: { 'X-Auth-PSK': presharedKey } });

export const defaultErrorToastMsg = () => host.text('request_wrong');

/** Tells the user why the service didn't do it. */
export function showFailure(reply: Reply, place?: 'center' | 'bottom') {
  if (reply.fault !== 'stale') host.toast(reply.msg || defaultErrorToastMsg(), place);
}
