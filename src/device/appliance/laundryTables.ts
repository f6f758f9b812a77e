/*
 * Holds the constants behind the laundry choices: the programmes of three machines, and the values
 * that a washing programme accepts for temperature, speed, rinses, water and times. A programme's
 * `value` is the key into the other tables, and its `type` names the functions that it lets the
 * user adjust. The `Dai` and `Drum` tables have the same shape, so one set can stand in for the
 * other. Times are stored as minutes, and their place in the array leads to the code that the
 * device uses.
 */
import type { TextKey } from '#/locales/text';

/** What a programme lets the user adjust, by function key. */
export type LaundryFun =
  | 'dry_time'
  | 'sterilize'
  | 'prevent_wrinkle'
  | 'temp_set_enum'
  | 'rev'
  | 'rinse_times_enum'
  | 'water_level'
  | 'wash_time_enum'
  | 'spin_time_enum'
  | 'ai_flag'
  | 'nightly'
  | 'easy_ironing';

/**
 * Programmes are looked up by index, so inserting or reordering one would make the device's number
 * point at another programme and at the wrong key in the tables below.
 */
export type LaundryProgram = {
  /** Its description is the text `${name}_desc`. */
  name: TextKey;
  /** The value of `program`, which is also its place in the list. */
  value: number;
  /** Its usual duration in minutes. */
  desc: number;
  /**
   * A function with a table needs an entry there for the same programme, or its row has nothing to
   * choose. Programme 2 of the washers lists `rev` and `spin_time_enum`, and those tables have a
   * key 2 while the rinse and water tables have none.
   */
  type: readonly LaundryFun[];
};

/** Values by programme. One that is missing offers no choice. */
type ByProgramme<Values> = Partial<Record<number, Values>>;
/** By programme and water temperature: the minutes of gears 1 to 5. */
export type WashTimes = ByProgramme<Partial<Record<number, readonly number[]>>>;

/**
 * These functions need no table here: the choices for `dry_time` come from the device, and the
 * other two are switches. The last programme has nothing to adjust.
 */
export const kavraDryerConfigList: readonly LaundryProgram[] = [
  { name: 'kavra_mix', value: 0, desc: 100, type: ['dry_time', 'sterilize', 'prevent_wrinkle'] },
  { name: 'kavra_quick_dry_20', value: 1, desc: 20, type: ['prevent_wrinkle'] },
  { name: 'kavra_large_items', value: 2, desc: 150, type: ['dry_time', 'sterilize', 'prevent_wrinkle'] },
  { name: 'kavra_wool', value: 3, desc: 25, type: [] },
];

/**
 * Programme 2 only spins, so it leaves out temperature, rinses, water level and wash time.
 * `ai_flag` belongs to programme 0 alone.
 */
export const kavraWashDaiConfigList: readonly LaundryProgram[] = [
  {
    name: 'kavra_mix_wash',
    value: 0,
    desc: 50,
    type: ['temp_set_enum', 'rev', 'rinse_times_enum', 'water_level', 'wash_time_enum', 'spin_time_enum', 'ai_flag', 'nightly'],
  },
  {
    name: 'kavra_quick_wash_15',
    value: 1,
    desc: 15,
    type: ['temp_set_enum', 'rev', 'rinse_times_enum', 'water_level', 'wash_time_enum', 'nightly'],
  },
  { name: 'kavra_spin_dry', value: 2, desc: 12, type: ['rev', 'spin_time_enum', 'nightly'] },
  { name: 'kavra_rinse_spin_dry', value: 3, desc: 20, type: ['rev', 'rinse_times_enum', 'water_level', 'spin_time_enum', 'nightly'] },
];

/**
 * The numbers mean the same kinds of programme as in the list above, but `easy_ironing` is offered
 * in all except programme 1, and `ai_flag` in none.
 */
export const kavraWashDrumConfigList: readonly LaundryProgram[] = [
  {
    name: 'kavra_water_mix_wash',
    value: 0,
    desc: 50,
    type: ['temp_set_enum', 'rev', 'rinse_times_enum', 'water_level', 'wash_time_enum', 'spin_time_enum', 'nightly', 'easy_ironing'],
  },
  {
    name: 'kavra_quick_wash_15',
    value: 1,
    desc: 15,
    type: ['temp_set_enum', 'rev', 'rinse_times_enum', 'water_level', 'wash_time_enum', 'nightly'],
  },
  { name: 'kavra_spin_dry', value: 2, desc: 12, type: ['rev', 'spin_time_enum', 'nightly', 'easy_ironing'] },
  {
    name: 'kavra_rinse_spin_dry',
    value: 3,
    desc: 20,
    type: ['rev', 'rinse_times_enum', 'water_level', 'spin_time_enum', 'nightly', 'easy_ironing'],
  },
];

/**
 * The outer key is the programme, the inner one the temperature: programme 0 at 40℃ takes 25 to 45
 * minutes. The inner keys must match `TempSetArrMap`, or a temperature could be chosen that has no
 * wash times. Times don't simply rise with the heat: gear 1 takes 22 minutes cold and 17 at 20℃.
 */
export const washTimeDaiArrMap: WashTimes = {
  0: {
    0: [22, 27, 32, 37, 42],
    20: [17, 22, 27, 32, 37],
    30: [19, 24, 29, 34, 39],
    40: [25, 30, 35, 40, 45],
    60: [45, 50, 55, 60, 65],
    95: [75, 80, 85, 90, 95],
  },
  1: { 0: [1, 2, 4, 6, 7], 20: [4, 5, 7, 9, 10], 30: [14, 15, 17, 19, 20], 40: [24, 25, 27, 29, 30] },
};

/**
 * In programme 0 gear 2 adds 3 minutes and the later gears 5 each. Programme 1 has the same times
 * as the top loader.
 */
export const washTimeDrumArrMap: WashTimes = {
  0: {
    0: [42, 45, 50, 55, 60],
    20: [10, 13, 18, 23, 28],
    30: [11, 14, 19, 24, 29],
    40: [18, 21, 26, 31, 36],
    60: [30, 33, 38, 43, 48],
    95: [45, 48, 53, 58, 63],
  },
  1: { 0: [1, 2, 4, 6, 7], 20: [4, 5, 7, 9, 10], 30: [14, 15, 17, 19, 20], 40: [24, 25, 27, 29, 30] },
};

/** The codes of the five spin times, and of the five wash times by programme, from the shortest. */
export const spinTimeCodes = [3, 4, 0, 1, 2];
/**
 * Code order isn't the order of length. In programme 1 code 4 is the shortest and code 0 the
 * second, so at 30℃ a device value of "0" means 15 minutes.
 */
export const washTimeCodes: ByProgramme<readonly number[]> = { 0: [0, 1, 2, 3, 4], 1: [4, 0, 1, 2, 3] };

/**
 * Both washers share this table. Programmes 2 and 3 don't heat a wash, so they have no entry.
 */
export const TempSetArrMap: ByProgramme<readonly string[]> = { 0: ['0', '20', '30', '40', '60', '95'], 1: ['0', '20', '30', '40'] };
/**
 * '0' means no spin and is offered even by programme 2. Programme 1 stops at 800.
 */
export const revDaiArrMap: ByProgramme<readonly string[]> = {
  0: ['0', '400', '600', '800', '1000', '1200', '1400'],
  1: ['0', '400', '600', '800'],
  2: ['0', '400', '600', '800', '1000', '1200', '1400'],
  3: ['0', '400', '600', '800', '1000', '1200', '1400'],
};
/**
 * Unlike the top loader, this one has no 400 or 1200.
 */
export const revDrumArrMap: ByProgramme<readonly string[]> = {
  0: ['0', '600', '800', '1000', '1400'],
  1: ['0', '600', '800'],
  2: ['0', '600', '800', '1000', '1400'],
  3: ['0', '600', '800', '1000', '1400'],
};
export const RinseTimesDaiArrMap: ByProgramme<readonly string[]> = { 0: ['1', '2', '3', '4'], 1: ['1', '2', '3'], 3: ['1', '2', '3'] };
export const RinseTimesDrumArrMap: ByProgramme<readonly string[]> = {
  0: ['1', '2', '3', '4'],
  1: ['1', '2', '3', '4'],
  3: ['1', '2', '3'],
};
/**
 * Only programme 0 can leave the level to the machine with 'auto'.
 */
export const waterLevelDaiArrMap: ByProgramme<readonly string[]> = {
  0: ['auto', 'low', 'mid', 'high'],
  1: ['low', 'mid', 'high'],
  3: ['low', 'mid', 'high'],
};
/**
 * '4' is the gear above 'high'.
 */
export const waterLevelDrumArrMap: ByProgramme<readonly string[]> = {
  0: ['auto', 'low', 'mid', 'high', '4'],
  1: ['low', 'mid', 'high', '4'],
  3: ['low', 'mid', 'high', '4'],
};
/**
 * Paired by place with `spinTimeCodes`, so one code can mean different times: code 0, in third
 * place, is 8 minutes in programme 0 and 10 in programme 2.
 */
export const SpinTimeDaiArrMap: ByProgramme<readonly number[]> = { 0: [6, 7, 8, 9, 10], 2: [8, 9, 10, 11, 12], 3: [8, 9, 10, 11, 12] };
export const SpinTimeDrumArrMap: ByProgramme<readonly number[]> = { 0: [8, 9, 10, 11, 12], 2: [8, 9, 10, 11, 12], 3: [8, 9, 10, 11, 12] };
