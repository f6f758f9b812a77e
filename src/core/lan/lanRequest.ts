import { app } from '../app';
import { checkParseJson } from '../format/check';
import { globalData, netInfo } from '../globals';
import { withLoading } from '../request/call';
import { requestThirdParty, type ThirdPartyOptions } from '../request/client';
import { asText, encode, type Fault, type Fields } from '../request/http';
import { table } from '../request/readers';
import { lanUrl } from './lanAddress';
import { overRelay } from './relay';

export type LanDevice = { ip: string | undefined; port: number };

export type LanOptions = Omit<ThirdPartyOptions, 'form' | 'json' | 'text'> & {
  /** An object is sent as JSON, a text as it is. With a body the method is POST unless given. */
  body?: string | object;
  /** Never uses the relay. */
  directOnly?: boolean;
  /** Shows the loading overlay during the request. */
  loading?: boolean;
};

export type LanReply = {
  ok: boolean;
  via: 'direct' | 'relay';
  /** `address`: nothing was sent. `refused`: the relay failed, and a toast has said so. */
  fault?: Fault | 'address' | 'refused';
  /** The body of the response, also with an error status. It may be empty. */
  text: string;
  /** The body if it is a JSON object, else an empty object. */
  json: Record<string, unknown>;
};

/** Addresses where a direct request failed. They use the relay until the app restarts. */
const relayed = new Set<string>();

/** With `false`, the next request to the address may go directly again. */
export function setRelayed(ip: string, relay = true) {
  if (relay) relayed.add(ip);
  else relayed.delete(ip);
}

const networkOf = (ip: string) => ip.split('.', 3).join('.');

/** Whether to send requests to this address directly rather than through the relay. */
export function goesDirect(ip: string) {
  if (!globalData.supportHttpPost) return true;
  const phoneIp = netInfo.isConnected && netInfo.type === 'wifi' && netInfo.details?.ipAddress;
  return !!phoneIp && !relayed.has(ip) && networkOf(ip) === networkOf(phoneIp);
}

const routed = (url: string) => app.lanRoute?.(url) ?? url;

/** The address from which an image view loads a device's picture. It is never relayed. Undefined for an invalid address. */
export function lanSource({ ip, port }: LanDevice, path: string, query: Fields) {
  const url = lanUrl(ip, port, path);
  return url && `${routed(url)}?${encode(query)}`;
}

function replyOf(via: LanReply['via'], { obj: text = '', fault }: { obj?: string; fault?: LanReply['fault'] }): LanReply {
  return { ok: !fault, via, ...(fault && { fault }), text, json: table((value) => value)(checkParseJson(text)) ?? {} };
}

/** Sends a request to a device on the home network, directly or through the service's relay. Never rejects. */
export async function lanRequest({ ip = '', port }: LanDevice, path: string, { body, directOnly, loading, ...options }: LanOptions = {}) {
  const via = directOnly || goesDirect(ip) ? 'direct' : 'relay';
  const url = lanUrl(ip, port, path);
  if (!url) return replyOf(via, { fault: 'address' });
  const method = options.method ?? (body === undefined ? 'GET' : 'POST');

  return withLoading(loading, async () => {
    if (via === 'relay') {
      const request = { url, method, headers: options.headers ?? {}, params: options.query ?? {}, body: asText(body) };
      return replyOf(via, await overRelay(request, options));
    }
    const { obj, fault } = await requestThirdParty(routed(url), {
      ...options,
      method,
      ...(typeof body === 'string' ? { text: body } : { json: body }),
    });
    if (fault && fault !== 'aborted' && !directOnly) setRelayed(ip);
    return replyOf(via, { obj, fault: fault === 'stale' ? 'status' : fault });
  });
}
