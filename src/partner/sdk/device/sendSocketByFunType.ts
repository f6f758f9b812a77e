import { checkParseFloat, checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import type { FunVal } from '#/core/home/control';
import type { FunEntry } from '#/service/records';
import { getDeviceFunConfig, getFunValName, type Device } from './descriptors';
import { changeDeviceFunVal } from './globals';

const FLAG = 1;
const CHOICE = 2;
const RANGE = 4;
const LAST_KIND = 6;
const UP = 2;

/** A choice whose name contains this can only be reported, not set. */
const READ_ONLY = '只读';

function stepped({ step, minVal, maxVal }: FunEntry, current: unknown, direction: number) {
  const next = checkParseFloat(current) + checkParseFloat(step, 1) * (direction === UP ? 1 : -1);
  return Math.min(Math.max(checkParseFloat(next.toFixed(2)), checkParseFloat(minVal, 0)), checkParseFloat(maxVal, 100));
}

function nextChoice({ funNo, validVals = [] }: FunEntry, device: Device, current: unknown) {
  const choices = validVals.filter((value) => !getFunValName(funNo, device, value)?.includes(READ_ONLY));
  return choices[(choices.indexOf(String(current)) + 1) % choices.length];
}

function valueToWrite(fun: FunEntry, device: Device, given: FunVal | null | undefined, current: unknown, direction: number) {
  const kind = checkParseInt(fun.valType, -1);
  if (kind === FLAG) return given ?? (fun.validVals?.length === 1 || !checkTrueOrFalse(current));
  const value = given || given === 0 ? given : undefined;
  if (kind === CHOICE) return value ?? nextChoice(fun, device, current);
  if (kind === RANGE && direction !== 0) return stepped(fun, current, direction);
  return kind >= 0 && kind <= LAST_KIND ? value : undefined;
}

/** Writes the value. Without one, a flag flips and a choice moves on. With a direction, a range steps up (2) or down (1). */
export function sendSocketByFunType(
  funNo: string,
  value: FunVal | null | undefined,
  values: Record<string, unknown> | undefined,
  device: Device,
  direction = 0,
) {
  const fun = getDeviceFunConfig(funNo, device);
  if (!values || !device || !fun) return;
  const next = valueToWrite(fun, device, value, values[funNo], direction);
  if (next !== undefined) void changeDeviceFunVal(device.uuid ?? '', funNo, next, true);
}
