import { checkParseInt } from '#/core/format/check';
import { checkHasFun } from '#/device/funs';
import { hueCode, hueDegrees } from '#/device/lamp/colors';
import type { DeviceRecord } from '#/service/records';
import { fieldsOf, textOf } from '../request';

type Device = Partial<DeviceRecord>;

/** `code` is the stored hue code, until the hue changes: converting it there and back could move it by one. */
export type HeldHsv = { h: number; s: number; v: number; code?: string; inDegrees?: boolean };

export function readHsv(device: Device, funVal: string | undefined): HeldHsv {
  const { h, h2, s, v } = fieldsOf(funVal);
  const levels = { s: checkParseInt(s, 100), v: checkParseInt(v, 100) };
  if (h2 !== undefined) return { ...levels, h: checkParseInt(h2), inDegrees: true };
  const degrees = hueDegrees(device, textOf(h));
  return textOf(h) && degrees >= 0 && degrees <= 360 ? { ...levels, h: degrees, code: textOf(h) } : { ...levels, h: 0 };
}

export function writeHsv(device: Device, { h, s, v, code, inDegrees }: HeldHsv) {
  // For a device that the cache lacks, only the stored value tells how it takes its hue.
  const takesDegrees = checkHasFun(device, 'hue2') || (inDegrees && !checkHasFun(device, 'hue'));
  return JSON.stringify(takesDegrees ? { s, v, h2: Math.trunc(h) } : { s, v, h: code ?? hueCode(device, h) });
}
