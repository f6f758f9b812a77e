// The rule sets of AI modes: their stages, their days, and what keeps one from being saved.
import type { TextKey } from '#/locales/text';
import type { AiModeForm, AiModeRule, AiModeStage } from '#/service/aiMode';
import type { DeviceRecord } from '#/service/records';
import { rangeOf } from './climate';

type Device = Partial<DeviceRecord>;
type Times = Required<Pick<AiModeStage, 'startTime' | 'endTime'>>;

/** The id of the service's own rule set, which can't be changed. */
export const RECOMMENDED = '0';
export const HOUR = 3600;
const DAY = 24 * HOUR;

const limitsOf = (device: Device) => rangeOf(device, 'settemp', { min: 16, max: 30, step: 1 });

/** More than any wheel can offer. */
const MAX_TEMPERATURES = 2000;

/** The temperatures that a stage can have, as they are stored. */
export function temperatureList(device: Device) {
  const { min, max, step: given } = limitsOf(device);
  const step = given > 0 ? given : 1;
  const length = Math.min(Math.floor((max - min) / step + 1e-9) + 1, MAX_TEMPERATURES);
  return Array.from({ length }, (_, index) => (min + index * step).toFixed(step < 1 ? 1 : 0));
}

/** The entry of the list that means the same: "24" is "24.0". */
export const listedTemperature = (list: readonly string[], value: string | undefined) =>
  list.find((each) => Number(each) === parseFloat(value ?? ''));

/** A sleep phase's band as its rows show it: outside the list, the lowest is its first entry and the highest its last. */
export const shownBand = (list: readonly string[], { tempMin, tempMax }: AiModeStage) => ({
  tempMin: listedTemperature(list, tempMin) ?? list[0] ?? tempMin,
  tempMax: listedTemperature(list, tempMax) ?? list.at(-1) ?? tempMax,
});

/** A stage's times as they are shown: the day begins at 0 and ends at 24:00. */
export const shownTimes = ({ startTime, endTime }: Partial<Times>) => ({ start: (startTime ?? 0) % DAY, end: endTime || DAY });

export const twoDigits = (figure: number) => String(Math.floor(figure)).padStart(2, '0');

export function stageTimeText(stage: Partial<Times>) {
  const { start, end } = shownTimes(stage);
  return [start, end].map((seconds) => `${twoDigits(seconds / HOUR)}:${twoDigits((seconds / 60) % 60)}`).join('~');
}

/** One hour, after the last of `stages`. */
export function newStage(device: Device, stages: readonly Partial<Times>[], now: number): AiModeStage {
  const startTime = stages.at(-1)?.endTime ?? 0;
  const end = startTime + HOUR;
  const endWithinDay = end > DAY ? end - DAY : end;
  const { min, max } = limitsOf(device);
  return {
    id: '',
    rowId: String(now),
    startTime,
    endTime: startTime === DAY ? 0 : endWithinDay,
    tempMin: String(min),
    tempMax: String(max),
    strategy: 'eco',
    windSpeed: Object.keys(device.mapFunValShowNames?.windspeed ?? {})[0] ?? '',
    controlMode: '',
  };
}

export const newRule = (ruleName: string): AiModeRule => ({ id: '', ruleName, ruleDesc: '', ruleType: 2, repeatDays: '', times: [] });

/** The one rule of a new sleep set: four phases without a length. */
export function newSleepRule(): AiModeRule {
  const phase = { id: '', startTime: 0, endTime: 0, tempMin: '16', tempMax: '30', windSpeed: '', controlMode: '', strategy: '' };
  return { ...newRule(''), times: [phase, phase, phase, phase] };
}

/** `repeatDays` counts from Sunday; the chips count from Monday. */
export const daysOf = (repeatDays: string) => (repeatDays.match(/[0-6]/g) ?? []).map((code) => (Number(code) + 6) % 7);
export const repeatDaysOf = (days: readonly number[]) => days.map((day) => (day + 1) % 7).join(',');

/** Touching ends don't overlap. A stage without length overlaps every other, and so do two that both run over midnight. */
export function overlap(one: Times, other: Times) {
  const withinDay = ({ startTime, endTime }: Times) => startTime < endTime;
  const overMidnight = ({ startTime, endTime }: Times) => startTime > endTime;
  const endsBefore = one.endTime <= other.startTime;
  const startsAfter = one.startTime >= other.endTime;
  if (withinDay(one) && withinDay(other)) return !endsBefore && !startsAfter;
  const oneOfEach = (withinDay(one) && overMidnight(other)) || (overMidnight(one) && withinDay(other));
  return !(oneOfEach && endsBefore && startsAfter);
}

/** Why a rule set can't be saved. `ruleName` stands before the text. */
export type Refusal = { text: TextKey; ruleName?: string };

const timesOf = ({ startTime = 0, endTime = 0 }: Partial<Times>) => ({ startTime, endTime });

export function ruleSetRefusal({ modeName, rules }: Pick<AiModeForm, 'modeName' | 'rules'>): Refusal | undefined {
  if (!modeName) return { text: 'enter_mode_name_tip' };
  for (const { ruleName, repeatDays, times } of rules) {
    if (!repeatDays) return { text: '未选择重复日期', ruleName };
    if (times.length === 0) return { text: 'add_stage_time_tip', ruleName };
    const stages = times.map(timesOf);
    if (stages.some((stage, index) => stages.slice(index + 1).some((other) => overlap(stage, other)))) return { text: 'time_overlay' };
  }
}

export function sleepRefusal({ modeName, rules }: Pick<AiModeForm, 'modeName' | 'rules'>): Refusal | undefined {
  if (!modeName) return { text: 'enter_mode_name_tip' };
  return rules[0]?.times.length ? undefined : { text: 'add_stage_time_tip' };
}
