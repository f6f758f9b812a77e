import { isOn, type Behaviour, type Step } from '../behaviour';
import { leftOf } from './runs';

/** How long hot water takes to fill the pipe. */
const RUN_MS = 60_000;

/** What the heater calls its ready-made temperatures itself, by their value of `cloud_mode`. */
const modes: Record<string, string> = { 0: '5', 1: '3', 2: '6', 3: '8', 4: '9', 5: '11', 6: '12', 7: '0' };

/** What these temperatures are. The user sets those of 5 and 6. */
const degrees: Record<string, string> = { 0: '55', 1: '38', 2: '39', 3: '42', 4: '36' };

/** Heats while hot water is fetched once, and ends that by itself. */
export const gasHeater: Behaviour = (device, write, ms): Step => {
  const rest = { sing_zero_water: 'false', work_state: '1' };
  if (write?.funNo === 'switch') return { values: isOn(write.funVal) ? { work_state: '1' } : { ...rest, work_state: '0' }, inner: {} };
  if (write?.funNo === 'cloud_mode') {
    const { sum_wash_tem, cus_tem, temp_set } = device.values;
    const heated = { ...degrees, 5: sum_wash_tem, 6: cus_tem }[write.funVal] ?? temp_set;
    const mode = { mode: modes[write.funVal] ?? '0', kitchen_smart_switch: String(write.funVal === '7') };
    return { values: { ...mode, temp_set: heated }, inner: device.inner };
  }
  if (write?.funNo === 'reset_filter') return { values: { filter_life: '100' }, inner: device.inner };
  if (write?.funNo === 'sing_zero_water')
    return isOn(write.funVal) ? { values: { work_state: '2' }, inner: { left: RUN_MS }, again: RUN_MS } : { values: rest, inner: {} };
  if (device.inner.left === undefined) return { values: {} };
  const left = leftOf(device, ms);
  return left > 0 ? { values: {}, inner: { left }, again: left } : { values: rest, inner: {} };
};
