import { assertComplete } from './assertComplete';

/** `unavailable`: the server is down (502 to 504) or has too much to do (429). `status`: any other HTTP error. */
export type Fault = 'aborted' | 'timeout' | 'offline' | 'unavailable' | 'status' | 'format';

export class HttpError extends Error {
  constructor(
    readonly fault: Fault,
    readonly status = 0,
    /** The body of a response with an error status. */
    readonly text = '',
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
  /** A body that is sent as it is. Its type belongs in `headers`. */
  text?: string;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /** Timeout for the whole response, in milliseconds. */
  timeout?: number;
  /** A failure doesn't close the loading overlay. */
  silent?: boolean;
};

export function asText(value: unknown) {
  if (value == null) return '';
  return typeof value === 'string' ? value : JSON.stringify(value);
}

// A truncated name can end in half a surrogate pair, which makes `encodeURIComponent` throw.
const escapeText = (text: string) =>
  encodeURIComponent(text.replace(/[\ud800-\udbff][\udc00-\udfff]|[\ud800-\udfff]/g, (sign) => (sign.length === 2 ? sign : '\ufffd')));

/** URL-encodes fields for a query or form. A list gives one pair per element, and a missing value an empty one. */
export const encode = (fields: Fields) =>
  Object.entries(fields)
    .flatMap(([name, value]) => [value].flat().map((each) => `${encodeURIComponent(name)}=${escapeText(asText(each))}`))
    .join('&');

export function parse(text: string, status: number): unknown {
  try {
    // Phones, unlike browsers, leave a byte order mark in place.
    return JSON.parse(text.replace(/^\ufeff/, ''));
  } catch {
    throw new HttpError('format', status);
  }
}

/** Sends one request and returns the parsed JSON response, unchecked. */
export const request = async (url: string, options?: RequestOptions) => parse(await requestText(url, options), 200);

/** Sends one request and returns the body of the response. */
export async function requestText(
  url: string,
  { method, query, form, json, text, headers, signal, timeout = 10_000 }: RequestOptions = {},
) {
  // `AbortSignal.timeout` and `AbortSignal.any` are not reliably available on phones.
  const controller = new AbortController();
  const end = () => controller.abort();
  const timer = setTimeout(end, timeout);
  signal?.addEventListener('abort', end);
  if (signal?.aborted) end();
  const body = json !== undefined ? JSON.stringify(json) : form ? encode(form) : text;
  const search = encode(query ?? {});
  const type = json !== undefined ? 'application/json' : 'application/x-www-form-urlencoded';
  try {
    const answer = await fetch(search ? `${url}${url.includes('?') ? '&' : '?'}${search}` : url, {
      method: method ?? (body === undefined ? 'GET' : 'POST'),
      body,
      headers: body === text ? headers : { 'content-type': type, ...headers },
      signal: controller.signal,
    });
    const received = await answer.text();
    assertComplete(answer, received, controller.signal);
    if (answer.ok) return received;
    throw new HttpError([429, 502, 503, 504].includes(answer.status) ? 'unavailable' : 'status', answer.status, received);
  } catch (error) {
    if (error instanceof HttpError) throw error;
    // Error types differ between platforms, so the cause is read from the signals.
    throw new HttpError(signal?.aborted ? 'aborted' : controller.signal.aborted ? 'timeout' : 'offline');
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', end);
  }
}
