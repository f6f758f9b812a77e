// What sensors and meters have read, worked out from the time and never stored.
import { funEntries, type FunKey } from '#/service/funKey';
import { DAY, HOUR } from '../cloud/calendar';
import { numberOf } from '../device/behaviour';
import type { Device } from '../world';

const YEAR = 365 * DAY;

/** How far back readings go, in ms. */
export const REMEMBERED = YEAR + 31 * DAY;

/** The mean, how far summer, afternoon and weather take a reading from it, and its decimals. */
const climates: Partial<Record<string, [mean: number, summer: number, afternoon: number, weather: number, decimals: number]>> = {
  temp: [22, 2.5, 1.2, 1.6, 1],
  hum: [48, 7, -3, 8, 0],
  co2: [680, -90, -120, 190, 0],
  pm25: [16, -6, 2, 9, 0],
  tvoc: [0.8, 0.1, 0.1, 0.5, 2],
  lux: [120, 110, 380, 120, 0],
  pressure: [1013, -5, 1, 9, 0],
  wind_speed: [3.2, -0.6, 1.1, 2.4, 1],
};

export const isMeter = (funNo: FunKey) => funNo === 'energy' || funNo === 'water';
export const isMeasured = (funNo: FunKey) => Object.hasOwn(climates, funNo);

/** Between -1 and 1, and the same whenever it is asked. */
export const chance = (seed: number) => (Math.sin(seed * 12.9898) * 43758.5453) % 1;

/** Wanders from one day's chance to the next. */
function weatherAt({ deviceId }: Device, funNo: FunKey, clock: number) {
  const day = clock / DAY + Number(deviceId) + funNo.length * 100;
  const share = (1 - Math.cos((day % 1) * Math.PI)) / 2;
  return chance(Math.floor(day)) * (1 - share) + chance(Math.floor(day) + 1) * share;
}

const wave = (clock: number, length: number, peak: number) => Math.cos(((clock - peak) / length) * 2 * Math.PI);
const summerAt = (clock: number) => wave(clock, 365.25 * DAY, 200 * DAY);

/** A sensor's reading, which in the last hours leads up to what it shows `now`. */
export function readingAt(device: Device, funNo: FunKey, clock: number, now: number) {
  const [mean = 0, summer = 0, afternoon = 0, weather = 0, decimals = 0] = climates[funNo] ?? [];
  const usual = (at: number) =>
    Math.max(0, mean + summer * summerAt(at) + afternoon * wave(at, DAY, 15 * HOUR) + weather * weatherAt(device, funNo, at));
  const value = usual(clock) + (numberOf(device.values[funNo]) - usual(now)) * Math.exp((clock - now) / (8 * HOUR));
  return Number((funNo === 'temp' ? value : Math.max(0, value)).toFixed(decimals));
}

/** What a meter has counted in an hour: most on winter evenings, and in all about what it shows. */
export const countedAt = (device: Device, funNo: FunKey, clock: number) =>
  ((numberOf(device.values[funNo]) * HOUR) / REMEMBERED) *
  (1 - 0.25 * summerAt(clock)) *
  (1 + 0.7 * wave(clock, DAY, 19 * HOUR)) *
  (1 + 0.5 * weatherAt(device, funNo, clock));

/** A sensor's next readings: each wanders a little, and is drawn back to its mean. */
export function wanderedReadings(device: Device, timestamp: number) {
  const next = funEntries(device.values).flatMap(([funNo, value]) => {
    const climate = climates[funNo];
    if (!climate) return [];
    const [mean, , , weather, decimals] = climate;
    const step = (mean - numberOf(value)) / 50 + (weather * chance(timestamp / 1000 + Number(device.deviceId) + funNo.length)) / 12;
    return [[funNo, String(Number(Math.max(0, numberOf(value) + step).toFixed(decimals)))] as const];
  });
  return Object.fromEntries(next.filter(([funNo, value]) => value !== device.values[funNo]));
}
