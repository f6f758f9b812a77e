export type Fault = 'aborted' | 'timeout' | 'offline' | 'status' | 'format';

export class HttpError extends Error {
  constructor(
    readonly fault: Fault,
    readonly status = 0,
  ) {
    super(status ? `${fault} ${status}` : fault);
  }
}

export type Fields = Readonly<Record<string, unknown>>;

export type RequestOptions = {
  method?: 'GET' | 'POST';
  query?: Fields;
  form?: Fields;
  json?: unknown;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /** Milliseconds until the whole answer must be in. */
  limit?: number;
};

export const asText = (value: unknown) => (value == null ? '' : typeof value === 'string' ? value : JSON.stringify(value));

// A name cut to length can end in half an emoji, and `encodeURIComponent` throws at that.
const escapeText = (text: string) =>
  encodeURIComponent(text.replace(/[\ud800-\udbff][\udc00-\udfff]|[\ud800-\udfff]/g, (sign) => (sign.length === 2 ? sign : '\ufffd')));

/** Fields for an address or a form. A list gives one pair for each element, a missing value an empty one. */
export const encode = (fields: Fields) =>
  Object.entries(fields)
    .flatMap(([name, value]) => [value].flat().map((each) => `${encodeURIComponent(name)}=${escapeText(asText(each))}`))
    .join('&');

export function parse(text: string, status: number): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new HttpError('format', status);
  }
}

/** Sends one request and gives the JSON of its answer, for a reader to check. */
export async function request(
  url: string,
  { method, query, form, json, headers, signal, limit = 10_000 }: RequestOptions = {},
): Promise<unknown> {
  // Phones have neither `AbortSignal.timeout` nor `AbortSignal.any` for sure.
  const ending = new AbortController();
  const end = () => ending.abort();
  const timer = setTimeout(end, limit);
  signal?.addEventListener('abort', end);
  if (signal?.aborted) end();
  const body = json !== undefined ? JSON.stringify(json) : form && encode(form);
  const type = json !== undefined ? 'application/json' : 'application/x-www-form-urlencoded';
  try {
    const answer = await fetch(query ? `${url}${url.includes('?') ? '&' : '?'}${encode(query)}` : url, {
      method: method ?? (body === undefined ? 'GET' : 'POST'),
      body,
      headers: body === undefined ? headers : { 'content-type': type, ...headers },
      signal: ending.signal,
    });
    if (!answer.ok) throw new HttpError('status', answer.status);
    return parse(await answer.text(), answer.status);
  } catch (error) {
    if (error instanceof HttpError) throw error;
    // Each platform throws errors of its own, but the signals say everywhere why it ended.
    throw new HttpError(signal?.aborted ? 'aborted' : ending.signal.aborted ? 'timeout' : 'offline');
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', end);
  }
}
