import { isNumber } from '#/core/format/check';
import type { TextKey } from '#/locales/text';
import type { LightConfigDTO } from '#/service/light';
import type { End } from '../kit/limits';

/** Why a typed end of a light's colour-temperature range is refused. Equal ends pass. */
export function tempRefusal(end: End, text: string, config: LightConfigDTO = {}): [TextKey, { count: number }?] | undefined {
  const { canSetTempRange, minTemp = -Infinity, maxTemp = Infinity, minLimitTemp = -Infinity, maxLimitTemp = Infinity } = config;
  const kelvin = Number(text);
  if (!isNumber(text)) return ['combined_please_enter_number'];
  if (!canSetTempRange) return ['device_cannot_ne_modify'];
  if (end === 'min') {
    if (kelvin < minLimitTemp) return ['minimum_value_cannot_less_than', { count: minLimitTemp }];
    return kelvin > maxTemp ? ['mimimum_greater_than_maximum_tip'] : undefined;
  }
  if (kelvin > maxLimitTemp) return ['maximum_value_cannot_greater_than', { count: maxLimitTemp }];
  return kelvin < minTemp ? ['maximum_less_than_minimum_tip'] : undefined;
}

/** The ends to write to another light, in an order that never crosses its old range. None if it can't take the range. */
export function endsToCopy(range: Record<End, number>, target: LightConfigDTO): End[] {
  const { canSetTempRange, maxTemp = Infinity, minLimitTemp = -Infinity, maxLimitTemp = Infinity } = target;
  if (!canSetTempRange || range.min < minLimitTemp || range.max > maxLimitTemp) return [];
  return range.max > maxTemp ? ['max', 'min'] : ['min', 'max'];
}
