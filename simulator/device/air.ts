// How fresh-air units, heaters and humidifiers change the air of their room.
import type { FunValues } from '#/service/records';
import { isOn, numberOf, towards, written, type Behaviour, type Step } from './behaviour';

const REPORT_MS = 10_000;

/** The reading `funNo` moves towards a goal, by one unit in `msPerUnit`. */
const drifting =
  (funNo: string, msPerUnit: number, goalOf: (values: FunValues, now: number) => number): Behaviour =>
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

const [FILTERED_PM25, UNFILTERED_PM25, UNHEATED, DRY_ROOM] = [12, 40, 21, 40];

export const cleanAir = drifting('inpm25', 4000, (values, now) =>
  isOn(values.switch) ? Math.min(now, FILTERED_PM25) : Math.max(now, UNFILTERED_PM25),
);

export const warmAir = drifting('temp_current', 20_000, (values) =>
  isOn(values.switch) ? Math.max(numberOf(values.temp_set), UNHEATED) : UNHEATED,
);

export const humidAir = drifting('humidity_current', 10_000, (values, now) =>
  isOn(values.switch) ? Math.max(now, Math.min(numberOf(values.humidity_set), 70)) : Math.min(now, DRY_ROOM),
);
