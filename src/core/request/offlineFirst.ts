import type { AnswerOf, FieldsOf, ResultOf, Row } from '#/service/row';
import { send, settle, withLoading, type CallOptions } from './call';
import { noNetAndLocalEnable } from './client';
import { offlineCache } from './offlineCache';
import { isInternetSucc } from '../globals';
import { nextTimestamp } from '../home/values';
import { getHomeId, markHome } from '../account/session';

/** The offline copy of that name in the current home. What is kept lies in the clear: devices go through `storable`. */
export const cacheEntry = <T>(name: string) => ({
  read: () => offlineCache.get(getHomeId(), name) as T | undefined,
  keep: (answer: T) => offlineCache.set(getHomeId(), name, answer),
});

type OfflineFirst<T> = {
  /** What may answer in the service's place, or nothing. */
  kept: () => T | undefined;
  /** Feeds the stores and keeps the copy. `asOf` is the moment of the question. */
  take: (answer: T, asOf: number) => void;
  /** Whether what is kept also answers for a request that failed while the push channel is down. It does, unless told. */
  afterFailure?: boolean;
  /** Whether an answer still counts although the home has changed since the question. */
  outlivesSwitch?: (answer: T) => boolean;
};

/** Asks for a row whose offline copy the operation keeps itself. */
export async function offlineFirst<R extends Row>(
  row: R,
  fields: FieldsOf<R>,
  options: CallOptions = {},
  { kept, take, afterFailure = true, outlivesSwitch }: OfflineFirst<AnswerOf<R>>,
): Promise<ResultOf<R>> {
  const early = !options.force && noNetAndLocalEnable() ? kept() : undefined;
  if (early) return early as ResultOf<R>;
  const [isSameHome, asOf] = [markHome(), nextTimestamp()];
  const reply = await withLoading(options.loading, () => send(row, fields));
  if (reply.code !== '200') {
    const late = afterFailure && !isInternetSucc && isSameHome() ? kept() : undefined;
    if (late) return late as ResultOf<R>;
  } else if (reply.obj && (isSameHome() || outlivesSwitch?.(reply.obj))) {
    try {
      take(reply.obj, asOf);
    } catch (error) {
      console.warn(`The answer of ${row.path} could not be stored.`, error);
    }
  }
  return settle(row, reply, options);
}
