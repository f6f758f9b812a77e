import { checkParseFloat, checkParseInt } from '#/core/format/check';
import type { ActFunJsonConfig, JsonConfigItem } from '#/service/ai.types';
import { textOf, type FunValueResult } from '../request';

export type Values = Record<string, unknown>;

export const isChoice = ({ valType }: JsonConfigItem) => [1, 2].includes(Number(valType));

/** Each field's value, in the fields' order: the one that the action holds, or else the service's default. */
export const valuesOf = (fields: JsonConfigItem[], held: Values): Values =>
  Object.fromEntries(fields.map(({ key, val }) => [key, key in held ? held[key] : val]));

export const roundedFor = ({ scale }: JsonConfigItem, value: number) =>
  Number(checkParseFloat(value).toFixed(Math.min(20, Math.max(0, checkParseInt(scale)))));

function nameOf({ vals: fields = [], showStr = '' }: ActFunJsonConfig, values: Values) {
  const shown = (field: JsonConfigItem) => (isChoice(field) ? (field.vals?.[textOf(values[field.key])] ?? '') : textOf(values[field.key]));
  return fields.reduce((name, field) => name.replace(`{${field.key}}`, () => shown(field)), showStr);
}

/** Undefined while any field, even a hidden one, has no value. */
export function resultOf(config: ActFunJsonConfig, held: Values): FunValueResult | undefined {
  const { vals: fields = [], valI18nKey = '' } = config;
  const values = valuesOf(fields, held);
  if (Object.values(values).some((value) => value === undefined || value === null)) return undefined;
  const translated = valuesOf(
    fields.filter(({ useInI18nKey }) => useInI18nKey),
    held,
  );
  return { value: JSON.stringify(values), valueName: nameOf(config, values), valI18nKey: `${valI18nKey}%${JSON.stringify(translated)}` };
}
