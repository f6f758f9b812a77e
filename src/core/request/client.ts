import type { ReplyEnvelope } from '#/service/row';
import { expireLogin, getHomeId, getToken } from '../account/session';
import { app, type ToastPosition } from '../app';
import { isInternetSucc, netInfo } from '../globals';
import { getDemoMode, getLoginShowTip } from '../storage/settings';
import { clearNulls } from './clearNulls';
import { HttpError, request, requestText, type RequestOptions, type Fault, type Fields } from './http';
import { text } from './readers';

/** `fault` is set when no valid response arrived. `stale` means that the login or the home was left, which needs no toast. */
export type Reply<T = unknown> = ReplyEnvelope<T> & {
  fault?: Fault | 'stale';
  /** The error status, such as 413, blames the request itself: it wasn't carried out. */
  rejected?: true;
  /** The phone had no network, so the request never left it. */
  unsent?: true;
  /** From the offline cache. */
  cached?: boolean;
  /** A list in `obj` had null rows, which were dropped. It may be incomplete. */
  hadNullRows?: true;
};

/** The home or the login in which it was asked has been left, and with it the screen that asked. */
export const isStale = (answer: unknown) => (answer as Reply | undefined)?.fault === 'stale';

/** No valid response arrived, so the request may have been carried out or not. */
export const isLost = (reply: Reply) => !!reply.fault && !reply.rejected && !isStale(reply);

/** A load is worth repeating: no valid response arrived, or the service has too much to do. */
export const isPutOff = (reply: Reply) => isLost(reply) || reply.fault === 'unavailable';

/** The lost answer to a change, with the message for the user: nobody knows whether it was carried out, unless it never left the phone. */
export const asUncertain = (reply: Reply): Reply => (reply.unsent ? reply : { ...reply, msg: app.text('answer_lost') });

let base = '';
let isConnect = true;
let identity: { version: string; deviceId: string } | undefined;

export function changeIsTest(isTest: boolean) {
  base = isTest ? app.bases.test : app.bases.production;
  app.bridge('ActivityBridge')?.changeTest?.(base);
}

/** The base URL in use: production or test. */
export const serviceBase = () => base;

/** The URL of a web page on the service's host. */
export const servicePage = (path: string) => `${/^\w+:\/\/[^/]+/.exec(base)?.[0] ?? ''}${path}`;

export function getConfig() {
  // The app version and install id are sent only once the user has accepted the privacy notice.
  if (getToken() || getLoginShowTip() === 'false') identity ??= { version: app.appVersion(), deviceId: app.installId() };
  return {
    headers: {
      token: getToken(),
      homeId: getHomeId(),
      version: identity?.version ?? '',
      deviceId: identity?.deviceId ?? '',
      appType: app.os === 'ios' ? '1' : '0',
      demo: String(getDemoMode()),
      language: app.language(),
      'X-Timezone': app.timeZone(),
    },
  };
}

/** The phone is on a local network but can't reach the service, so the offline cache answers without a request. */
export const noNetAndLocalEnable = () =>
  !isInternetSucc && !isConnect && netInfo.isConnected === true && (netInfo.type === 'wifi' || netInfo.type === 'unknown');

const withTimestamp = (options: RequestOptions): RequestOptions => ({ ...options, query: { ...options.query, _t: Date.now() / 1000 } });

/** A silent request runs in the background, so its failure leaves the loading overlay of other work alone. */
function failed(error: unknown, silent = false): Reply<never> {
  const fault = error instanceof HttpError ? error.fault : 'format';
  if (!silent) app.hideLoading();
  if (fault === 'offline') return { code: '404', msg: app.text('http_error'), fault };
  const isRejected = error instanceof HttpError && error.status >= 400 && error.status < 500;
  return { code: '404', fault, ...(isRejected && { rejected: true }) };
}

/** Like `failed`, and marks the service as unreachable, unless it was a POST that timed out or got an error status. */
function lost(error: unknown, { method = 'GET', silent }: RequestOptions) {
  const reply = failed(error, silent);
  if (reply.fault === 'offline' || method === 'GET') isConnect = false;
  return reply;
}

/** Sends a request to the cloud service. Never rejects: a transport failure becomes an envelope with the code "404". */
export async function requestService(path: string, options: RequestOptions = {}, homeId = getHomeId()): Promise<Reply> {
  const headers = { ...getConfig().headers, homeId };
  const hadNoNetwork = !base || netInfo.isConnected === false;
  try {
    if (!base) throw new HttpError('offline');
    const answer = (await request(base + path, withTimestamp({ ...options, headers }))) as Record<string, unknown> | null;
    const code = text(answer?.code);
    if (!answer || code === undefined) throw new HttpError('format');
    isConnect = true;
    const reply: Reply = { ...answer, code, msg: text(answer.msg) };
    reply.obj = clearNulls(answer.obj, () => (reply.hadNullRows = true));
    return reply;
  } catch (error) {
    const reply = lost(error, options);
    if (reply.fault === 'offline' && hadNoNetwork) return { ...reply, unsent: true };
    if (!(error instanceof HttpError) || error.status !== 401) return reply;
    if (headers.token !== getToken()) return { ...reply, fault: 'stale' };
    // The service is reachable, so the next login must not be answered from the offline cache.
    isConnect = true;
    if (!headers.token) return reply;
    expireLogin();
    // The toast is shown here rather than by the caller, because the first request to get the 401 may be a silent one.
    app.toast(app.text('login_expired'), 'center');
    return { ...reply, fault: 'stale' };
  }
}

export type ThirdPartyOptions = RequestOptions & {
  /** False leaves out the query field `_t`. */
  timestamp?: boolean;
  /** The outcome decides, like that of a request to the service, whether the network counts as reachable. */
  tracksReach?: boolean;
};

/** Sends a request to a device or third party, without our headers. `obj` is the body as text, also with an error status. Never rejects. */
export async function requestThirdParty(
  url: string,
  { timestamp = true, tracksReach, ...options }: ThirdPartyOptions = {},
): Promise<Reply<string>> {
  try {
    const obj = await requestText(url, timestamp ? withTimestamp(options) : options);
    if (tracksReach) isConnect = true;
    return { code: '200', obj };
  } catch (error) {
    const reply = tracksReach ? lost(error, options) : failed(error, options.silent);
    return error instanceof HttpError && error.text ? { ...reply, obj: error.text } : reply;
  }
}

/** The parsed body if it is JSON, else its text. After a failure, the envelope with the code "404". */
function bodyOf({ obj = '', ...reply }: Reply<string>): unknown {
  if (reply.fault) return reply;
  try {
    return JSON.parse(obj);
  } catch {
    return obj;
  }
}

export const thirdGet = (url: string, query?: Fields, { silent }: Pick<ThirdPartyOptions, 'silent'> = {}) =>
  requestThirdParty(url, { query, silent }).then(bodyOf);

export const defaultErrorToastMsg = () => app.text('request_wrong');

/** Shows the service's error message, or a default one, in a toast. */
export function showFailure(reply: Reply, position?: ToastPosition) {
  if (!isStale(reply)) app.toast(reply.msg || defaultErrorToastMsg(), position);
}
