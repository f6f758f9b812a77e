// Data that is too large for a function's value travels through the service. The host uploads its answer, and announces the upload's id.
import type { FunKey } from '#/service/funKey';
import { rememberHome } from '../account/session';
import { whenRegistered } from '../channel/cloud';
import { addListener } from '../events/bus';
import { sleep } from '../format/check';
import { isInternetSucc } from '../globals';
import { applyWrites } from '../home/control';
import { getCurFunVal } from '../home/values';
import { settleOnce } from '../loading/settleOnce';
import { withLoading } from '../request/call';
import { noNetAndLocalEnable } from '../request/client';
import { asText } from '../request/http';
import { cacheEntry } from '../request/networkFirst';
import { text } from '../request/readers';
import { ServiceApi } from '../request/ServiceApi';

/** The content of an answer that the host could not produce. */
export const HOST_ERROR = 'ERROR';

/** How long a screen waits for a host, in ms. */
export const HOST_TIMEOUT = 10_000;

export type HostRequestOptions = {
  /** The function in which the host announces its answer. `syncResource` unless given. */
  announce?: FunKey;
  /** Downloads by the older path, as older hosts need. It shows no toast. */
  old?: boolean;
  /** In ms, or `none` to wait until `signal` aborts. */
  timeout?: number | 'none';
  signal?: AbortSignal;
  /** An answer that is no JSON counts as a failure. So hosts report an error, some by other words than `HOST_ERROR`. */
  strict?: boolean;
  /** Shows the loading overlay meanwhile. */
  loading?: boolean;
  silent?: boolean;
};

/** An announcement is a push that comes once, and is lost in a gap of the channel. So the answer is also looked for after these times, in ms. */
const LOOK_AFTER = [3000, 7000];

/** Resolves to the id of the answer once the host has announced it, which may happen before the service has named the id. */
function awaitAnswerId(
  deviceId: string,
  funVal: string,
  { announce = 'syncResource', timeout = HOST_TIMEOUT, signal, ...how }: HostRequestOptions,
) {
  return settleOnce<string>({ timeout: timeout === 'none' ? undefined : timeout, signal }, (settle) => {
    const announced = new Set<string | undefined>();
    let id: string | undefined;
    const look = async () => {
      const content = id && (await downloadOnce(id, { ...how, silent: true }).catch(() => ''));
      if (content && (!how.strict || isJson(content))) settle(id);
    };
    const looks = LOOK_AFTER.map((ms) => setTimeout(() => void look(), ms));
    function note(value: unknown) {
      announced.add(text(value));
      if (id && announced.has(id)) settle(id);
    }
    // The store alone would miss an id that the next push replaces. The pushes alone would miss one that a catch-up brings.
    const listeners = [
      addListener(`device_report_${deviceId}`, (funs) => note(funs[announce])),
      addListener(`device_fun_val_refresh_${deviceId}`, () => note(getCurFunVal(deviceId, announce))),
    ];
    ServiceApi.downGetResource({ deviceId, funVal }, { silent: how.silent || how.old }).then(
      (given) => {
        id = text(given);
        if (id) note(getCurFunVal(deviceId, announce));
        else settle();
      },
      () => settle(),
    );
    return () => {
      looks.forEach(clearTimeout);
      listeners.forEach(({ remove }) => remove());
    };
  });
}

async function downloadOnce(id: string, { old, silent }: HostRequestOptions) {
  if (!old) return asText(await ServiceApi.getResourceById({ id }, { silent }));
  const { code, msg = '' } = await ServiceApi.musicGetResourceById({ id });
  if (code !== '200') throw new Error('The download failed.');
  return msg;
}

/** Three tries. Only the last one shows its failure. */
async function download(id: string, options: HostRequestOptions) {
  for (const pause of [300, 1000]) {
    try {
      return await downloadOnce(id, { ...options, silent: true });
    } catch (error) {
      await sleep(pause);
      if (options.signal?.aborted) throw error;
    }
  }
  return downloadOnce(id, options);
}

function isJson(content: string) {
  try {
    JSON.parse(content);
    return true;
  } catch {
    return false;
  }
}

/** Resolves to the text of the host's answer, or rejects. Nothing is stored, so this is the one for sign-ins and writes. */
export const requestHost = (deviceId: string, request: object, options: HostRequestOptions = {}) =>
  withLoading(options.loading, async () => {
    // A page that opens with the app would miss the announcement.
    await whenRegistered(3000);
    const id = await awaitAnswerId(deviceId, JSON.stringify(request), options);
    if (!id) throw new Error('The host did not answer.');
    const content = await download(id, options);
    if (options.signal?.aborted) throw new Error('The answer is no longer wanted.');
    if (options.strict && content && !isJson(content)) throw new Error('The host reports an error.');
    return content;
  });

/** `requestHost` for a request that only reads. The last answer to each request is kept, and stands in while the service is out of reach. */
export async function readHost(deviceId: string, request: object, options: HostRequestOptions = {}) {
  const copy = cacheEntry<string>(`downGetResource_${deviceId}_${JSON.stringify(request)}`);
  const isSameHome = rememberHome();
  const stored = isInternetSucc ? undefined : copy.read();
  if (stored !== undefined && noNetAndLocalEnable()) return stored;
  try {
    const content = await requestHost(deviceId, request, { ...options, silent: options.silent || stored !== undefined });
    if (content !== HOST_ERROR && isSameHome()) copy.write(content);
    return content;
  } catch (error) {
    if (stored === undefined || options.signal?.aborted) throw error;
    return stored;
  }
}

/** Leaves a large command with the service. Resolves to its short reference, or to undefined if it was refused. */
export async function storeCommand(command: object) {
  const { code, obj, msg = '' } = await ServiceApi.submitLargeDownCmdLog({ cmd: JSON.stringify(command) });
  // The message of an answer without a reference is a word, such as "success".
  return (code === '200' && (text(obj) || (/\d/.test(msg) && msg))) || undefined;
}

/**
 * Writes a large command's reference to a function. Resolves to true once it has been sent, for the host confirms nothing.
 * Otherwise to false, or to undefined if the user already knows that there is no connection.
 */
export async function sendLargeCommand(deviceId: string, funNo: FunKey, command: object) {
  const value = await storeCommand(command);
  return !!value && ((await applyWrites(deviceId, [{ funNo, value }]).sent) || undefined);
}

/** A large command that the host answers, such as a change of a list. */
export const operateHost = (deviceId: string, command: object, { loading, ...options }: HostRequestOptions = {}) =>
  withLoading(loading, async () => {
    const resourceId = await storeCommand(command);
    if (!resourceId) throw new Error('The service refused the command.');
    return requestHost(deviceId, { type: 'musiclistop', resourceId }, options);
  });
