// What has happened to devices: what really did since the home started, and before that a past that is worked out when asked.
import { zoneClock, zoneTimestamp } from '#/core/format/zone';
import { funEntries, type FunKey } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import { DAY, HOUR, midnightOf, MINUTE } from '../cloud/calendar';
import { funOf, isOn, numberOf } from '../device/behaviour';
import type { Device, Fun, World } from '../world';
import { chance, countedAt, isMeasured, isMeter, readingAt } from './readings';

/** Who or what did it. */
export type Cause = readonly [english: string, chinese: string];

export type Happening = { id: string; at: number; funNo: FunKey; funVal: string; cause?: Cause };

const KEPT = 500;
const PAST_ROWS = 300;
const BUSY_HOURS = [22.8, 20.5, 18.2, 12.7, 8.3, 7.1];
const causes: Cause[] = [
  ['App', 'App'],
  ['Voice', '语音'],
  ['By hand', '手动'],
];

export const makeJournal = (world: World) => ({
  began: Date.now(),
  /** Devices that came later have no past. */
  lastOldId: world.lastId,
  count: 0,
  /** By device and function, newest first: a meter's many readings push out nothing else. */
  rows: new Map<string, Map<FunKey, (Happening & { before?: string })[]>>(),
});

type Journal = ReturnType<typeof makeJournal>;

const rowsOf = ({ rows }: Journal, { deviceId }: Device, funNo: FunKey) => rows.get(deviceId)?.get(funNo) ?? [];

/** States and numbers. Free texts are no news, and can be passwords. */
const isLogged = (fun?: Fun) => !!fun?.canRead && (!!fun.funVals || fun.valType === '4');

/** A meter counts in tiny steps. Its log has hundredths. */
const inLog = (funNo: FunKey, value?: string) => (value && isMeter(funNo) ? String(Number(numberOf(value).toFixed(2))) : value);

/** Before the device takes the values. `written` is the one that somebody has asked for. */
export function note(journal: Journal, at: number, device: Device, funs: FunValues, written?: { funNo: string; cause?: Cause }) {
  const rows = journal.rows.get(device.deviceId) ?? new Map<FunKey, Happening[]>();
  for (const [funNo, value] of funEntries(funs)) {
    const before = inLog(funNo, device.values[funNo]);
    const funVal = inLog(funNo, value) ?? '';
    const cause = funNo === written?.funNo ? written.cause : undefined;
    // An alarm's states are records.
    const isNews = isLogged(funOf(device, funNo)) || (!!cause && device.pageType === 'defaultsecurity');
    if (!isNews || (funVal === before && !cause)) continue;
    const row = { id: String(++journal.count), at, funNo, funVal, cause, before };
    rows.set(funNo, [row, ...rowsOf(journal, device, funNo)].slice(0, KEPT));
  }
  journal.rows.set(device.deviceId, rows);
}

/** Gives a function's values one by one, going back in time from `last`. */
function goingBack(device: Device, fun: Fun, last: string, now: number): (clock: number, row: number) => string | number | boolean {
  const { funNo, validVals, minVal = 0, maxVal } = fun;
  if (validVals) return (_, row) => validVals[(Math.max(0, validVals.indexOf(last)) + row) % validVals.length] ?? last;
  if (fun.funVals) return (_, row) => isOn(last) === (row % 2 === 0);
  if (isMeasured(funNo) && !fun.canControl) return (clock) => readingAt(device, funNo, clock, now);
  if (isMeter(funNo)) {
    let count = numberOf(last);
    let hour = now;
    return (clock) => {
      for (; hour > clock; hour -= HOUR) count -= countedAt(device, funNo, hour);
      return Number(count.toFixed(2));
    };
  }
  const span = numberOf(maxVal) - numberOf(minVal);
  return (clock, row) => (row === 0 || span <= 0 ? last : Math.round(numberOf(minVal) + span * Math.abs(chance(clock / HOUR))));
}

function pastOf(journal: Journal, device: Device, fun: Fun | undefined, zone: string): Happening[] {
  const { began, lastOldId } = journal;
  if (!fun || !isLogged(fun) || Number(device.deviceId) > lastOldId) return [];
  const { funNo } = fun;
  const last = rowsOf(journal, device, funNo).at(-1)?.before ?? device.values[funNo] ?? '';
  const now = zoneClock(zone, began);
  const today = midnightOf(zone, began);
  const valueAt = goingBack(device, fun, last, now);
  return Array.from({ length: PAST_ROWS / BUSY_HOURS.length + 2 }, (_, back) => today - back * DAY)
    .flatMap((day) =>
      BUSY_HOURS.map((hour) => day + hour * HOUR + Math.round(25 * chance(day / DAY + hour + Number(device.deviceId))) * MINUTE),
    )
    .filter((clock) => clock < now)
    .slice(0, PAST_ROWS)
    .map((clock, row) => ({
      id: `${device.deviceId}-${funNo}-${row}`,
      at: zoneTimestamp(zone, clock),
      funNo,
      funVal: String(valueAt(clock, row)),
      cause: fun.canControl ? causes[Math.floor(Math.abs(chance(row + 1)) * causes.length)] : undefined,
    }));
}

/** Every change of one function, newest first. */
export const changesOf = (journal: Journal, device: Device, funNo: FunKey, zone: string) => [
  ...rowsOf(journal, device, funNo),
  ...pastOf(journal, device, funOf(device, funNo), zone),
];

/** What was done to a device, and what it has noticed; not each step of a travelling curtain. */
export function eventsOf(journal: Journal, device: Device, zone: string) {
  const logged = device.funs.filter(isLogged);
  const main = logged.find(({ funVals }) => funVals) ?? logged[0];
  const isEvent = ({ funNo, cause }: Happening) => cause || funNo === main?.funNo || funOf(device, funNo)?.funVals;
  const rows = [...(journal.rows.get(device.deviceId)?.values() ?? [])].flat().sort((one, other) => Number(other.id) - Number(one.id));
  return [...rows.filter(isEvent), ...pastOf(journal, device, main, zone)];
}
