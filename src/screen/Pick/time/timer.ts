import { checkHasFun, checkHasFunValidVal, getDeviceFunConfig } from '#/device/funs';
import { kindOf, type PanelName } from '#/device/kinds';
import type { textNow } from '#/locales/text';
import type { DeviceTimer } from '#/service/device';
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { readDays, readEnds, writeDays, writeEnds, type TimeEnd } from './codec';

/** By `repeatType`. */
export const repeatKeys = ['execute_once', 'everyday', 'weekly'] as const;
export const WEEKLY = 2;

/** What the editor changes of a device's timer. */
export type TimerDraft = { start: TimeEnd; repeatType: number; days: readonly number[] };

type Device = Partial<DeviceRecord> | undefined;

/** The function that a timer sets. Curtains open and close where others switch; so do windows and screens, unless they have a switch. */
function timedBy(device: Device): 'status' | 'switch' {
  if (device?.categoryId === CategoryEnum.curtain) return 'status';
  const closes = ['curtain', 'window'].includes(kindOf(device?.pageType).body) && checkHasFunValidVal(device, 'status', 2);
  return closes && !checkHasFun(device, 'switch') ? 'status' : 'switch';
}

/** What opens and closes though it is switched: automatic doors and water valves. */
const switchedOpen: readonly (PanelName | undefined)[] = ['AutoDoor', 'DefaultEleTap'];

/** Whether the device opens and closes where others are switched on and off. */
function opensAndCloses(device: Device) {
  const { body, panel } = kindOf(device?.pageType);
  return device?.categoryId === CategoryEnum.curtain || body === 'curtain' || body === 'window' || switchedOpen.includes(panel);
}

/** What a timer does, in words. */
export function actionText(t: typeof textNow, device: Device, on: boolean) {
  if (opensAndCloses(device)) return t(on ? 'time_open' : 'time_close');
  return t(on ? 'time_on' : 'time_off');
}

/** Whether a timer could do something. Only a device that tells its functions can lack one. */
export function canBeTimed(device: Device) {
  const fun = getDeviceFunConfig(device, timedBy(device));
  return !device?.funList || (!!fun && fun.canControl !== false);
}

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

/** A timer that opens or closes goes on doing so, also while the device's record isn't there. */
function actionOf(timer: DeviceTimer, device: Device, opens: boolean) {
  const moves = timedBy(device) === 'status' || (timer.funNo === 'status' && !checkHasFun(device, 'switch'));
  return moves ? { funNo: 'status', funVal: opens ? '1' : '2' } : { funNo: 'switch' };
}

/** The timer as it is saved. A period keeps its end. */
export const editedTimer = (timer: DeviceTimer, { start, repeatType, days }: TimerDraft, device: Device, opens: boolean): DeviceTimer => ({
  ...timer,
  ...writeEnds(timer.valType ? [start, readEnds(timer)[1]] : [start]),
  ...actionOf(timer, device, opens),
  repeatType,
  repeatDays: repeatType === WEEKLY ? writeDays(days) : '-1',
});
