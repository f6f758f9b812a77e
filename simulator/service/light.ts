import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf } from '../cloud/things';
import { funOf } from '../device/behaviour';
import { stateOf } from '../state';
import type { Device } from '../world';

function tempRange(device: Device) {
  const fun = funOf(device, 'temp');
  return { min: Number(fun?.minVal ?? 2700), max: Number(fun?.maxVal ?? 6500) };
}

/** What the lamp itself can do: the range that it came with. */
const limitsOf = stateOf(tempRange);

/** Call it before an end is moved. */
export function checkTempLimit(device: Device, kelvin: number) {
  const { min, max } = limitsOf(device);
  if (kelvin < min || kelvin > max) refuse('The light cannot reach this colour temperature.', '超出灯具色温范围');
}

export const light: Handlers<'light'> = {
  getLightConfigDTO({ deviceId }, { home }) {
    const device = deviceOf(home, deviceId);
    const range = tempRange(device);
    const limits = limitsOf(device);
    const canSetTempRange = funOf(device, 'temp') !== undefined;
    return { minTemp: range.min, maxTemp: range.max, minLimitTemp: limits.min, maxLimitTemp: limits.max, canSetTempRange };
  },
};
