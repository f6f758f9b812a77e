import { fieldsOf, type AnswerOf, type FieldsOf, type ResultOf, type Row } from '#/service/row';
import { askService, noNetAndLocalEnable, showFailure, type Reply } from './client';
import { offlineCache, secureOfflineCache } from './offlineCache';
import { isInternetSucc } from '../globals';
import { host } from '../host';
import { asText, type RequestOptions, type Fields } from './http';
import { getHomeId, markHome } from '../account/session';

export type CallOptions = {
  /** Shows the loading overlay meanwhile. */
  loading?: boolean;
  /** A failure is not told. */
  silent?: boolean;
  /** Asks the service even when an offline copy would answer. */
  force?: boolean;
};

/** What a success updates. It runs before the caller goes on, and only while login and home are those of the question. */
export type Effect<R extends Row> = (answer: AnswerOf<R>, fields: FieldsOf<R>) => unknown;

/** The request that a row makes of some fields, or nothing when they would change its path. */
function requestOf(row: Row, given: Fields): { path: string; ask: RequestOptions } | undefined {
  let path = row.paths ? row.paths[String(given.kind)] : row.path;
  if (typeof path !== 'string') return undefined;
  const query: Record<string, unknown> = {};
  const sent: Record<string, unknown> = {};
  for (const { name, place, optional, joined } of fieldsOf(row)) {
    const value = joined && Array.isArray(given[name]) ? given[name].join(',') : given[name];
    if (place === 'path') {
      if (typeof value !== 'string' || !/^[\w-]+$/.test(value)) return undefined;
      path = path.replace(`{${name}}`, value);
    } else if (!optional || value !== undefined) (place === 'query' ? query : sent)[name] = value;
  }
  Object.assign(sent, row.fixed);
  const whole = row.body ? given.body : undefined;
  const all = { ...(whole as object), ...sent };
  if (row.method === 'GET') return { path, ask: { method: 'GET', query: { ...query, ...all } } };
  const json = row.body && !Object.keys(sent).length ? whole : all;
  return { path, ask: { method: 'POST', query, ...(row.method === 'form' ? { form: sent } : { json }) } };
}

/** A row's offline copy for some field values, in the current home. */
export function cachedResponse(row: Row, given: Fields) {
  const [homeId, store] = [getHomeId(), row.secure ? secureOfflineCache : offlineCache];
  const values = [...(row.paths ? [given.kind] : []), ...fieldsOf(row).map(({ name }) => given[name])];
  // A gap between values keeps its place, or the scene 5 and the template 5 would share a copy.
  while (values.length && values.at(-1) == null) values.pop();
  const name = [`${row.cache}_${homeId}_`, ...values.map(asText)].join('_');
  return {
    async read() {
      const copy = (await store.get(homeId, name)) as Reply | undefined;
      return copy?.code === '200' ? copy : undefined;
    },
    keep: async (reply: Reply) => store.set(homeId, name, reply),
  };
}

/** Sends a row and gives the envelope, from the service or from the offline copy. It never rejects and tells nothing. */
export async function send<R extends Row>(row: R, fields: FieldsOf<R>, { force = false }: CallOptions = {}) {
  type Answer = Reply<AnswerOf<R>>;
  const request = requestOf(row, fields as Fields);
  if (!request) return { code: '404', fault: 'format' } as Answer;
  if (!row.cache) return askService(request.path, request.ask) as Promise<Answer>;

  const isSameHome = markHome();
  const copy = cachedResponse(row, fields as Fields);
  const kept = !force && noNetAndLocalEnable() ? await copy.read() : undefined;
  if (kept) return kept as Answer;
  const reply = await askService(request.path, request.ask);
  if (!isSameHome()) return reply as Answer;
  if (reply.code === '200') await copy.keep(reply);
  if (!reply.fault) return reply as Answer;
  return ((isInternetSucc ? undefined : await copy.read()) ?? { code: '404', fault: reply.fault }) as Answer;
}

/** Turns an envelope into what the row's kind promises the caller. */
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

/** Keeps the loading overlay up until some work has ended. */
export async function withLoading<T>(show: boolean | undefined, work: () => Promise<T>) {
  if (!show) return work();
  host.showLoading();
  return work().finally(host.hideLoading);
}

/** One operation from beginning to end. Screens use it through `ServiceApi`, which knows the effects. */
export async function call<R extends Row>(
  row: R,
  fields: FieldsOf<R>,
  options: CallOptions = {},
  effect?: Effect<R>,
): Promise<ResultOf<R>> {
  const isSameHome = markHome();
  const reply = await withLoading(options.loading ?? (row.loading && !options.silent), () => send(row, fields, options));
  if (reply.code === '200' && isSameHome()) await effect?.(reply.obj as AnswerOf<R>, fields);
  return settle(row, reply, options);
}
