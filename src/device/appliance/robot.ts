import { checkParseInt, parseSafeStr } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { textNow } from '#/locales/text';
import type { CleanRegion } from '#/service/dreame';
import type { FunValues } from '#/service/records';
import { ERROR_CODE_MAP } from './robotFaults';
import { DEVICE_STATUS_MAP, roomTypes, type RobotState } from './robotTables';

type Translate = typeof textNow;

/** For a status that the table lacks, and for none. */
const unknown: RobotState = { text: '未知状态', first: 'start', second: 'base', idle: true };

/** Codes that say no more than that all is well, or that the mop can be taken off. */
const quietFaults = ['0', '68'];

/** Codes are compared as text: "07" is not 7. */
const rowOf = <Row>(table: Readonly<Record<string, Row>>, code: string) => (Object.hasOwn(table, code) ? table[code] : undefined);

export const robotState = ({ status }: FunValues) => rowOf(DEVICE_STATUS_MAP, status ?? '') ?? unknown;

/** The text of the current fault, if there is one to show. */
export function robotFault({ fault }: FunValues, t: Translate) {
  const code = parseSafeStr(fault, '0');
  return quietFaults.includes(code) ? undefined : (rowOf(ERROR_CODE_MAP, code) ?? t('未知异常'));
}

/** The settings for cleaning. */
export const robotSetup = (values: FunValues) => ({
  mode: parseSafeStr(values.switch_sweepmop, '2'),
  suction: parseSafeStr(values.suction_setting, '0'),
  most: values.suction_max === '1',
  route: parseSafeStr(values.clean_route, '1'),
  moisture: checkParseInt(values.mop_moisture, 1),
});

export const SWEEP_ONLY = '2';
export const MOP_ONLY = '1';

/** A tap on a way of cleaning. With strong suction the robot takes the fine route. */
export function modeWrites(values: FunValues, mode: string): Write[] {
  const { mode: current, suction } = robotSetup(values);
  const strong = mode !== MOP_ONLY && suction !== '0' && suction !== '1';
  return [
    ...(strong ? [{ funNo: 'clean_route', value: '2', hold: true } as const] : []),
    ...(mode === current ? [] : [{ funNo: 'switch_sweepmop', value: mode, hold: true } as const]),
  ];
}

export const regionName = ({ name, type, index }: CleanRegion, t: Translate) =>
  name || `${t(roomTypes[(type ?? 0) - 1] ?? 'room')}${(index ?? 0) + 1}`;

/** The task that cleans these areas one after the other. */
export const cleanRoomTasks = (areaIds: readonly CleanRegion['areaId'][], suction: string) =>
  JSON.stringify(areaIds.map((areaId, index) => ({ areaId, times: 1, cleanMode: checkParseInt(suction), mopMode: 0, order: index + 1 })));

/** How often the mop is washed during a clean: by area, by time, or after each zone. */
export type BackWash = { type: string; area: number; time: number };

const USUAL_INTERVAL = 10;

export function readBackWash(properties: Readonly<Record<string, string>>): BackWash {
  const type = parseSafeStr(properties.back_wash_type, '1');
  const interval = checkParseInt(properties.backwash_area_or_time, USUAL_INTERVAL);
  return { type, area: type === '2' ? USUAL_INTERVAL : interval, time: type === '2' ? interval : USUAL_INTERVAL };
}

/** From this wetness on, a mop must be washed at least every 20 minutes or square metres. */
const WET = 27;
const MAX_WHILE_WET = 20;

export const backWashRanges = (moisture: number) => ({
  area: { min: 10, max: moisture >= WET ? MAX_WHILE_WET : 35, step: 1 },
  time: { min: 10, max: moisture >= WET ? MAX_WHILE_WET : 50, step: 5 },
});

/** The intervals that a wetness allows. */
export const limitedBackWash = (wash: BackWash, moisture: number): BackWash =>
  moisture >= WET && (wash.area > MAX_WHILE_WET || wash.time > MAX_WHILE_WET)
    ? { ...wash, area: MAX_WHILE_WET, time: MAX_WHILE_WET }
    : wash;
