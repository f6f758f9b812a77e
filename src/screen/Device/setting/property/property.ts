// Reads the service's description of a property. Any part of it may be missing or damaged.
import { checkParseFloat, checkParseInt, checkParseJson } from '#/core/format/check';
import { flag, list, record, text, textOrNumber } from '#/core/request/readers';
import type { DeviceProperty } from '#/service/device';

export type ValueKind = 'choice' | 'number' | 'switch' | 'action' | 'reading';

const valueKinds: Partial<Record<number, ValueKind>> = {
  1: 'choice',
  2: 'number',
  3: 'choice',
  4: 'choice',
  5: 'number',
  6: 'switch',
  7: 'action',
};

export const valueKindOf = ({ valueType = 0 }: DeviceProperty) => valueKinds[valueType] ?? 'reading';

export const isShown = ({ key, showTag }: DeviceProperty) => !!key && showTag !== 0;

export const nameOf = ({ name, key }: DeviceProperty) => name || key;

/** The service stores such a property by itself. Any other goes to the device, which has to confirm it. */
export const isStoredByService = ({ appShowType }: DeviceProperty) => appShowType === 1;

const readOptions = list(record({ id: textOrNumber, name: text, desc: text, readOnly: flag }, 'id'));
const allOptions = ({ valueRange }: DeviceProperty) => readOptions(checkParseJson<unknown>(valueRange)) ?? [];

/** What the user may choose. */
export const choicesOf = (property: DeviceProperty) =>
  allOptions(property).flatMap(({ id, name = '', desc, readOnly }) =>
    readOnly ? [] : [{ value: String(id), label: name, explain: desc }],
  );

/** Also of an option that can't be chosen. */
export const optionName = (property: DeviceProperty) =>
  allOptions(property).find(({ id }) => id === checkParseInt(property.value))?.name ?? '';

const readRange = record({ min: textOrNumber, max: textOrNumber, step: textOrNumber });

export const rangeOf = ({ valueRange }: DeviceProperty) => readRange(checkParseJson<unknown>(valueRange)) ?? {};

export const numberText = ({ value, propertyUnit = '' }: DeviceProperty, unit = propertyUnit) => `${checkParseFloat(value)}${unit}`;

const readHelp = list(record({ name: text, desc: text }));

export const helpOf = ({ detailDesc }: DeviceProperty) =>
  (readHelp(checkParseJson<unknown>(detailDesc)) ?? []).flatMap(({ name, desc }) => (name && desc ? [{ title: name, explain: desc }] : []));

/** How far a presence sensor sees at this `detection_area`, in metres: half a metre for each twelve steps from 17. */
export const detectionMetres = (area: number) => (area < 1 ? 0 : Math.min(4, Math.max(0.5, 1 + Math.floor((area - 17) / 12) / 2)));

/** A range whose values all lie on its steps. `reachable` is the highest of them, or `max` where the nearest step lies beyond it. */
export function steppedRange(property: DeviceProperty) {
  const range = rangeOf(property);
  const min = checkParseFloat(range.min);
  const max = checkParseFloat(range.max);
  const step = checkParseFloat(range.step) || 1;
  return { min, max, step, reachable: checkParseFloat(Math.min(max, min + Math.round((max - min) / step) * step)) };
}
