/**
 * An operation of the cloud service is a row of plain data. The app sends rows (`core/call`), the simulated home answers them.
 *
 * Fields are named in one text, with blanks between:
 *   `name`   must be given           `name?`  may be left out
 *   `?name`  goes into the address   `name,`  a list, sent as one text joined by ","
 *   `name=`  may be left out, and is then sent empty
 *   `{name}` is one segment of the path
 */
export type Row = Options & { method: 'GET' | 'form' | 'json'; path: string; fields: string };

/** What the caller gets. */
export type ResultKind =
  /** The answer's `obj`. A failure is told in the middle of the screen, and rejects with the envelope. */
  | 'standard'
  /** The same, told at the foot of the screen. */
  | 'plain'
  /** The same, not told. */
  | 'silent'
  /** The answer's `obj`, or nothing after a failure. */
  | 'soft'
  /** Nothing, whatever happened. */
  | 'ignored'
  /** The whole envelope; a failure as with `plain`. */
  | 'envelope'
  /** The whole envelope, success or not: the caller looks at its `code`. */
  | 'reply';

export type Options = {
  /** `standard` unless given. */
  result?: ResultKind;
  /** The type of the answer's `obj`: `answer: is<HomeForm>`. */
  answer?: () => unknown;
  /** The type of what the caller hands in whole, as `body`: the JSON body, or the fields of a GET. Named fields are added to it. */
  body?: () => unknown;
  /** Sent with every call. */
  fixed?: Readonly<Record<string, string | number>>;
  /** The caller's `kind` chooses the path among these. */
  paths?: Readonly<Record<string, string>>;
  /** Name of the offline copy, which is kept for each home and each set of field values. */
  cache?: string;
  /** The offline copy holds a secret. */
  secure?: true;
  /** The loading overlay shows, unless the caller says otherwise. */
  loading?: true;
  /** What a success updates in the app: a name in `core/effects`. */
  updates?: string;
};

/** Carries a type and nothing else. */
export const is = <T>() => undefined as T;

const row =
  <M extends Row['method']>(method: M) =>
  <const P extends string, const F extends string = '', const O extends Options = object>(path: P, fields?: F, options?: O) =>
    ({ ...options, method, path, fields: fields ?? '' }) as NoInfer<O & { method: M; path: P; fields: F }>;

export const get = row('GET');
export const form = row('form');
export const json = row('json');

export type Field = { name: string; place: 'path' | 'query' | 'sent'; optional: boolean; joined: boolean };

export const fieldsOf = ({ fields }: Row): Field[] =>
  (fields.match(/\S+/g) ?? []).map((word) => ({
    name: word.replace(/[?,={}]/g, ''),
    place: word.startsWith('{') ? 'path' : word.startsWith('?') ? 'query' : 'sent',
    optional: word.endsWith('?'),
    joined: word.includes(','),
  }));

/** Every answer of the service. `code` is "200" for a success, and "404" also when no answer came. */
export type ReplyEnvelope<T = unknown> = { code: string; msg?: string; obj?: T };

export type Words<T extends string> = T extends `${infer Word} ${infer Rest}` ? Word | Words<Rest> : T extends '' ? never : T;
export type Name<W> = W extends `?${infer N}` | `${infer N}?` | `${infer N},` | `${infer N}=` | `{${infer N}}` ? Name<N> : W & string;
type Optional = `${string}${'?' | '='}`;
type Plain = string | number | boolean;
type Value<W, M> = W extends `${string},${string}`
  ? readonly (string | number)[] | string
  : M extends 'json'
    ? Plain | object
    : Plain | readonly Plain[];

/** The fields that a caller passes. A required field can be neither `undefined` nor `null`. */
export type FieldsOf<R extends Row> = { [W in Exclude<Words<R['fields']>, Optional> as Name<W>]: Value<W, R['method']> } & {
  [W in Extract<Words<R['fields']>, Optional> as Name<W>]?: Value<W, R['method']> | null;
} & (R extends { body: () => infer Body } ? { body: Body } : unknown) &
  (R extends { paths: object } ? { kind: string | number } : unknown);

export type AnswerOf<R extends Row> = R extends { answer: () => infer T } ? T : unknown;

/** What a call resolves with. */
export type ResultOf<R extends Row> = R extends { result: 'envelope' | 'reply' }
  ? ReplyEnvelope<AnswerOf<R>>
  : R extends { result: 'ignored' }
    ? void
    : R extends { result: 'soft' }
      ? AnswerOf<R> | undefined
      : AnswerOf<R>;
