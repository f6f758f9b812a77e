import type { FunValues } from '#/service/records';
import { membersOf, numberOf, type Behaviour, type State, type Step, type Write } from '../behaviour';
import { isAmong, leftOf, MINUTE, minutesOf, ticking } from './runs';

/** How long each programme takes, in minutes. */
const programmes = {
  germ: 150,
  eco_wash: 275,
  auto_wash: 200,
  strong_wash: 165,
  standard_wash: 119,
  wash_dry: 180,
  single_disinfect: 120,
  fast_wash: 29,
  hotpot_wash: 190,
  soak_wash: 15,
  self_clean: 130,
  disinfect_and_wash: 150,
};

const resting = (work_status: string): Step => ({
  values: {
    work_status,
    operator: 'pause',
    remain_time: '0',
    order_left_hour: '0',
    order_left_min: '0',
    air_left_hour: '0',
    temp_current: '21',
  },
  inner: {},
});

const washing = (left: number, more: FunValues = {}) =>
  ticking(left, { ...more, work_status: 'work', operator: 'start', remain_time: String(minutesOf(left)), temp_current: '58' });

function waiting(left: number, more: FunValues = {}) {
  const minutes = minutesOf(left);
  const order = { order_left_hour: String(Math.floor(minutes / 60)), order_left_min: String(minutes % 60) };
  return ticking(left, { ...more, ...order, work_status: 'order', operator: 'start' });
}

const minutesFor = (mode: unknown) => (isAmong(programmes, mode) ? programmes[mode] : 0);

/** The extra options of a command. One that is left out or empty stays. */
const optionsOf = (members: Record<string, unknown>): FunValues =>
  Object.fromEntries(
    ['mode', 'wash_region', 'additional'].flatMap((key) => (typeof members[key] === 'string' && members[key] ? [[key, members[key]]] : [])),
  );

function obey({ values, inner }: State, { funNo, funVal }: Write, left: number): Step | undefined {
  const { work_status: status } = values;
  if (funNo === 'work_status') return resting(funVal === 'power_off' ? 'power_off' : 'cancel');
  if (status === 'power_off' || status === 'error') return { values: {} };
  if (funNo === 'operator' && status === 'work') return funVal === 'pause' ? { values: {}, inner: { left } } : washing(left);
  if (funNo === 'air_switch') {
    const hours = funVal === '2' ? (values.air_set_hour ?? '1') : '0';
    return { values: { air_left_hour: hours, operator: hours === '0' ? 'pause' : 'start' }, inner };
  }
  const members = membersOf(funVal);
  const minutes = minutesFor(members.mode);
  if (funNo === 'multi_start' && minutes > 0) return washing(minutes * MINUTE, optionsOf(members));
  const delay = numberOf(String(members.order_set_hour)) * 60 + numberOf(String(members.order_set_min));
  if (funNo === 'multi_order' && minutes > 0) return waiting(delay * MINUTE, optionsOf(members));
  return undefined;
}

/** Washes, pauses, and starts a reservation when its time has come. */
export const dishwasher: Behaviour = (device, write, ms): Step => {
  const { work_status: status, operator, mode } = device.values;
  const runs = status === 'order' || (status === 'work' && operator !== 'pause');
  const left = runs ? leftOf(device, ms) : (device.inner.left ?? 0);
  const obeyed = write && obey(device, write, left);
  if (obeyed) return obeyed;
  if (!runs) return { values: {} };
  if (status === 'order') return left > 0 ? waiting(left) : washing(minutesFor(mode) * MINUTE);
  return left > 0 ? washing(left) : resting('cancel');
};
