import { addListener } from '../events/bus';
import { withLoading } from '../request/call';
import { checkParseJson } from '../format/check';
import { thirdGet } from '../request/client';
import { globalData, netInfo } from '../globals';
import type { Fields } from '../request/http';
import { lanUrl } from './lanAddress';
import { text } from '../request/readers';
import { ServiceApi } from '../request/ServiceApi';
import { settleOnce } from '../loading/settleOnce';

/** How long the relay may take to say that it has an answer. */
const RELAY_LIMIT = 5000;

/** Addresses that failed when asked directly. They go over the relay until the app starts again. */
const relayed = new Set<string>();

export const setForceUseHttpReq = (ip: string) => void relayed.add(ip);

const networkOf = (ip: string) => ip.split('.', 3).join('.');

/** Whether a device is to be asked directly. */
export function checkIsSameNetwork(ip: string) {
  if (!globalData.supportHttpPost) return true;
  const own = netInfo.isConnected && netInfo.type === 'wifi' && netInfo.details?.ipAddress;
  return !!own && !relayed.has(ip) && networkOf(ip) === networkOf(own);
}

type Answer = Record<string, unknown>;

async function direct(ip: string, url: string, query: Fields) {
  const answer = checkParseJson(await thirdGet(url, query));
  if (answer.code === '404') setForceUseHttpReq(ip);
  return answer;
}

async function overRelay(url: string, params: Fields, signal: AbortSignal | undefined) {
  const requestId = await settleOnce<string>({ limit: RELAY_LIMIT, signal }, (settle) => {
    // The push that says "ready" can overtake the reply that says which request is ours.
    const ready = new Set<string>();
    let ours: string | undefined;
    const check = () => ours && ready.has(ours) && settle(ours);
    const { remove } = addListener('http_local_cb', ({ id }) => {
      ready.add(id);
      check();
    });
    ServiceApi.hostDown({ url, method: 'GET', headers: {}, params, body: '' }).then(
      (id) => {
        ours = text(id);
        check();
      },
      () => settle(),
    );
    return remove;
  });
  if (!requestId) return undefined;
  return ServiceApi.getHostResult({ requestId }).then(
    (answer) => checkParseJson(answer),
    () => undefined,
  );
}

/**
 * Asks a device on the home network, directly or over the service's relay, and never rejects.
 * A device that can't be reached directly gives the `code` "404". Nothing comes for a bad address, and when the relay fails or is too late.
 */
export async function lanRequest(
  { ip = '', port }: { ip: string | undefined; port: number },
  path: string,
  query: Fields = {},
  { loading, signal }: { loading?: boolean; signal?: AbortSignal } = {},
): Promise<Answer | undefined> {
  const url = lanUrl(ip, port, path);
  if (!url) return undefined;
  return withLoading(loading, () => (checkIsSameNetwork(ip) ? direct(ip, url, query) : overRelay(url, query, signal)));
}
