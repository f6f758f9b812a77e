/*
 * Turns the text values of a washer or dryer into what its panel needs: the current state, the
 * choices for a setting and the order of the rows. `machineOf` picks a set of tables by
 * `pageType`, and `laundryState` and `laundryChoices` both start from it. `laundryChoices` also
 * asks `laundryState` for the programme, because the washers' tables are keyed by it. `chosenOf`
 * then finds the device's value among those choices, which is how a code such as "3" gets back its
 * label.
 */
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import type { TextKey, textNow } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord, FunValues } from '#/service/records';
import { getDeviceFunValidValsArray } from '../funs';
import {
  kavraDryerConfigList,
  kavraWashDaiConfigList,
  kavraWashDrumConfigList,
  RinseTimesDaiArrMap,
  RinseTimesDrumArrMap,
  revDaiArrMap,
  revDrumArrMap,
  SpinTimeDaiArrMap,
  SpinTimeDrumArrMap,
  spinTimeCodes,
  TempSetArrMap,
  washTimeCodes,
  washTimeDaiArrMap,
  washTimeDrumArrMap,
  waterLevelDaiArrMap,
  waterLevelDrumArrMap,
  type LaundryFun,
} from './laundryTables';

type Translate = typeof textNow;

/**
 * With these limits a `work_state` of 0 or 1 is not started, 2 is running, and a higher one counts
 * as started but not running, so paused.
 */
const washer: { running: number; idleUpTo: number; timeLeft: FunKey } = { running: 2, idleUpTo: 1, timeLeft: 'countdown_left' };

/**
 * Both the fallback for an unknown `pageType` and the base that the other machines spread, so a
 * field added here reaches them too unless they override it. The dryer keeps the wash tables in
 * this way, though its programmes list no function that reads them.
 */
const topLoad = {
  ...washer,
  programmes: kavraWashDaiConfigList,
  speedLabel: 'rpm1' as TextKey,
  values: { temp_set_enum: TempSetArrMap, rev: revDaiArrMap, rinse_times_enum: RinseTimesDaiArrMap, water_level: waterLevelDaiArrMap },
  spinTimes: SpinTimeDaiArrMap,
  washTimes: washTimeDaiArrMap,
};

/** How each machine is read. `work_state` is `running` while it runs; up to `idleUpTo` it hasn't been started. */
const machines: Record<string, typeof topLoad> = {
  kavra_dryer: {
    ...topLoad,
    programmes: kavraDryerConfigList,
    running: 1,
    idleUpTo: 0,
    timeLeft: 'remain_time',
  },
  kavra_washdrum: {
    ...topLoad,
    programmes: kavraWashDrumConfigList,
    speedLabel: 'spin_speed',
    values: { temp_set_enum: TempSetArrMap, rev: revDrumArrMap, rinse_times_enum: RinseTimesDrumArrMap, water_level: waterLevelDrumArrMap },
    spinTimes: SpinTimeDrumArrMap,
    washTimes: washTimeDrumArrMap,
  },
};

type Machine = Pick<DeviceRecord, 'pageType' | 'funList' | 'mapFunValShowNames'>;

/**
 * A missing `pageType` becomes '', which is no key of `machines`, so it gets the top loader as
 * well.
 */
const machineOf = ({ pageType = '' }: Machine) => machines[pageType] ?? topLoad;

export const isDryer = ({ pageType = '' }: Machine) => pageType === 'kavra_dryer';

/** The state of a washer or dryer. A programme that its list lacks counts as none. */
export function laundryState(device: Machine, values: FunValues) {
  const { programmes, running, idleUpTo, timeLeft } = machineOf(device);
  // A top loader at "3" with its switch on gives `running` false and `started` true. `running`
  // looks at this number alone, while `started` also needs the switch.
  const state = checkParseInt(values.work_state);
  return {
    programmes,
    programme: programmes[checkParseInt(values.program)],
    running: state === running,
    /** Running or paused. */
    started: state > idleUpTo && checkTrueOrFalse(values.switch),
    minutesLeft: Math.max(0, checkParseInt(values[timeLeft])),
  };
}

/** `shown` is the text of the settings row, where that differs from the one in the list of choices. */
export type LaundryChoice = { value: string; label: string; shown?: string };

/**
 * The place in this list is the gear: 'low' is 1 and '4' is 4. A level of the water tables other
 * than 'auto' must be here, or it would be named gear 0.
 */
const waterLevels = ['low', 'mid', 'high', '4'];

/**
 * A function without an entry shows its plain value, as the rinse times do.
 */
const namers: Partial<Record<LaundryFun, (value: string, t: Translate) => string>> = {
  temp_set_enum: (value, t) => (value === '0' ? t('kavra_cold_water') : `${value}℃`),
  rev: (value, t) => (value === '0' ? t('kavra_no_spin') : joinWords(value, t('rpm'))),
  water_level: (value, t) => (value === 'auto' ? t('mode_auto') : t('gear_value', { value: waterLevels.indexOf(value) + 1 })),
};

/** What a function can be set to in the current programme and, for the wash time, at the current water temperature. */
export function laundryChoices(device: Machine, values: FunValues, funNo: LaundryFun, t: Translate): LaundryChoice[] {
  // Drying times come from the device's own functions, not from the programme tables, so this
  // returns before those are consulted.
  if (funNo === 'dry_time') return getDeviceFunValidValsArray(device, funNo).map(({ value, name }) => ({ value, label: name }));
  const machine = machineOf(device);
  // Without a known programme the tables of programme 0 apply.
  const programme = laundryState(device, values).programme?.value ?? 0;
  const minutes = (count: number) => joinWords(count, t('min_desc'));
  // Minutes and codes are paired by place: for [8, 9, 10, 11, 12] the first choice is code "3"
  // with 8 minutes and the third is code "0" with 10.
  if (funNo === 'spin_time_enum')
    return (machine.spinTimes[programme] ?? []).map((time, gear) => ({ value: String(spinTimeCodes[gear]), label: minutes(time) }));
  // The list names gears while the row shows minutes. In programme 1 at 40℃ the first choice has
  // value "4", label gear 1 and 24 minutes as `shown`. A temperature without times, such as 60 in
  // that programme, gives an empty list.
  if (funNo === 'wash_time_enum')
    return (machine.washTimes[programme]?.[checkParseInt(values.temp_set_enum)] ?? []).map((time, gear) => ({
      value: String(washTimeCodes[programme]?.[gear]),
      label: t('gear_value', { value: gear + 1 }),
      shown: minutes(time),
    }));
  // The switches have no table, so they end up with an empty list instead of failing on the
  // lookup.
  const offered = funNo in machine.values ? machine.values[funNo as keyof typeof machine.values][programme] : undefined;
  return (offered ?? []).map((value) => ({ value, label: namers[funNo]?.(value, t) ?? value }));
}

/** "3" and "3.0" are the same code. */
export const chosenOf = (choices: readonly LaundryChoice[], value = '') =>
  choices.find((choice) => choice.value === value || (value !== '' && Number(choice.value) === Number(value)));

/**
 * `isSwitch` marks the parameters that are on or off and so have no choices. `laundryRows` doesn't
 * filter by programme; between machines only the label of `rev` differs.
 */
type LaundryRow = { funNo: LaundryFun; label: TextKey; isSwitch?: boolean; hold?: boolean };

/** The parameters in the order of their rows. */
export const laundryRows = (device: Machine): LaundryRow[] => [
  { funNo: 'dry_time', label: 'drying' },
  { funNo: 'sterilize', label: 'sterilization', isSwitch: true },
  { funNo: 'prevent_wrinkle', label: 'prevent_wrinkle', isSwitch: true },
  { funNo: 'temp_set_enum', label: 'temp' },
  { funNo: 'rev', label: machineOf(device).speedLabel },
  { funNo: 'rinse_times_enum', label: 'rinse_times' },
  { funNo: 'water_level', label: 'water_level' },
  { funNo: 'wash_time_enum', label: 'wash_time', hold: true },
  { funNo: 'spin_time_enum', label: 'spin_time', hold: true },
  { funNo: 'ai_flag', label: 'smart_sense', isSwitch: true },
  { funNo: 'nightly', label: 'night_wash', isSwitch: true },
  { funNo: 'easy_ironing', label: 'easy_ironing', isSwitch: true },
];
