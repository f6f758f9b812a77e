import { isNumber } from '#/core/format/check';
import type { TextKey } from '#/locales/text';

/** The `valType` of `setFunValConfig`. */
export const LimitKind = { min: 1, max: 2, step: 3, offered: 6 } as const;

export type End = 'min' | 'max';

/** Why a typed end of a set-temperature range is refused. The ends may not be equal. */
export function setTempRefusal(end: End, text: string, { min, max }: Record<End, number>): TextKey | undefined {
  if (end === 'min' && Number(text) >= max) return 'mimimum_less_than_maximum_tip';
  if (end === 'max' && Number(text) <= min) return 'maximum_greater_than_minimum_tip';
  return isNumber(text) ? undefined : 'combined_please_enter_number';
}

/** Whether a new end leaves the value outside the range. */
export const isBeyond = (end: End, limit: number, value: number) => (end === 'min' ? value < limit : value > limit);
