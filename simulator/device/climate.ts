import type { FunValues } from '#/service/records';
import { isOn, numberOf, towards, written, type Behaviour, type Step } from './behaviour';

const MS_PER_DEGREE = 20_000;
const REPORT_MS = 10_000;
const UNHEATED = 21;
const Mode = { fan: '0', heat: '1', cool: '2' };

/** Where the room's temperature is heading. Heating never cools a room, and cooling never warms it. */
function goalOf(values: FunValues, pageType: string) {
  const mode = pageType === 'defaultfloorheat' ? Mode.heat : values.mode;
  const set = numberOf(values.settemp ?? values.comfort_temp);
  if (!isOn(values.switch ?? 'true') || mode === Mode.fan) return UNHEATED;
  if (mode === Mode.heat) return Math.max(set, UNHEATED);
  return mode === Mode.cool ? Math.min(set, numberOf(values.curtemp)) : set;
}

export const climate: Behaviour = (device, write, ms): Step => {
  if (device.values.curtemp === undefined) return { values: {} };
  const from = device.inner.room ?? numberOf(device.values.curtemp);
  const room = towards(from, goalOf(device.values, device.pageType), ms / MS_PER_DEGREE);
  const values = { curtemp: String(Number(room.toFixed(1))) };
  const settled = room === goalOf({ ...written(device, write), ...values }, device.pageType);
  return settled ? { values, inner: {} } : { values, inner: { room }, again: REPORT_MS };
};
