import { CategoryEnum } from '#/device/categories';
import { checkHasFun, checkHasFunValidVal } from '#/device/funs';
import { kindOf } from '#/device/kinds';
import type { DeviceTimer } from '#/service/device';
import type { DeviceRecord } from '#/service/records';
import { readDays, readEnds, writeDays, writeEnds, type TimeEnd } from './codec';

/** By `repeatType`. */
export const repeatKeys = ['execute_once', 'everyday', 'weekly'] as const;
export const WEEKLY = 2;

/** What the editor changes of a device's timer. */
export type TimerDraft = { start: TimeEnd; repeatType: number; days: readonly number[] };

type Device = Partial<DeviceRecord> | undefined;

/** Windows and screens open and close too, whatever their category. */
const movesOnly = (device: Device) =>
  ['curtain', 'window'].includes(kindOf(device?.pageType).body ?? '') &&
  checkHasFunValidVal(device, 'status', 2) &&
  !checkHasFun(device, 'switch');

/** Whether it has the function that a timer sets. A day-and-night curtain has one for each layer, and a sensor none. */
export const canBeTimed = (device: Device) =>
  checkHasFun(device, 'switch') || movesOnly(device) || (device?.categoryId === CategoryEnum.curtain && checkHasFun(device, 'status'));

export const newTimer = (deviceId: string, on: boolean): DeviceTimer => ({
  uuid: '',
  deviceId,
  status: 1,
  funNo: 'switch',
  funVal: String(on),
  canModify: true,
  valType: 0,
  repeatType: 0,
  repeatDays: '',
  assignDates: [],
  timeType: '0',
  timeLimit: '0',
  timeStatus: 1,
});

export const draftOf = (timer: DeviceTimer): TimerDraft => ({
  start: readEnds(timer)[0],
  repeatType: timer.repeatType ?? 0,
  days: readDays(timer.repeatDays),
});

/** By this a timer is recognised, however the service spells it. */
export const timesOf = ({ start, repeatType, days }: TimerDraft) =>
  [start.kind, start.ms, repeatType, repeatType === WEEKLY && writeDays(days)].join(' ');

/** A curtain opens and closes where others switch. While its record isn't there, its timer tells that it is one. */
function actionOf(timer: DeviceTimer, device: Device, opens: boolean) {
  const isCurtain = device?.categoryId
    ? device.categoryId === CategoryEnum.curtain || movesOnly(device)
    : movesOnly(device) || timer.funNo === 'status';
  return isCurtain ? { funNo: 'status', funVal: opens ? '1' : '2' } : { funNo: 'switch' };
}

/** The timer as it is saved. A period keeps its end. */
export const editedTimer = (timer: DeviceTimer, { start, repeatType, days }: TimerDraft, device: Device, opens: boolean): DeviceTimer => ({
  ...timer,
  ...writeEnds(timer.valType ? [start, readEnds(timer)[1]] : [start]),
  ...actionOf(timer, device, opens),
  repeatType,
  repeatDays: repeatType === WEEKLY ? writeDays(days) : '-1',
});
