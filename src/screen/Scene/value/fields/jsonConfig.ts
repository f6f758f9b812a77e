import interpret from 'format-message-interpret';
import parse from 'format-message-parse';
import type { ActFunJsonConfig, JsonConfigItem } from '#/service/ai.types';
import { textOf, type FunValueResult } from '../request';

export type Values = Record<string, unknown>;

export const isChoice = ({ valType }: JsonConfigItem) => [1, 2].includes(valType ?? 0);

/** Each field's value, in the fields' order: the one that the action holds, or else the service's default. */
export const valuesOf = (fields: JsonConfigItem[], held: Values): Values =>
  Object.fromEntries(fields.map(({ key, val }) => [key, key in held ? held[key] : val]));

export const roundedFor = ({ scale }: JsonConfigItem, value: number) => Number(value.toFixed(Math.min(20, Math.max(0, scale ?? 0))));

/** Undefined for a malformed pattern, and for one that names an unknown field. The library brings the plural rules that phones lack. */
function formatted(pattern: string, values: Values, language: string) {
  let isComplete = true;
  const watched = new Proxy(values, {
    get(_, key: string) {
      isComplete &&= key in values;
      return values[key];
    },
  });
  try {
    const name = interpret(parse(pattern), language)(watched);
    return isComplete ? name : undefined;
  } catch {
    return undefined;
  }
}

function nameOf({ vals: fields = [], showStr = '', showStrTpl }: ActFunJsonConfig, values: Values, language: string) {
  const shown = (field: JsonConfigItem) => (isChoice(field) ? (field.vals?.[textOf(values[field.key])] ?? '') : textOf(values[field.key]));
  const byPattern = showStrTpl ? formatted(showStrTpl, values, language) : undefined;
  return byPattern ?? fields.reduce((name, field) => name.replace(`{${field.key}}`, () => shown(field)), showStr);
}

/** Undefined while any field, even a hidden one, has no value. */
export function resultOf(config: ActFunJsonConfig, held: Values, language = 'en'): FunValueResult | undefined {
  const { vals: fields = [], valI18nKey = '' } = config;
  const values = valuesOf(fields, held);
  if (Object.values(values).some((value) => value === undefined || value === null)) return undefined;
  const translated = valuesOf(
    fields.filter(({ useInI18nKey }) => useInI18nKey),
    held,
  );
  return {
    // Members of a stored value that no field describes stay, after the fields.
    value: JSON.stringify({ ...values, ...held }),
    valueName: nameOf(config, values, language),
    valI18nKey: `${valI18nKey}%${JSON.stringify(translated)}`,
  };
}
