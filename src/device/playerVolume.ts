// The volume of a player, or of the amplifier that it sounds through.
import { checkParseFloat, checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, checkHasFuns, getDeviceFunConfig, getDeviceFunMaxVal, getDeviceFunMinVal } from './funs';

export type Speaker = { device: Partial<DeviceRecord>; isAmplifier: boolean };

const write = (funNo: FunKey, value: Write['value']): Write => ({ funNo, value, hold: true });

export const hasLevel = ({ device }: Speaker) => checkHasFun(device, 'vol');

export const levelOf = (speaker: Speaker, values: FunValMap) => (hasLevel(speaker) ? checkParseFloat(values.vol) : 0);

export function levelRange({ device }: Speaker) {
  const step = getDeviceFunConfig(device, 'vol')?.step;
  return {
    min: getDeviceFunMinVal(device, 'vol'),
    max: getDeviceFunMaxVal(device, 'vol', 100),
    step: step === undefined ? 1 : checkParseFloat(step, 0.5) || 1,
  };
}

export const isMuted = (speaker: Speaker, values: FunValMap) => hasLevel(speaker) && checkTrueOrFalse(values.mute);

/** An amplifier is asked to be quiet whether it lists that or not. */
export const muteWrites = ({ device, isAmplifier }: Speaker, muted: boolean) =>
  isAmplifier || checkHasFun(device, 'mute') ? [write('mute', muted)] : [];

/** A new level also ends the silence. */
export const levelWrites = (speaker: Speaker, values: FunValMap, level: number) => [
  ...(isMuted(speaker, values) ? muteWrites(speaker, false) : []),
  write('vol', level),
];

/** What a volume key of the phone sends. A level steps from the stored one, and stops at the ends of its range. */
export function volumeKeyWrites(speaker: Speaker, values: FunValMap, direction: 1 | -1): Write[] {
  const { device, isAmplifier } = speaker;
  // From a level that nobody has told, a step would be a jump.
  if (!hasLevel(speaker) || !values.vol) {
    const takesSteps = checkHasFuns(device, ['volplus', 'volsub']) || !(isAmplifier || hasLevel(speaker));
    return takesSteps ? [write(direction > 0 ? 'volplus' : 'volsub', true)] : [];
  }
  const { min, max, step } = levelRange(speaker);
  const level = Math.min(max, Math.max(min, levelOf(speaker, values)));
  const next = Number((level + direction * step).toFixed(2));
  return next < min || next > max ? [] : levelWrites(speaker, values, next);
}
