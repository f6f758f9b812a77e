// How fresh-air units, heaters and humidifiers change the air of their room.
import type { FunKey } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import { isOn, numberOf, towards, written, type Behaviour, type Step } from './behaviour';

const REPORT_MS = 10_000;

/** The reading `funNo` moves towards a goal, by one unit in `msPerUnit`. */
const drifting =
  (funNo: FunKey, msPerUnit: number, goalOf: (values: FunValues, now: number) => number): Behaviour =>
  (device, write, ms): Step => {
    const reported = device.values[funNo];
    if (reported === undefined) return { values: {} };
    // The operator may have set another reading meanwhile.
    const exact = device.inner.room;
    const from = exact !== undefined && Math.round(exact) === numberOf(reported) ? exact : numberOf(reported);
    const room = towards(from, goalOf(device.values, from), ms / msPerUnit);
    const values = { [funNo]: String(Math.round(room)) };
    return room === goalOf(written(device, write), room) ? { values, inner: {} } : { values, inner: { room }, again: REPORT_MS };
  };

const FILTERED_PM25 = 12;
const UNFILTERED_PM25 = 40;
const UNHEATED = 21;
const DRY_ROOM = 40;
const DAMP_ROOM = 65;

export const cleanAir = drifting('inpm25', 4000, (values, now) =>
  isOn(values.switch) ? Math.min(now, FILTERED_PM25) : Math.max(now, UNFILTERED_PM25),
);

export const warmAir = drifting('temp_current', 20_000, (values) =>
  isOn(values.switch) ? Math.max(numberOf(values.temp_set), UNHEATED) : UNHEATED,
);

export const humidAir = drifting('humidity_current', 10_000, (values, now) =>
  isOn(values.switch) ? Math.max(now, Math.min(numberOf(values.humidity_set), 70)) : Math.min(now, DRY_ROOM),
);

const dries = (values: FunValues) => isOn(values.switch) && values.mode === '0';

const dried = drifting('humidity_indoor', 10_000, (values, now) =>
  dries(values) ? Math.min(now, numberOf(values.dehumidify_set_value)) : Math.max(now, DAMP_ROOM),
);

/** A dehumidifier also says whether it is at work. */
export const dryAir: Behaviour = (device, write, ms) => {
  const step = dried(device, write, ms);
  const values = written(device, write);
  const works = dries(values) && numberOf(step.values.humidity_indoor) > numberOf(values.dehumidify_set_value);
  return { ...step, values: { ...step.values, dehumidify_control: String(works) } };
};

const HOUR = 3_600_000;

/** A misting pump counts its hours. */
export const mist: Behaviour = ({ values, inner }, write, ms) => {
  const hours = (inner.hours ?? numberOf(values.total_used_time)) + (numberOf(values.switch) > 0 ? ms / HOUR : 0);
  const runs = numberOf(write?.funNo === 'switch' ? write.funVal : values.switch) > 0;
  return { values: { total_used_time: String(Math.floor(hours)) }, inner: { hours }, again: runs ? HOUR : undefined, endless: true };
};
