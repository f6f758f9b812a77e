import { zoneTimestamp } from '#/core/format/zone';
import type { DeviceTimer } from '#/service/device';
import { toFunKey } from '#/service/funKey';
import { DAY, midnightOf, MINUTE, ownZone } from '../cloud/calendar';
import { SUNRISE, SUNSET } from '../cloud/weather';
import type { Simulation } from '../simulation';
import { now } from '../world';
import { isOn } from './behaviour';
import { control } from './control';

/** `zone` is that of the phone that saved it. */
export type Timer = DeviceTimer & { zone?: string };

/** What each digit of `timeType` counts from. */
const bases = ['00:00', SUNRISE, SUNSET].map((time) => Date.parse(`1970-01-01T${time}Z`));

/** The start and, of a period, the end, in milliseconds from midnight. */
export const endsOf = ({ timeLimit, timeType }: Pick<Timer, 'timeLimit' | 'timeType'>) =>
  timeLimit.split('|').map((ms, index) => Number(ms) + (bases[Number(timeType[index])] ?? 0));

/** As `repeatDays` has it: "0" is Monday. */
export const weekdayOf = (day: number) => String((new Date(day).getUTCDay() + 6) % 7);

/** The value that takes a timer's back. A curtain opens with 1 and closes with 2. */
function opposite({ funNo, funVal }: Timer) {
  if (funNo === 'status') return funVal === '1' ? '2' : '1';
  return String(!isOn(funVal));
}

/** What a timer writes after `from` and until `to`. A period takes back at its end what it did at its start. */
function firings(timer: Timer, from: number, to: number) {
  const { zone = ownZone(), valType, repeatType, repeatDays } = timer;
  const [start = 0, end] = endsOf(timer);
  const steps = [{ after: start, funVal: timer.funVal }];
  if (valType === 1 && end !== undefined) steps.push({ after: end > start ? end : end + DAY, funVal: opposite(timer) });

  const today = midnightOf(zone, to);
  return [today - DAY, today]
    .filter((day) => repeatType !== 2 || repeatDays.split(',').includes(weekdayOf(day)))
    .flatMap((day) =>
      steps.map((step) => ({ at: zoneTimestamp(zone, day + step.after), funVal: step.funVal, last: step === steps.at(-1) })),
    )
    .filter(({ at }) => from < at && at <= to);
}

/** Lets up to a day pass for all timers. One that runs once switches itself off. */
export function fireTimers(simulation: Simulation, from: number, to: number) {
  for (const home of simulation.world.homes) {
    for (const timer of home.devices.flatMap(({ timers = [] }) => timers.filter(({ status }) => status === 1))) {
      for (const { funVal, last } of firings(timer, from, to)) {
        control(simulation, home, timer.deviceId, toFunKey(timer.funNo), funVal, () => {}, ['Schedule', '定时']);
        if (!last || timer.repeatType !== 0) continue;
        timer.status = 2;
        break;
      }
    }
  }
}

/** Calls `look` whenever a minute begins, with the time since its last call. */
export function everyMinute(simulation: Simulation, look: (from: number, to: number) => void, since = now(simulation.world)) {
  simulation.after(MINUTE - (since % MINUTE), () => {
    const until = now(simulation.world);
    look(since, until);
    everyMinute(simulation, look, until);
  });
}

export const watchTimers = (simulation: Simulation) => everyMinute(simulation, (from, to) => fireTimers(simulation, from, to));
