import { funOf, numberOf, towards, type Behaviour, type Write } from './behaviour';

/** From open to closed. */
export const TRAVEL_MS = 6000;
const REPORT_MS = 500;
const JOG = 5;

/** A day-and-night curtain has two motors. */
const motors = ['', 'day_', 'night_'];

/** Where a write sends a motor that stands at `at`. A position is the share that is closed. */
function goalOf({ funNo, funVal }: Write, motor: string, at: number) {
  if (funNo === `${motor}position`) return numberOf(funVal);
  if (funNo === `${motor}status`) return { 1: 0, 2: 100 }[funVal] ?? at;
  return { up_jog: Math.max(at - JOG, 0), down_jog: Math.min(at + JOG, 100) }[funNo];
}

export const curtain: Behaviour = (device, write, ms) => {
  const values: Record<string, string> = {};
  const inner: Record<string, number> = {};
  for (const motor of motors) {
    const key = `${motor}position`;
    if (!funOf(device, key)) continue;
    const from = device.inner[`${motor}at`] ?? numberOf(device.values[key]);
    const heading = device.inner[`${motor}goal`] ?? from;
    const at = towards(from, heading, (100 * ms) / TRAVEL_MS);
    const goal = (write && goalOf(write, motor, at)) ?? heading;
    values[key] = String(Math.round(at));
    if (goal !== at) Object.assign(inner, { [`${motor}at`]: at, [`${motor}goal`]: goal });
  }
  return { values, inner, again: Object.keys(inner).length > 0 ? REPORT_MS : undefined };
};
