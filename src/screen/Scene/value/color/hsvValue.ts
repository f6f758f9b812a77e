import { checkParseInt } from '#/core/format/check';
import { checkHasFun } from '#/device/funs';
import { hueCode, hueDegrees } from '#/device/lamp/colors';
import type { DeviceRecord } from '#/service/records';
import { fieldsOf, textOf } from '../request';

type Device = Partial<DeviceRecord>;

/** `code` is the stored hue code, until the hue changes: converting it there and back could move it by one. */
export type HeldHsv = { h: number; s: number; v: number; code?: string };

export function readHsv(device: Device, funVal: string | undefined): HeldHsv {
  const { h, h2, s, v } = fieldsOf(funVal);
  const levels = { s: checkParseInt(s, 100), v: checkParseInt(v, 100) };
  if (h2 !== undefined) return { ...levels, h: checkParseInt(h2) };
  const degrees = hueDegrees(device, textOf(h));
  return textOf(h) && degrees >= 0 && degrees <= 360 ? { ...levels, h: degrees, code: textOf(h) } : { ...levels, h: 0 };
}

export const writeHsv = (device: Device, { h, s, v, code }: HeldHsv) =>
  JSON.stringify(checkHasFun(device, 'hue2') ? { s, v, h2: Math.trunc(h) } : { s, v, h: code ?? hueCode(device, h) });
