import { timeHandle } from '#/core/format/time';
import type { SceneVariable } from '#/service/ai.types';

export const VarType = { Boolean: 1, Number: 2, Date: 3, Text: 4 } as const;

/** The function of a variable's device that holds its value. */
export const CURRENT_VAL = 'current_val';

/** By type, from 1. */
export const typeNames = ['boolean', 'Number', 'date', 'string'] as const;

export const typeOf = ({ varType }: { varType?: number | null }) => varType || VarType.Boolean;
export const typeNameOf = (variable: Partial<SceneVariable>) => typeNames[typeOf(variable) - 1] ?? 'unknown';

export const partsOf = (date: Date) => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
  date.getSeconds(),
];

/** Local time. An impossible day rolls over into the next month. */
export const dateOf = ([year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0]: number[]) =>
  new Date(year, month - 1, day, hour, minute, second);

export function dateText(date: Date) {
  const parts = partsOf(date).map(timeHandle);
  return `${parts.slice(0, 3).join('-')} ${parts.slice(3).join(':')}`;
}

/** Reads what `dateText` wrote. */
export const readDate = (text = '') => (/^\d{4}-\d+-\d+/.test(text) ? dateOf(text.split(/\D+/).map(Number)) : undefined);
