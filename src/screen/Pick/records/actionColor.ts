import { hsvToHex, tempToRgb } from '#/core/format/color';
import { hueDegrees } from '#/device/lamp/colors';
import type { DeviceRecord } from '#/service/records';

export type Action = {
  resultId?: string;
  delayTime?: number | string;
  funNoName?: string;
  funShowType?: string;
  funVal?: string;
  funValName?: string;
};

function fieldsOf(json: string | undefined): Partial<Record<string, string | number>> {
  try {
    return JSON.parse(json || '{}') ?? {};
  } catch {
    return {};
  }
}

export const isColorAction = ({ funShowType = '' }: Action) => ['color', 'temp2', 'hsv'].includes(funShowType);

/** The words for an action's or condition's value. One without words of its own comes as raw data, and the function's name has to do. */
export const valueNameOf = ({ funVal, funValName = '' }: Action) => (funValName === funVal && /^[{[]/.test(funValName) ? '' : funValName);

/** The colour that an action sets; nothing for a value that is told in words. */
export function actionColor({ funShowType, funVal }: Action, device: Partial<DeviceRecord> = {}) {
  if (funShowType === 'color') return funVal;
  if (funShowType === 'temp2') return tempToRgb(Number(fieldsOf(funVal).t) || 2700, true);
  if (funShowType !== 'hsv') return undefined;
  const { h = '', h2, s = 100, v = 100 } = fieldsOf(funVal);
  // Without `h2` the hue is spread over the device's own range, in a text that only looks like a colour.
  const hue = h2 ?? hueDegrees(device, String(h));
  return hsvToHex(Number(hue), Number(s), Number(v));
}
