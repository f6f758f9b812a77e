// What partners' panels rely on. Three names mean something else in `check.ts` and `time.ts`, which are for the app's own code.
import { timeHandle } from '../../format/time';

const minutesAndSeconds = (seconds: number) => [seconds / 60, seconds % 60].map((part) => timeHandle(Math.trunc(part)));

/** Minutes go on beyond the hour: 125:00. */
export const formatTime = (seconds: number) => minutesAndSeconds(seconds).join(':');

export const secondsToChinese = (seconds: number) => `${minutesAndSeconds(seconds).join('分')}秒`;

/** Lists, too. */
export const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const isFunction = (value: unknown): value is (...given: unknown[]) => unknown => typeof value === 'function';

/** No text is one. */
export const isNumber = (value: unknown): value is number => typeof value === 'number';

/** Any colour that is not empty, whatever its form. */
export const checkRGBVal = (value?: string | null, fallback?: string) => value || fallback || '#000000';
