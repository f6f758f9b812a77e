import type { Behaviour, Step } from '../behaviour';
import { leftOf, MINUTE } from './runs';

/** How long a robot takes to reach its dock. */
const RETURN_MS = 30_000;
const CHARGE_MS = 2 * MINUTE;
/** How long a cleaning task takes. */
const TASK_MS = 12 * MINUTE;

/** The floor sweeper cleans until it is stopped, and finds its dock. */
export const sweeper: Behaviour = (device, write, ms): Step => {
  const status = write?.funNo === 'status' ? write.funVal : device.values.status;
  if (status !== 'charge') return { values: {}, inner: {} };
  const left = write?.funNo === 'status' ? RETURN_MS : leftOf(device, ms);
  return left > 0 ? { values: {}, inner: { left }, again: left } : { values: { status: 'charging_on_dock' }, inner: {} };
};

const status = { standby: '2', paused: '3', returning: '5', charging: '6', full: '13' };
/** By the way of cleaning: mop, sweep, or both. */
const cleaning: Record<string, string> = { 0: '12', 1: '7', 2: '1' };

const phase = (code: string, left: number): Step => ({ values: { status: code }, inner: { left }, again: left });

/** The robot vacuum cleans, returns and charges by itself. */
export const robot: Behaviour = (device, write, ms): Step => {
  const { values, inner } = device;
  const cleans = Object.values(cleaning).includes(values.status ?? '');
  const left = leftOf(device, ms);
  const clean = (remains: number) => phase(cleaning[values.switch_sweepmop ?? ''] ?? '12', remains);
  if (write?.funNo === 'clean_room') return clean(TASK_MS);
  if (write?.funNo === 'clean_c_action') {
    if (write.funVal === 'start_clean') return clean(values.status === status.paused ? (inner.left ?? TASK_MS) : TASK_MS);
    if (write.funVal === 'pause_clean') return { values: { status: status.paused }, inner: { left } };
    if (write.funVal === 'start_charge') return phase(status.returning, RETURN_MS);
    return { values: { status: status.standby, suction_max: '0' }, inner: {} };
  }
  const moves = cleans || values.status === status.returning || values.status === status.charging;
  if (!moves || inner.left === undefined) return { values: {}, inner };
  if (left > 0) return { values: {}, inner: { left }, again: left };
  // The strongest suction holds for one task.
  if (cleans) return { ...phase(status.returning, RETURN_MS), values: { status: status.returning, suction_max: '0' } };
  return values.status === status.returning ? phase(status.charging, CHARGE_MS) : { values: { status: status.full }, inner: {} };
};
