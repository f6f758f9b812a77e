import { fieldsOf, isPathSegment, type AnswerOf, type FieldsOf, type ResultOf, type Row } from '#/service/row';
import { getHomeId, rememberHome, trackLeaving } from '../account/session';
import { app } from '../app';
import { invalidate } from '../events/changes';
import { isInternetSucc } from '../globals';
import { CACHE_TIMESTAMP, nextTimestamp } from '../home/values';
import { requestService, asUncertain, isLost, noNetAndLocalEnable, showFailure, type Reply } from './client';
import { asText, type RequestOptions, type Fields } from './http';
import { offlineCache, secureOfflineCache } from './offlineCache';
import { readAnswer } from './readAnswer';

export type CallOptions = {
  /** Shows the loading overlay during the request. */
  loading?: boolean;
  /** Shows no toast for a failure. */
  silent?: boolean;
  /** Never answers from the offline cache, not even after a failure. For what is about to be saved back, or has just changed. */
  fresh?: boolean;
  /** Another home of the user's, which the request is about. Nothing is cached. */
  homeId?: string;
  /** After a failure without an answer: finds out what became of the request, and gives the reply to go on with. See `useCreation`. */
  ifLost?: (reply: Reply) => Promise<Reply>;
  /** The answer to a request that was carried out before: nothing is sent. */
  done?: Reply;
};

/**
 * Updates the stores after a success, before the caller continues. Skipped if the login or home changed during the request.
 * `asOf` is the request's timestamp, or `CACHE_TIMESTAMP` for a response from the offline cache.
 */
export type Effect<R extends Row> = (answer: AnswerOf<R>, fields: FieldsOf<R>, asOf: number) => unknown;

/** Builds the request for a row. Returns undefined if a field's value would change the path. */
function requestOf(row: Row, given: Fields): { path: string; options: RequestOptions } | undefined {
  let path = row.paths ? row.paths[String(given.kind)] : row.path;
  if (typeof path !== 'string') return undefined;
  const query: Record<string, unknown> = {};
  const sent: Record<string, unknown> = {};
  for (const { name, place, optional, joined } of fieldsOf(row)) {
    const value = joined && Array.isArray(given[name]) ? given[name].join(',') : given[name];
    if (place === 'path') {
      if (!isPathSegment(value)) return undefined;
      path = path.replace(`{${name}}`, value);
    } else if (!optional || value !== undefined) (place === 'query' ? query : sent)[name] = value;
  }
  Object.assign(sent, row.fixed);
  const whole = row.body ? given.body : undefined;
  const all = { ...(whole as object), ...sent };
  if (row.method === 'GET') return { path, options: { method: 'GET', query: { ...query, ...all } } };
  const json = row.body && !Object.keys(sent).length ? whole : all;
  return { path, options: { method: 'POST', query, timeout: row.timeout, ...(row.method === 'form' ? { form: sent } : { json }) } };
}

/** The offline cache entry for a row and these field values, in the current home. */
export function cachedResponse<R extends Row>(row: R, given: Fields) {
  const homeId = getHomeId();
  const store = row.secure ? secureOfflineCache : offlineCache;
  const values = [...(row.paths ? [given.kind] : []), ...fieldsOf(row).map(({ name }) => given[name])];
  // Only trailing empty values are dropped. Otherwise scene 5 and template 5 would share a cache key.
  while (values.length && values.at(-1) == null) values.pop();
  const name = [`${row.cache}_${homeId}_`, ...values.map(asText)].join('_');
  return {
    async read() {
      const entry = (await store.get(homeId, name)) as Reply | undefined;
      if (entry?.code !== '200') return undefined;
      // An older version may have stored it in another form.
      const reply = await readAnswer(row, { ...entry, cached: true });
      return reply.code === '200' ? reply : undefined;
    },
    write: async (reply: Reply) => store.set(homeId, name, reply),
  };
}

/** Sends the request and returns the envelope, from the service or the offline cache. Never rejects and shows no toast. */
export async function send<R extends Row>(row: R, fields: FieldsOf<R>, { fresh, silent, homeId }: CallOptions = {}) {
  type Answer = Reply<AnswerOf<R>>;
  const request = requestOf(row, fields as Fields);
  if (!request) return { code: '404', fault: 'format' } as Answer;
  const ask = async () => readAnswer(row, await requestService(request.path, { ...request.options, silent }, homeId));
  if (!row.cache || homeId) return ask();

  const isSameHome = rememberHome();
  const entry = cachedResponse(row, fields as Fields);
  const cached = !fresh && noNetAndLocalEnable() ? await entry.read() : undefined;
  if (cached) return cached;
  const reply = await ask();
  if (!isSameHome()) return reply;
  if (reply.code === '200') await entry.write(reply);
  if (!reply.fault || fresh) return reply;
  return (isInternetSucc ? undefined : await entry.read()) ?? ({ code: '404', fault: reply.fault, rejected: reply.rejected } as Answer);
}

/** Like `send`, for any home of the user's. That home doesn't become the current one, and nothing is cached. */
export const sendForHome = <R extends Row>(homeId: string, row: R, fields: FieldsOf<R>) => send(row, fields, { homeId, silent: true });

/** Resolves or rejects with an envelope, and shows a failure, as the row's `result` kind prescribes. */
export function settle<R extends Row>(row: R, reply: Reply, { silent = false }: CallOptions = {}) {
  const kind = row.result ?? 'standard';
  const ok = reply.code === '200';
  const give = (value?: unknown) => Promise.resolve(value as ResultOf<R>);
  if (kind === 'ignored') return give();
  if (kind === 'reply' || (ok && kind === 'envelope')) return give(reply);
  if (ok || kind === 'soft') return give(ok ? reply.obj : undefined);
  if (!silent && kind !== 'silent') showFailure(reply, kind === 'standard' ? 'center' : 'bottom');
  return Promise.reject(reply);
}

/** Shows the loading overlay until `work` has settled. */
export async function withLoading<T>(show: boolean | undefined, work: () => Promise<T>) {
  if (!show) return work();
  app.showLoading();
  return work().finally(app.hideLoading);
}

/** For what was asked in a home that has been left since: nothing that builds on the answer may go to the next one. */
export const staleReply: Reply<never> = { code: '404', fault: 'stale' };

/**
 * Runs one operation: request, effect, news of what it changed, result. Screens call it through `ServiceApi`, which supplies the effect.
 * The result is stale if the home was left meanwhile.
 */
export async function call<R extends Row>(
  row: R,
  fields: FieldsOf<R>,
  options: CallOptions = {},
  effect?: Effect<R>,
): Promise<ResultOf<R>> {
  const isSameHome = rememberHome();
  const hasLeft = trackLeaving();
  const askedAt = nextTimestamp();
  const ask = async (): Promise<Reply> => {
    const answer = await send(row, fields, options);
    return options.ifLost && isLost(answer) ? options.ifLost(answer) : answer;
  };
  const reply = options.done ?? (await withLoading(options.loading ?? (row.loading && !options.silent), ask));
  if (reply.code === '200' && isSameHome()) await effect?.(reply.obj as AnswerOf<R>, fields, reply.cached ? CACHE_TIMESTAMP : askedAt);
  // Without an answer it may have been done all the same, so no toast says that it failed.
  const isUncertain = isLost(reply) && row.method !== 'GET' && !row.readOnly;
  if (row.changes && (reply.code === '200' || isUncertain)) invalidate(row.changes);
  const outcome = isUncertain && !options.ifLost ? asUncertain(reply) : reply;
  return settle(row, !row.anywhere && hasLeft() ? staleReply : outcome, options);
}
