import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import type { TextKey, textNow } from '#/locales/text';
import type { FunValues } from '#/service/records';
import { firePowerList, workModeDetails, type OvenWorkMode } from './ovenTables';

type Translate = typeof textNow;

export const ovenModeOf = (mode: string | undefined) => workModeDetails.find(({ work_mode }) => work_mode === mode);

const series = (from: number, to: number, step = 1) =>
  Array.from({ length: Math.max(0, Math.floor((to - from) / step) + 1) }, (_, index) => from + index * step);

const within = ([lowest, highest = lowest]: readonly [number, number?], step?: number) => series(lowest, highest, step);

export const generateTemperatureList = ({ temperature, temperatureStep = 5 }: OvenWorkMode) =>
  temperature ? within(temperature, temperatureStep) : [];

export const generateWeightList = ({ weight }: OvenWorkMode) => (weight ? within(weight, 100) : []);

/** A range of durations on two wheels, such as hours and minutes. `small` gives the minutes that keep a chosen hour within the range. */
function split([lowest, highest = lowest]: readonly [number, number?]) {
  return {
    large: series(Math.floor(lowest / 60), Math.floor(highest / 60)),
    small: (large: number) => series(Math.max(lowest, 60 * large), Math.min(highest, 60 * large + 59)).map((each) => each % 60),
  };
}

type Column = {
  name: 'fire' | 'temp' | 'hour' | 'minute' | 'second' | 'weight';
  list: readonly (number | string)[];
};

const isMicrowave = ({ work_mode }: OvenWorkMode) => work_mode === 'microwave_1';

/** The wheels of a mode. `rows` are the chosen ones: the hour decides which minutes there are. */
export function ovenColumns(mode: OvenWorkMode, rows: readonly number[] = []): Column[] {
  const columns: Column[] = [];
  const add = (name: Column['name'], list: Column['list']) => columns.push({ name, list });
  /** The chosen value of the last wheel. A row beyond its end means the last value. */
  const chosen = (list: readonly number[]) => list[Math.min(rows[columns.length - 1] ?? 0, list.length - 1)] ?? 0;

  if (isMicrowave(mode)) add('fire', mode.real_fire_power ?? []);
  if (mode.temperature) add('temp', generateTemperatureList(mode));
  if (mode.work_minute) {
    const { large, small } = split(mode.work_minute);
    add(isMicrowave(mode) ? 'minute' : 'hour', large);
    add(isMicrowave(mode) ? 'second' : 'minute', small(chosen(large)));
  }
  if (mode.weight) add('weight', generateWeightList(mode));
  return columns;
}

const units = { temp: '℃', hour: '时', minute: '分', second: '秒', weight: '克' } as const;

/** A row of a wheel, as it shows. */
export function ovenRowText(name: Column['name'], value: number | string, t: Translate) {
  if (name === 'fire') return t(firePowerList.find((power) => power.value === value)?.text ?? 'unknown');
  return name === 'temp' ? `${value}${units.temp}` : joinWords(value, t(units[name]));
}

/** What the user sets beside the wheels. */
export type OvenExtras = { preheat: boolean; steam: string; fire: string };

export const noExtras: OvenExtras = { preheat: false, steam: '0', fire: '0' };

const startKeys = {
  fire: 'fire_power',
  weight: 'weight',
  temp: 'temperature',
  hour: 'work_hour',
  minute: 'work_minute',
  second: 'work_second',
};
const changeKeys = {
  fire: 'fire_power_set',
  weight: 'weight',
  temp: 'temp_set',
  hour: 'hour_set',
  minute: 'minute_set',
  second: 'second_set',
} as const;

export type OvenRecord = Record<string, string | number>;

/** The command that starts a mode or, with `changes`, changes the settings of the running one. */
export function ovenRecord(mode: OvenWorkMode, rows: readonly number[], extras: OvenExtras, changes = false): OvenRecord {
  const keys = changes ? changeKeys : startKeys;
  const record: OvenRecord = changes ? {} : { status: 'start', mode: mode.work_mode };
  ovenColumns(mode, rows).forEach(({ name, list }, wheel) => {
    // The minutes may be fewer than they were when this row was chosen.
    const value = list[Math.min(rows[wheel] ?? 0, list.length - 1)];
    if (value !== undefined) record[keys[name]] = value;
  });
  if (mode.pre_heat) record.pre_heat = extras.preheat && !changes ? 'on' : 'off';
  if (mode.real_fire_power && !isMicrowave(mode)) record[keys.fire] = extras.fire;
  if (mode.steam_quantity) record[changes ? 'steam_set' : 'steam_quantity'] = Number(extras.steam);
  return record;
}

const currentKeys = {
  fire: 'fire_power',
  weight: 'weight',
  temp: 'temperature',
  hour: 'hour_set',
  minute: 'minute_set',
  second: 'second_set',
} as const;

/** The rows at which the wheels of the running mode start. A value that a wheel lacks is its first row. */
export function ovenRows(mode: OvenWorkMode, values: FunValues) {
  const rows: number[] = [];
  for (const wheel of ovenColumns(mode).keys()) {
    // The later wheels depend on the earlier ones' rows.
    const column = ovenColumns(mode, rows)[wheel]!;
    const current = values[currentKeys[column.name]] ?? '';
    rows.push(
      Math.max(
        0,
        column.list.findIndex((value) => current !== '' && Number(value) === Number(current)),
      ),
    );
  }
  return rows;
}

/** The microwave and the steam that may assist a mode. */
export const assistsOf = (mode: OvenWorkMode | undefined) => ({
  fire: mode && !isMicrowave(mode) ? mode.real_fire_power : undefined,
  steam: !!mode?.steam_quantity,
});

/** Modes without settings. */
const fixedModes = new Set(['unfreeze_1', 'clean', 'scale_clean']);

export const canAdjust = (mode: OvenWorkMode | undefined): mode is OvenWorkMode => !!mode && !fixedModes.has(mode.work_mode);

export function ovenState(values: FunValues) {
  const { status } = values;
  const idle = !status || status === 'cancel' || status === 'save_power';
  const preheating = values.pre_heat === 'work';
  const failed = checkTrueOrFalse(values.error_code);
  const cooling = checkTrueOrFalse(values.dissipate_heat);
  const warning: TextKey | undefined = preheating ? '预热中请勿放入食物' : cooling ? '散热中' : failed ? '故障中' : undefined;
  return {
    idle,
    running: status === 'start',
    paused: status === 'pause',
    preheating,
    failed,
    locked: checkTrueOrFalse(values.child_lock),
    /** Whether the time left is running down. */
    counts: status === 'start' && !preheating && !failed,
    warning,
  };
}

/** The time left, from a device's values or a record of them. */
export const secondsOf = (hours: unknown, minutes: unknown, seconds: unknown) =>
  checkParseInt(hours) * 3600 + checkParseInt(minutes) * 60 + checkParseInt(seconds);
