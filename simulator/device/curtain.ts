import type { FunValues } from '#/service/records';
import { funOf, isOn, numberOf, towards, type Behaviour, type State, type Step, type Write } from './behaviour';

/** From open to closed. */
export const TRAVEL_MS = 6000;
export const DOOR_OPEN_MS = 8000;
const REPORT_MS = 500;
const JOG = 5;

/** What a motor moves, and the functions that send it to an end or nudge it. A day-and-night curtain has two, and slats have their own. */
const motors = [
  { key: 'position', ends: 'status' },
  { key: 'day_position', ends: 'day_status' },
  { key: 'night_position', ends: 'night_status' },
  { key: 'angle', ends: 'rotate_status' },
  { key: 'angle_percent', ends: 'rotate_status' },
] as const;

type Motor = (typeof motors)[number];

/** Where a write sends a motor that stands at `at`. A position is the share that is closed. */
function goalOf(device: State, { funNo, funVal }: Write, { key, ends }: Motor, at: number) {
  const { minVal = 0, maxVal = 100 } = funOf(device, key) ?? {};
  const min = numberOf(minVal);
  const max = numberOf(maxVal);
  const up = Math.max(at - JOG, min);
  const down = Math.min(at + JOG, max);
  if (funNo === key) return numberOf(funVal);
  if (funNo === ends) return { 1: min, 2: max }[funVal] ?? at;
  if (key !== 'position') return undefined;
  if (funNo === 'jog') return funVal === '1' ? up : down;
  if (funNo === 'up_jog') return up;
  return funNo === 'down_jog' ? down : undefined;
}

/** Curtains, blinds, screens and windows. One whose `status` can be read reports "0" when it has arrived. */
export const curtain: Behaviour = (device, write, ms) => {
  const values: FunValues = {};
  const inner: Record<string, number> = {};
  for (const motor of motors) {
    const { key } = motor;
    if (!funOf(device, key)) continue;
    const from = device.inner[`${key}At`] ?? numberOf(device.values[key]);
    const heading = device.inner[`${key}Goal`] ?? from;
    const at = towards(from, heading, (100 * ms) / TRAVEL_MS);
    const goal = (write && goalOf(device, write, motor, at)) ?? heading;
    values[key] = String(Math.round(at));
    if (goal !== at) Object.assign(inner, { [`${key}At`]: at, [`${key}Goal`]: goal });
  }
  if (funOf(device, 'status')?.canRead) {
    // Without a position it runs for the whole way's time.
    const newRunMs = write?.funVal === '0' ? 0 : TRAVEL_MS;
    const msLeft = write?.funNo === 'status' ? newRunMs : (device.inner.msLeft ?? 0) - ms;
    if (msLeft > 0 && !funOf(device, 'position')) inner.msLeft = msLeft;
    else if (!('positionGoal' in inner)) values.status = '0';
  }
  return { values, inner, again: Object.keys(inner).length > 0 ? REPORT_MS : undefined };
};

/** It closes by itself a while after it was opened. */
export const autoDoor: Behaviour = (_device, write): Step => {
  if (!write) return { values: { switch: 'false' } };
  return { values: {}, again: isOn(write.funVal) ? DOOR_OPEN_MS : undefined };
};
