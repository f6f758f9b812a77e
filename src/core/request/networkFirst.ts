import type { AnswerOf, FieldsOf, ResultOf, Row } from '#/service/row';
import { send, settle, staleReply, withLoading, type CallOptions } from './call';
import { noNetAndLocalEnable, type Reply } from './client';
import { offlineCache } from './offlineCache';
import type { Reader } from './readers';
import { isInternetSucc } from '../globals';
import { nextTimestamp } from '../home/values';
import { getHomeId, rememberHome, trackLeaving } from '../account/session';

/** A named offline cache entry of the current home. It is not encrypted, so pass devices through `storable` first. */
export const cacheEntry = <T>(name: string) => ({
  read: () => offlineCache.get(getHomeId(), name) as T | undefined,
  write: (answer: T) => offlineCache.set(getHomeId(), name, answer),
});

type NetworkFirst<T> = {
  /** Checks the response before the stores, the cache or the caller see it. */
  read: Reader<T>;
  /** The cached data that can stand in for a response, if any. */
  cached: () => T | undefined;
  /** Updates the stores and the cache. `asOf` is the timestamp of the request. */
  store: (answer: T, asOf: number) => void;
  /** Whether to fall back to the cache when the request fails while the push channel is down. True by default. */
  afterFailure?: boolean;
  /** Whether to store a response although the home changed during the request. */
  outlivesSwitch?: (answer: T) => boolean;
};

/** Calls an operation that manages its own offline cache. */
export async function networkFirst<R extends Row>(
  row: R,
  fields: FieldsOf<R>,
  options: CallOptions = {},
  { read, cached, store, afterFailure = true, outlivesSwitch }: NetworkFirst<AnswerOf<R>>,
): Promise<ResultOf<R>> {
  // An older version may have stored it in another form.
  function standIn() {
    const copy = cached();
    return copy && read(copy);
  }
  const early = !options.fresh && noNetAndLocalEnable() ? standIn() : undefined;
  if (early) return early as ResultOf<R>;
  const isSameHome = rememberHome();
  const hasLeft = trackLeaving();
  const asOf = nextTimestamp();
  const received = await withLoading(options.loading, () => send(row, fields, { silent: options.silent }));
  const obj = read(received.obj);
  const isMalformed = received.code === '200' && received.obj != null && !obj;
  const reply: Reply<AnswerOf<R>> = isMalformed ? { code: '404', fault: 'format' } : { ...received, obj };
  if (reply.code !== '200') {
    const late = afterFailure && !options.fresh && !isInternetSucc && isSameHome() ? standIn() : undefined;
    if (late) return late as ResultOf<R>;
  } else if (reply.obj && (isSameHome() || outlivesSwitch?.(reply.obj))) {
    try {
      store(reply.obj, asOf);
    } catch (error) {
      console.warn(`The answer of ${row.path} could not be stored.`, error);
    }
  }
  return settle(row, !outlivesSwitch && hasLeft() ? staleReply : reply, options);
}
