// Helpers for partner panels. Three of the names also exist, with different behaviour, in the app's `check.ts` and `time.ts`.
import { timeHandle } from '#/core/format/time';

const minutesAndSeconds = (seconds: number) => [seconds / 60, seconds % 60].map((part) => timeHandle(Math.trunc(part)));

/** Minutes don't roll over into hours: 125:00. */
export const formatTime = (seconds: number) => minutesAndSeconds(seconds).join(':');

export const secondsToChinese = (seconds: number) => `${minutesAndSeconds(seconds).join('分')}秒`;

/** Also true for arrays. */
export const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const isFunction = (value: unknown): value is (...given: unknown[]) => unknown => typeof value === 'function';

/** False for numeric strings. */
export const isNumber = (value: unknown): value is number => typeof value === 'number';

/** Accepts any non-empty string, without validating it. */
export const checkRGBVal = (value?: string | null, fallback?: string) => value || fallback || '#000000';
/** The fallback stands in for anything that isn't JSON text. */
export function tryParseJson(text: string | undefined, fallback?: unknown): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return fallback;
  }
}
