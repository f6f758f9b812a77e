import { isOn, type Behaviour, type Step } from '../behaviour';
import { leftOf, MINUTE, minutesOf } from './runs';

/** How long a machine takes to report that it has started. */
const STARTING_MS = 1500;

type Machine = { idle: string; running: string; paused: string; left: string; minutes: readonly number[] };

const washer: Machine = { idle: '1', running: '2', paused: '3', left: 'countdown_left', minutes: [50, 15, 12, 20] };
const dryer: Machine = { idle: '0', running: '1', paused: '2', left: 'remain_time', minutes: [100, 20, 150, 25] };

/** Washers and dryers run their programme, which can't be changed meanwhile, and rest at its end. */
const behaviour =
  (machine: Machine): Behaviour =>
  (device, write, ms): Step => {
    const { work_state: state, program = '0' } = device.values;
    const runs = state === machine.running;
    const left = runs ? leftOf(device, ms) : (device.inner.left ?? 0);
    const whole = (machine.minutes[Number(program)] ?? 0) * MINUTE;
    const rest = (): Step => ({ values: { work_state: machine.idle, [machine.left]: String(minutesOf(whole)) }, inner: {} });
    const run = (remains: number): Step => ({
      values: { work_state: machine.running, [machine.left]: String(minutesOf(remains)) },
      inner: { left: remains },
      again: Math.min(MINUTE, remains),
    });

    const started = runs || state === machine.paused;
    if (write?.funNo === 'switch') return isOn(write.funVal) ? { values: {}, inner: device.inner } : rest();
    if (write?.funNo === 'program')
      return started
        ? { ...(runs ? run(left) : { inner: { left } }), values: { program } }
        : { values: { [machine.left]: String(machine.minutes[Number(write.funVal)] ?? 0) }, inner: {} };
    if (write?.funNo === 'start') {
      if (write.funVal === '2') return { values: { work_state: machine.paused }, inner: { left } };
      return { values: {}, inner: { left: left || whole, starts: 1 }, again: STARTING_MS };
    }
    if (device.inner.starts && !write) return run(device.inner.left ?? whole);
    if (!runs) return { values: {}, inner: device.inner, again: device.inner.starts ? STARTING_MS : undefined };
    return left > 0 ? run(left) : rest();
  };

export const washing = behaviour(washer);
export const drying = behaviour(dryer);
