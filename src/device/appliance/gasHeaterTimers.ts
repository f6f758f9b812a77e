import { withDefaults } from '#/core/format/check';
import type { TextKey } from '#/locales/text';
import type { HeaterTimer } from '#/service/kavra';

export const MAX_TIMERS = 4;

export const startOf = ({ startTimeHour, startTimeMin }: HeaterTimer) => startTimeHour * 60 + startTimeMin;
export const endOf = ({ endTimeHour, endTimeMin }: HeaterTimer) => endTimeHour * 60 + endTimeMin;

/** The heater answers with all of its slots. One from midnight to midnight is free. */
export const isFree = (timer: HeaterTimer) => startOf(timer) === 0 && endOf(timer) === 0;

const settingsOf = (timer: HeaterTimer) => [startOf(timer), endOf(timer), timer.repeatDays, timer.enable];

export const isSameTimer = (one: HeaterTimer | undefined, other: HeaterTimer) =>
  !!one && JSON.stringify(settingsOf(one)) === JSON.stringify(settingsOf(other));

/** Adds the fields that a heater leaves out, as for an empty slot. */
export const readSlots = (answer: readonly Partial<HeaterTimer>[] = []): HeaterTimer[] =>
  answer.flatMap((slot) => (slot.timerNumber === undefined ? [] : withDefaults({ ...newTimer(0), enable: false }, slot)));

/** The slot for a new timer, unless there are as many as may be. */
export function freeSlot(slots: readonly HeaterTimer[]) {
  const used = slots.filter((slot) => !isFree(slot));
  return used.length < MAX_TIMERS ? slots.find(isFree)?.timerNumber : undefined;
}

export const newTimer = (timerNumber: number): HeaterTimer => ({
  timerNumber,
  enable: true,
  repeatDays: Array.from({ length: 7 }, () => false),
  startTimeHour: 0,
  startTimeMin: 0,
  endTimeHour: 0,
  endTimeMin: 0,
  targetTemperature: 35,
  exist: true,
});

export type Repeat = 'execute_once' | 'everyday' | 'weekly';

export function repeatOf({ repeatDays }: HeaterTimer): Repeat {
  if (!repeatDays.includes(true)) return 'execute_once';
  return repeatDays.includes(false) ? 'weekly' : 'everyday';
}

/** Whether two periods overlap; those that only touch do, too. One that ends before it starts runs past midnight. */
function periodsMeet(one: HeaterTimer, other: HeaterTimer) {
  const s1 = startOf(one);
  const e1 = endOf(one);
  const s2 = startOf(other);
  const e2 = endOf(other);
  if (s1 === s2 || s1 === e2 || e1 === s2 || e1 === e2) return true;
  if (s1 > e1 && s2 > e2) return true;
  if (s1 > e1) return s2 < e1 || e2 > s1;
  if (s2 > e2) return s1 < e2 || e1 > s2;
  return s1 < e2 && e1 > s2;
}

function sharesDay(one: HeaterTimer, other: HeaterTimer) {
  const once = [one, other].filter((timer) => repeatOf(timer) === 'execute_once').length;
  return once > 0 ? once === 2 : one.repeatDays.some((on, day) => on && other.repeatDays[day]);
}

export const checkConflict = (timer: HeaterTimer, timers: readonly HeaterTimer[]) =>
  timers.some((other) => other.timerNumber !== timer.timerNumber && other.enable && sharesDay(timer, other) && periodsMeet(timer, other));

/** Why a timer can't be saved. `minute` is the phone's minute of the day. */
export function timerRefusal(timer: HeaterTimer, timers: readonly HeaterTimer[], minute: number): TextKey | undefined {
  if (repeatOf(timer) === 'execute_once' && startOf(timer) <= minute) return 'gas_time_one_confilct';
  if (startOf(timer) === endOf(timer)) return 'gas_time_start_end_conflict';
  return checkConflict(timer, timers) ? 'time_save_conflict' : undefined;
}
