// What a scene item does with a variable, or compares it with.
import { spaceNumbers } from '#/core/format/words';
import type { Translate } from '#/screen/Pick/time/texts';
import type { SceneConditionItem } from '#/service/ai.types';
import { fieldsOf, textOf } from '../value/request';
import { CURRENT_VAL, dateText, VarType } from './values';

/** By their number. */
export const operations = ['no_operation', 'Add', 'reduce', 'take', 'divide_by', 'reduced', 'dividend'] as const;
export const NEGATE = 7;
export const CURRENT_TIME = 'current_time';

export type Assignment = {
  operation: number;
  /** Of a date: its timestamp, or with an operation a duration in seconds. */
  val: string;
  fromDevice: boolean;
  source?: { devId: string; funNo: string; name: string };
};

const operationText = (t: Translate, operation: number) => (operation > 0 && operations[operation] ? t(operations[operation]) : '');
const without = (text: string, prefix: string) => (text.startsWith(prefix) ? text.slice(prefix.length).trim() : text);

export function readAssignment(t: Translate, { funVal, funValName = '' }: Partial<SceneConditionItem>): Assignment {
  const fields = fieldsOf(funVal);
  const operation = Number(fields.oper_method) || 0;
  const devId = textOf(fields.devId);
  if (!devId) return { operation, val: textOf(fields.val), fromDevice: false };
  const name = without(without(funValName, t('equal')), operationText(t, operation));
  return { operation, val: '', fromDevice: true, source: { devId, funNo: textOf(fields.funNo), name } };
}

export const durationParts = (seconds: number) => [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];

/** Empty while there is no value. */
export function valueText(t: Translate, varType: number, { operation, val, fromDevice, source }: Assignment) {
  if (fromDevice) return source?.name ?? '';
  if (operation === NEGATE) return t('negate');
  if (!val) return '';
  if (varType === VarType.Boolean) return t(val === 'true' ? 'true' : 'false');
  if (varType !== VarType.Date) return val;
  if (val === CURRENT_TIME) return t('current_time');
  if (operation === 0) return dateText(new Date(Number(val)));
  const [value1 = 0, value2 = 0, value3 = 0] = durationParts(Number(val));
  return spaceNumbers(t('combined_value1_hour_value2_min_value3_sec', { value1, value2, value3 }));
}

/** What the scene item stores. Undefined while the value is missing. */
export function itemFields(t: Translate, varType: number, assignment: Assignment) {
  const { operation, val, source } = assignment;
  const shown = valueText(t, varType, assignment);
  if (!shown) return undefined;
  return {
    funNo: operation === 0 ? CURRENT_VAL : 'oper_method',
    funNoName: t('current_val'),
    funVal: JSON.stringify({ oper_method: String(operation), ...(source ? { devId: source.devId, funNo: source.funNo } : { val }) }),
    funValName: [operationText(t, operation), shown].filter(Boolean).join(' '),
  };
}
