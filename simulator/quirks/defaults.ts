// What a service leaves out of an answer, because an app knows what it is then.

/** Where that is neither 0, false nor empty. */
const defaults: Readonly<Record<string, unknown>> = {
  intervalTime: 5000,
  holdTime: 10_000,
  loopCount: -1,
  sceneStatus: 1,
  sceneType: 1,
  statusCheckType: 1,
  timeStatus: 1,
  varType: 1,
  noDisturbStartSec: 22 * 3600,
  noDisturbEndSec: 8 * 3600,
  entryTime: 120,
  existTime: 7200,
  // Screens differ in what they take for them.
  confirmDefendTime: undefined,
  waitAlarmTime: undefined,
};

const isDefault = (name: string, value: unknown) =>
  name in defaults
    ? value === defaults[name]
    : value === 0 || value === false || value === '' || (Array.isArray(value) && value.length === 0);

/** Apps merge the records of devices, scenes, rooms and categories into those that they have, and the weather has readings. All come whole. */
const isWhole = (record: object) => ['funList', 'canClick', 'smallBgUrl', 'sunRise'].some((name) => name in record);

/** In a table, such as that of a device's values, an empty text says something. */
const isTable = (record: object) => Object.values(record).every((value) => typeof value === 'string');

export function withoutDefaults(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutDefaults);
  if (typeof value !== 'object' || !value || isWhole(value) || isTable(value)) return value;
  const fields = Object.entries(value).filter(([name, each]) => !isDefault(name, each));
  return Object.fromEntries(fields.map(([name, each]) => [name, withoutDefaults(each)]));
}
