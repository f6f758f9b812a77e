import type { FunValues } from '#/service/records';
import { membersOf, numberOf, type Behaviour, type State, type Step } from '../behaviour';
import { leftOf, MINUTE } from './runs';

const COLD = 22;
const MS_PER_DEGREE = 500;

const clockOf = (left: number): FunValues => {
  const seconds = Math.ceil(left / 1000);
  return {
    work_hour: String(Math.floor(seconds / 3600)),
    work_minute: String(Math.floor(seconds / 60) % 60),
    work_second: String(seconds % 60),
  };
};

const off = (): Step => ({ values: { ...clockOf(0), status: 'cancel', pre_heat: 'off', dissipate_heat: 'false' }, inner: {} });

const cooking = (left: number, values: FunValues): Step => ({
  values: { ...values, ...clockOf(left), status: 'start', pre_heat: 'off' },
  inner: { left },
  again: Math.min(MINUTE, left),
});

/** The keys of a command, and the functions that show them. */
const shown: Record<string, string> = {
  mode: 'mode',
  temperature: 'temperature',
  temp_set: 'temperature',
  weight: 'weight',
  fire_power: 'fire_power',
  fire_power_set: 'fire_power',
  steam_quantity: 'steam_quantity',
  steam_set: 'steam_quantity',
  work_hour: 'hour_set',
  hour_set: 'hour_set',
  work_minute: 'minute_set',
  minute_set: 'minute_set',
  work_second: 'second_set',
  second_set: 'second_set',
};

function start(device: State, command: string): Step {
  const members = membersOf(command);
  const given = Object.entries(members).flatMap(([key, value]) => (shown[key] ? [[shown[key], String(value)]] : []));
  const values: FunValues = Object.fromEntries(given);
  const part = (...keys: string[]) => keys.reduce((sum, key) => sum + numberOf(String(members[key])), 0);
  const seconds = part('work_hour', 'hour_set') * 3600 + part('work_minute', 'minute_set') * 60 + part('work_second', 'second_set');
  const left = (seconds || 600) * 1000;
  if (members.pre_heat !== 'on') return cooking(left, values);
  const temp = Math.max(COLD, numberOf(device.values.cur_temperature));
  return { values: { ...values, ...clockOf(left), status: 'start', pre_heat: 'work' }, inner: { left, temp }, again: 10 * MS_PER_DEGREE };
}

/** Preheats, counts down and finishes. */
export const oven: Behaviour = (device, write, ms): Step => {
  const { status, pre_heat, temperature } = device.values;
  const preheats = status === 'start' && pre_heat === 'work';
  const cooks = status === 'start' && !preheats && device.inner.left !== undefined;
  const left = cooks ? leftOf(device, ms) : (device.inner.left ?? 0);
  if (write?.funNo === 'multi_start') return start(device, write.funVal);
  if (write?.funNo === 'status') {
    if (write.funVal === 'cancel') return off();
    return write.funVal === 'start' ? cooking(left, {}) : { values: clockOf(left), inner: { left } };
  }
  if (preheats) {
    const goal = numberOf(temperature);
    const temp = (device.inner.temp ?? COLD) + ms / MS_PER_DEGREE;
    if (temp >= goal) return cooking(left, { cur_temperature: String(goal) });
    return {
      values: { cur_temperature: String(Math.round(temp)) },
      inner: { left, temp },
      again: Math.min(10, goal - temp) * MS_PER_DEGREE,
    };
  }
  if (!cooks) return { values: {} };
  return left > 0 ? cooking(left, {}) : off();
};
