// Parsers for single values, which mostly arrive as text and may be missing or malformed. Each has a default and never throws.

const isPlain = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** Accepts numbers and text: digits with an optional minus and fraction, but not "+5", ".5" or "1e3". */
export const isNumber = (value: unknown) => isPlain(value) && /^-?\d+(\.\d+)?$/.test(String(value));

// `|| 0` turns -0 into 0, because -0 would be formatted with its sign.
export const checkParseInt = (value: unknown, fallback = 0) => (isNumber(value) ? Math.trunc(Number(value)) || 0 : fallback);

export const checkParseFloat = (value: unknown, fallback = 0, decimals = 2) =>
  isNumber(value) ? Number(Number(value).toFixed(decimals)) || 0 : fallback;

/** The nearest number in a range. */
export const within = (value: number, { min, max }: { min: number; max: number }) => Math.min(max, Math.max(min, value));

export const checkTrueOrFalse = (value: unknown) => value === true || value === 'true' || (isPlain(value) && Number(value) === 1);

/** Takes JSON text or an already parsed value. The type is not checked: use `readers.ts` for that. */
export function checkParseJson<T = Record<string, unknown>>(value: unknown, fallback = {} as T): T {
  if (!value) return fallback;
  if (typeof value !== 'string') return value as T;
  try {
    return (JSON.parse(value) as T) || fallback;
  } catch {
    return fallback;
  }
}

export const checkRGBVal = (value: unknown, fallback = '#000000') =>
  typeof value === 'string' && /^#([\da-f]{3}){1,2}$/i.test(value) ? value : fallback;

/** An `http` or `https` address. Any other scheme from outside could show the app's own files, run a script or start another app. */
export const isWebAddress = (url: unknown): url is string => typeof url === 'string' && /^https?:\/\/[^\s/]/i.test(url);

const isMissing = (value: unknown) => value == null || value === 'null' || value === 'undefined';

export const checkSafeStr = <T>(value: T, fallback = '') => (isMissing(value) ? fallback : (value as NonNullable<T>));

/** Always returns text. 0, false and "" also give the default. */
export const parseSafeStr = (value: string | number | boolean | null | undefined, fallback = '') =>
  !value || isMissing(value) ? fallback : String(value);

export const checkValMapEmpty = (value: unknown) => !value || value === 'null' || value === '{}' || JSON.stringify(value) === '{}';

/** What was given as `undefined` has its default, too. */
export const withDefaults = <T extends object>(defaults: T, given: Partial<T> = {}): T => ({
  ...defaults,
  ...Object.fromEntries(Object.entries(given).filter(([, value]) => value !== undefined)),
});

export const sleep = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** Whether this time was less than `ms` ago. A clock that is set back makes nothing hold for longer. */
export const isRecent = (time: number, ms: number) => Math.abs(Date.now() - time) < ms;
