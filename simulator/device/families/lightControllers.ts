import { funOf, membersOf, numberOf, towards, type Behaviour, type Step } from '../behaviour';
import type { DeviceFamily } from '../family';

const modes = { 1: 'colours', 2: 'music', 3: 'candle' };

const STEPS: Record<string, number> = { effectup: 1, effectdown: -1 };

/** It chooses its mode and its effect itself, and reports them. */
const controller: Behaviour = (device, write): Step => {
  if (!write) return { values: {} };
  const { funNo, funVal } = write;
  const step = STEPS[funNo];
  if (step) {
    const limit = numberOf(funOf(device, 'effect')?.[step > 0 ? 'maxVal' : 'minVal']);
    return { values: { effect: String(towards(numberOf(device.values.effect), limit, 1)) } };
  }
  if (funNo === 'work_mode_change') return { values: { work_mode: String((numberOf(device.values.work_mode) % 3) + 1) } };
  const { mode, effect } = membersOf(funVal);
  return { values: funNo === 'work_mode_json' || funNo === 'scene' ? { work_mode: String(mode), effect: String(effect) } : {} };
};

export const lightControllers: DeviceFamily = {
  name: 'Light controllers',
  kinds: {
    light_control: {
      behaviour: controller,
      facts: { work_mode: { choices: modes }, cycle_mode: { choices: { 0: 'off', 1: 'one effect', 2: 'all effects' } } },
    },
    light_control_lt: {},
  },
};
