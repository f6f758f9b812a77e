import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import type { Write } from '#/core/home/control';
import type { TextKey, textNow } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import {
  cleanList,
  dishWasherList,
  singleStorageList,
  type DishWasherProgram,
  type ExtraVal,
  type OverlayFunctionValues,
} from './dishwasherTables';

type Translate = typeof textNow;

const programmes = new Map([...cleanList, ...dishWasherList, ...singleStorageList].map((programme) => [programme.val, programme]));

export const programmeOf = (val: string) => programmes.get(val);

/** How long a programme takes with its options, in minutes. */
export function calMinuteTime(extras: OverlayFunctionValues, programme: DishWasherProgram | undefined) {
  if (!programme) return 0;
  const { timeContent, val, additionalFuncs, washFuncsTimeObj } = programme;
  if (timeContent === 0 && val === 'auto_wash') return 200;
  const additional = additionalFuncs?.length && extras.additional === '9' ? 10 : 0;
  return timeContent + additional + (washFuncsTimeObj?.[Number(extras.wash_region)] ?? 0);
}

/** The same in words. The machine decides by itself how long the automatic programme takes. */
export function showHourTime(
  programme: DishWasherProgram,
  extras: OverlayFunctionValues,
  t: Translate,
  units = { hour: t('hour'), min: t('min') },
) {
  if (programme.val === 'auto_wash') return '';
  if (programme.val === 'single_storage') return joinWords(extras.air_set_hour || 0, units.hour);
  const minutes = calMinuteTime(extras, programme);
  return joinWords(Math.floor(minutes / 60), units.hour, minutes % 60, units.min);
}

/** A programme's duration and water temperature: "2 h 30 min | 72°C". */
export function programmeText(
  programme: DishWasherProgram,
  extras: OverlayFunctionValues,
  t: Translate,
  units?: { hour: string; min: string },
) {
  const duration = showHourTime(programme, extras, t, units) || (programme.val === 'auto_wash' ? t('待分析') : '');
  return [duration, programme.degrees !== undefined && `${programme.degrees}°C`].filter(Boolean).join(' | ');
}

/**
 * The chosen options. A wash region that the programme doesn't take is replaced by one that it does. With `evenNone` a missing one is, too.
 */
export function withRegionOf(
  programme: DishWasherProgram | undefined,
  extras: OverlayFunctionValues,
  evenNone: boolean,
): OverlayFunctionValues {
  const regions = programme?.washFuncs;
  const region = extras.wash_region;
  if (!regions || (region ? regions.includes(Number(region)) : !evenNone)) return extras;
  return { ...extras, wash_region: String(regions.at(-1)) };
}

/** The values of an option that the machine has a name for and the programme takes, in ascending order. */
export function extraOptions(programme: DishWasherProgram, extra: ExtraVal, names: Readonly<Record<string, string>> = {}) {
  const taken = extra === 'additional' ? programme.additionalFuncs : extra === 'wash_region' ? programme.washFuncs : undefined;
  return Object.entries(names)
    .filter(([value]) => taken?.includes(Number(value)))
    .sort(([one], [other]) => Number(one) - Number(other))
    .map(([value, label]) => ({ value, label }));
}

/** The value that starts a programme, also as a scene's action. */
export const startValue = (mode: string, { wash_region, additional }: OverlayFunctionValues) =>
  JSON.stringify({ mode, wash_region, additional, work_status: 'work' });

/** The value that plans a programme to start in so many minutes. */
export function orderValue(mode: string, extras: OverlayFunctionValues, delay: number) {
  const programme = programmeOf(mode);
  return JSON.stringify({
    mode,
    wash_region: programme?.washFuncs ? extras.wash_region : '',
    additional: programme?.additionalFuncs ? extras.additional : '',
    work_status: 'order',
    order_set_hour: Math.floor(delay / 60),
    order_set_min: delay % 60,
  });
}

const held = (funNo: FunKey, value: Write['value']): Write => ({ funNo, value, hold: true });

export function startWrites(mode: string, extras: OverlayFunctionValues): Write[] {
  if (mode !== 'single_storage') return [held('multi_start', startValue(mode, extras))];
  return [held('air_set_hour', Number(extras.air_set_hour) || 1), held('air_switch', 2)];
}

export function dishwasherState(values: FunValues) {
  const status = values.work_status;
  const working = status === 'work';
  return {
    off: status === 'power_off',
    failed: status === 'error',
    idle: status === 'cancel',
    reserved: status === 'order',
    working,
    paused: working && values.operator === 'pause',
    /** Whether there is a started programme that isn't running now, and can be ended. */
    stoppable: !working && values.operator === 'start',
    drying: checkParseInt(values.air_left_hour) > 0,
    enough: (funNo: FunKey) => checkTrueOrFalse(values[funNo]),
  };
}

/** Why a programme can't start now. */
export function startRefusal(values: FunValues): TextKey | undefined {
  const { failed, working } = dishwasherState(values);
  return failed ? '故障中' : working ? '工作中' : undefined;
}

export function orderRefusal(values: FunValues): TextKey | undefined {
  const { off, reserved } = dishwasherState(values);
  return off ? '已关机' : reserved ? '机器已预约' : startRefusal(values);
}

const DAY = 1440;
const minuteOf = (moment: number) => Math.floor(moment / 60_000);

/** The next time that the phone's clock shows this hour and minute. */
export function nextAt(now: number, hour: number, minute: number) {
  const start = new Date(now);
  start.setHours(hour, minute, 0, 0);
  if (start.getTime() <= now) start.setDate(start.getDate() + 1);
  return start.getTime();
}

/** The minutes from now to a planned start. One that has passed is meant for the next day. */
export function delayUntil(start: number, now: number) {
  const delay = minuteOf(start) - minuteOf(now);
  return start > now ? delay : delay + DAY * Math.ceil((1 - delay) / DAY);
}
