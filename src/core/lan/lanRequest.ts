import { addListener } from '../events/bus';
import { withLoading } from '../request/call';
import { checkParseJson } from '../format/check';
import { thirdGet } from '../request/client';
import { globalData, netInfo } from '../globals';
import { host } from '../host';
import type { Fields } from '../request/http';
import { lanUrl } from './lanAddress';
import { text } from '../request/readers';
import { ServiceApi } from '../request/ServiceApi';
import { settleOnce } from '../loading/settleOnce';

/** How long to wait for the relay's push that says a response is ready. */
const RELAY_LIMIT = 5000;

/** Addresses where a direct request failed. They use the relay until the app restarts. */
const relayed = new Set<string>();

export const setForceUseHttpReq = (ip: string) => void relayed.add(ip);

const networkOf = (ip: string) => ip.split('.', 3).join('.');

/** Whether to send requests to this address directly rather than through the relay. */
export function checkIsSameNetwork(ip: string) {
  if (!globalData.supportHttpPost) return true;
  const own = netInfo.isConnected && netInfo.type === 'wifi' && netInfo.details?.ipAddress;
  return !!own && !relayed.has(ip) && networkOf(ip) === networkOf(own);
}

type LanResponse = Record<string, unknown>;

async function direct(ip: string, url: string, query: Fields) {
  const response = checkParseJson(await thirdGet(host.lanRoute?.(url) ?? url, query));
  if (response.code === '404') setForceUseHttpReq(ip);
  return response;
}

async function overRelay(url: string, params: Fields, signal: AbortSignal | undefined) {
  const requestId = await settleOnce<string>({ limit: RELAY_LIMIT, signal }, (settle) => {
    // The "ready" push can arrive before the response that contains our request id.
    const ready = new Set<string>();
    let ownId: string | undefined;
    const check = () => ownId && ready.has(ownId) && settle(ownId);
    const { remove } = addListener('http_local_cb', ({ id }) => {
      ready.add(id);
      check();
    });
    ServiceApi.hostDown({ url, method: 'GET', headers: {}, params, body: '' }).then(
      (id) => {
        ownId = text(id);
        check();
      },
      () => settle(),
    );
    return remove;
  });
  if (!requestId) return undefined;
  return ServiceApi.getHostResult({ requestId }).then(
    (response) => checkParseJson(response),
    () => undefined,
  );
}

/**
 * Sends a request to a device on the home network, directly or through the service's relay. Never rejects.
 * A failed direct request resolves with the `code` "404". An invalid address and a relay failure or timeout resolve with undefined.
 */
export async function lanRequest(
  { ip = '', port }: { ip: string | undefined; port: number },
  path: string,
  query: Fields = {},
  { loading, signal }: { loading?: boolean; signal?: AbortSignal } = {},
): Promise<LanResponse | undefined> {
  const url = lanUrl(ip, port, path);
  if (!url) return undefined;
  return withLoading(loading, () => (checkIsSameNetwork(ip) ? direct(ip, url, query) : overRelay(url, query, signal)));
}
