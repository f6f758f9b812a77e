// Formats times of day and durations, in the phone's time zone.
import type { TextKey } from '#/locales/text';
import type { WeatherInfo } from '#/service/common';
import { checkParseInt } from './check';
import { joinWords } from './words';

/** A component passes its `t`, so that the text follows the language. */
type Translate = (key: TextKey) => string;
type Timestamp = number | string | null | undefined;

const HOUR = 3600;
const DAY = 24 * HOUR;
const sunTimes = { sunRise: 0, sunSet: 0 };

export function setSunTime({ sunRise, sunSet }: WeatherInfo) {
  if (sunRise) sunTimes.sunRise = checkParseInt(sunRise);
  if (sunSet) sunTimes.sunSet = checkParseInt(sunSet);
}

function secondsOfDay(timestamp: number) {
  const date = new Date(timestamp);
  return date.getHours() * HOUR + date.getMinutes() * 60 + date.getSeconds();
}

/** Compares only times of day, so yesterday's sunrise and sunset still work today. Seen from another time zone, the day may span midnight. */
export function checkIsNight(now = Date.now()) {
  const start = sunTimes.sunRise > 0 ? secondsOfDay(sunTimes.sunRise) : 6 * HOUR;
  const end = sunTimes.sunSet > 0 ? secondsOfDay(sunTimes.sunSet) : 18 * HOUR;
  const sinceStart = (time: number) => (time - start + DAY) % DAY;
  return sinceStart(secondsOfDay(now)) > sinceStart(end);
}

export const timeHandle = (value: number) => String(value).padStart(2, '0');

const partsOf = (seconds: number) => [Math.floor(seconds / HOUR), Math.floor(seconds / 60) % 60, Math.floor(seconds) % 60] as const;

/** Hours, minutes and seconds of the day, two digits each. */
export const getTime = (seconds: number) => partsOf(seconds % DAY).map(timeHandle);

export const getHourMin = (seconds: number) => getTime(seconds).slice(0, 2).join(':');

/** A duration as "01:02:05". */
export const formatTime = (seconds: number) => partsOf(seconds).map(timeHandle).join(':');

/** The seconds since midnight of "07:30" or "07:30:15". The empty text for anything else. */
export function getSecForTime(text: string) {
  const [hours = 0, minutes, seconds = 0, ...more] = text.split(':').map(Number);
  return minutes === undefined || more.length ? '' : hours * HOUR + minutes * 60 + seconds;
}

const fromTimestamp =
  <T>(show: (date: Date) => T) =>
  (timestamp: Timestamp) =>
    Number(timestamp) ? show(new Date(Number(timestamp))) : '';

export const getHourMinTimeStamp = fromTimestamp((date) => getHourMin(secondsOfDay(date.getTime())));
export const getMonthStr = fromTimestamp((date) => timeHandle(date.getMonth() + 1));
export const getDateStr = fromTimestamp((date) => timeHandle(date.getDate()));
export const getMonthDateTimeStamp = fromTimestamp((date) => `${timeHandle(date.getMonth() + 1)}-${timeHandle(date.getDate())}`);

const units = ['hour_desc', 'min', 'second'] as const;

/** The columns of a duration picker. */
export const getTimePickerData = (hourCount: number, t: Translate) =>
  units.map((unit) => Array.from({ length: unit === 'hour_desc' ? hourCount : 60 }, (_, value) => joinWords(value, t(unit))));

/** A duration in words, without the parts that are 0. */
export function getTimeShow(milliseconds: Timestamp, t: Translate) {
  const parts = partsOf(Math.max(0, checkParseInt(milliseconds)) / 1000);
  return joinWords(...units.flatMap((unit, index) => (parts[index] ? [parts[index], t(unit)] : [])));
}

/** The phone's offset at that time, as in "GMT+05:30". */
export function gmtOffset(at: number) {
  const minutes = -new Date(at).getTimezoneOffset();
  return `GMT${minutes < 0 ? '-' : '+'}${getHourMin(Math.abs(minutes) * 60)}`;
}
