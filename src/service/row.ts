/**
 * Each operation of the cloud service is a row of plain data. The app sends it (`core/request/call`), and the simulator answers it.
 *
 * The fields are listed in one string, separated by spaces:
 *   `name`   must be given           `name?`  may be left out
 *   `?name`  goes into the query   `name,`  a list, sent as one text joined by ","
 *   `name=`  may be left out, and is then sent empty
 *   `{name}` is one segment of the path
 */
export type Row = Options & { method: 'GET' | 'form' | 'json'; path: string; fields: string };

/** How a call resolves, and how it reports a failure. */
export type ResultKind =
  /** Resolves to the response's `obj`. A failure shows a centred toast and rejects with the envelope. */
  | 'standard'
  /** Like `standard`, with the toast at the bottom. */
  | 'plain'
  /** Like `standard`, without a toast. */
  | 'silent'
  /** Resolves to the response's `obj`, or to undefined after a failure. */
  | 'soft'
  /** Always resolves to undefined. */
  | 'ignored'
  /** Resolves to the whole envelope. Fails like `plain`. */
  | 'envelope'
  /** Always resolves to the whole envelope: the caller checks its `code`. */
  | 'reply';

export type Options = {
  /** `standard` unless given. */
  result?: ResultKind;
  /**
   * The type of the response's `obj`: `answer: is<HomeForm>`. Add it with the first caller that reads `obj`, and run `npm run answers`:
   * every answer is then converted to what its type says, so callers neither cast nor convert.
   * A missing text is '', a missing flag false, and a missing list or table empty. A field needs a `?` if its absence means anything else,
   * and a number always does: whoever reads it gives the default, so that nothing invented is ever saved back. Several defaults at once
   * are laid under a record by `withDefaults`.
   * A field with several forms (`string | number`) stays as it came.
   */
  answer?: () => unknown;
  /** The caller reads the answer itself, mostly because the start needs it before the table of all answers is there. */
  ownReader?: true;
  /** The type of the caller's `body`, which is sent as the JSON body or as the query of a GET. Named fields are added to it. */
  body?: () => unknown;
  /** Sent with every call. */
  fixed?: Readonly<Record<string, string | number>>;
  /** The caller's `kind` chooses the path among these. */
  paths?: Readonly<Record<string, string>>;
  /** Enables the offline cache under this name, with one entry per home and set of field values. */
  cache?: string;
  /** The response contains a secret, so it is cached in the secure store. */
  secure?: true;
  /** Shows the loading overlay by default. */
  loading?: true;
  /** Timeout in milliseconds, where the usual 10 s are too short. */
  timeout?: number;
  /** The store update that follows a success: a name in `core/request/effects`. */
  updates?: string;
  /** What a success has changed, and perhaps a request whose answer was lost. Lists that show it load again. */
  changes?: Topics;
  /** It changes nothing, though it isn't a GET. Without an answer it has simply failed. */
  readOnly?: true;
  /** It concerns the account, or a home whichever is the current one: its answer counts also after the current home was left. */
  anywhere?: true;
};

/** What the app's lists and forms show, for a row's `changes` and for `useLoad(..., { shows: 'rooms' })`. */
export type Topic =
  /** The user's homes, their people and their shares. */
  | 'homes'
  /** What the user may see and do in the home. All that was loaded follows it, without naming it. */
  | 'rights'
  /** Floors and rooms. */
  | 'rooms'
  /** Lists of devices: which, where, in what order, which of them are hidden. */
  | 'devices'
  /** The cards of the Category tab. */
  | 'categories'
  /** The cards of the Home tab. */
  | 'favourites'
  /** The cards that a home suggests to its members for their Home tab. */
  | 'defaultFavourites'
  | 'scenes'
  /** The home's audio clips, which scenes play. */
  | 'clips'
  /** Templates for the light of the day. */
  | 'rhythms'
  | 'variables'
  /** A device's timers. */
  | 'timers'
  /** The buttons that the user has put on a remote's or a player's page. */
  | 'shortcuts'
  /** What a key, a knob, a switch or a remote works. */
  | 'bindings'
  /** Thread networks, and which gateway belongs to which. */
  | 'networks'
  /** Groups of wireless devices. */
  | 'groups'
  /** How a device is set up, where more than its own settings page shows that. */
  | 'settings'
  /** Who may open a door lock, and how. */
  | 'locks'
  /** The automatic modes of air conditioners and the like, with their rules. */
  | 'climateRules'
  /** What an infrared remote has learned. */
  | 'learnedKeys'
  /** The regions of a presence sensor. */
  | 'regions'
  /** The intercom panel's own lists. */
  | 'intercom'
  /** The lists that a music host or its account keeps: play lists, sheets, favourites. */
  | 'playLists'
  /** The songs of such a list. */
  | 'songs'
  /** The films that a player's library keeps: favourites, those that were played, downloads. */
  | 'films'
  /** The user's own name and picture. */
  | 'member'
  /** When notices stay silent. */
  | 'quietHours'
  /** The app's language. The service writes some of its texts. */
  | 'language';

export type Topics = Topic | readonly Topic[];

/** The `timeout` of a request that carries a photo. */
export const UPLOAD_TIMEOUT = 60_000;

/** Declares a type. It has no meaning at run time. */
export const is = <T>() => undefined as T;

const row =
  <M extends Row['method']>(method: M) =>
  <const P extends string, const F extends string = '', const O extends Options = object>(path: P, fields?: F, options?: O) =>
    ({ ...options, method, path, fields: fields ?? '' }) as NoInfer<O & { method: M; path: P; fields: F }>;

export const get = row('GET');
export const form = row('form');
export const json = row('json');

export type Field = { name: string; place: 'path' | 'query' | 'sent'; optional: boolean; joined: boolean };

/** Whether a value may fill a `{name}` of a path. */
export const isPathSegment = (value: unknown): value is string => typeof value === 'string' && /^[\w-]+$/.test(value);

export const fieldsOf = ({ fields }: Row): Field[] =>
  (fields.match(/\S+/g) ?? []).map((word) => ({
    name: word.replace(/[?,={}]/g, ''),
    place: word.startsWith('{') ? 'path' : word.startsWith('?') ? 'query' : 'sent',
    optional: word.endsWith('?'),
    joined: word.includes(','),
  }));

/** The wrapper of every response. `code` is "200" for a success; the app also uses "404" when no response arrived. */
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
