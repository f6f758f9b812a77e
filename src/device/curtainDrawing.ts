// Which drawing a curtain's page shows, and how its slats stand.
import { checkParseInt } from '#/core/format/check';
import type { FunValMap } from '#/core/home/values';
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { checkFunCanRead, checkHasFun } from './funs';

type Device = Partial<DeviceRecord>;

// prettier-ignore
const vertical = [
  'defaultvercurtain', 'noposvercurtain', 'anglevercurtain', 'elecscreen',
  'win_inner_fall', 'win_out_hung', 'win_ver', 'auto_door_ver',
];

/** For curtains, windows and doors: sideways, or else up and down. */
export const isHorizontal = (device: Device) => !vertical.includes(device.pageType ?? '');

/** A projection screen is driven like a curtain, but has no window behind it. */
export const isCurtain = (device: Device) => device.categoryId !== CategoryEnum.movie && device.name !== '幕布';

export type Drawing = 'twoPanels' | 'leftPanel' | 'rightPanel' | 'slatBlind' | 'rollerShade' | 'still';

export function drawingOf(device: Device): Drawing {
  if (['noposhorcurtain', 'noposvercurtain', 'elecscreen'].includes(device.pageType ?? '')) return 'still';
  if (!isHorizontal(device)) return device.openId === 'ver1' ? 'slatBlind' : 'rollerShade';
  const side = device.properties?.c_show_open_type;
  return side === '1' ? 'leftPanel' : side === '2' ? 'rightPanel' : 'twoPanels';
}

/** For the still picture and the motion loop, which tell fewer kinds apart. */
export function fabricOf(device: Device) {
  if (isHorizontal(device)) return 'curtain';
  if (device.pageType === 'elecscreen') return 'screen';
  return device.openId === 'ver2' ? 'shade' : 'blind';
}

/** A curtain that can't show its position may be set to show a loop while it moves. */
export function motionOf(device: Device, values: FunValMap) {
  const showsPosition = drawingOf(device) !== 'still' && checkHasFun(device, 'position');
  if (device.properties?.anime_show_mode !== '1' || showsPosition || !checkFunCanRead(device, 'status')) return undefined;
  const status = checkParseInt(values.status);
  return status === 1 ? 'opening' : status === 2 ? 'closing' : undefined;
}

export const angleKey = (device: Device) => (['angle_percent', 'angle'] as const).find((key) => checkHasFun(device, key));

/** In degrees. Slats at a right angle would be invisible, so they stay five degrees off it. */
export function slatAngle(device: Device, values: FunValMap) {
  const key = angleKey(device);
  const reported = key ? checkParseInt(values[key]) * (key === 'angle' ? 1 : 1.8) : 180;
  const nearestVisible = reported <= 90 ? 85 : 95;
  const angle = reported > 85 && reported < 95 ? nearestVisible : reported;
  return isHorizontal(device) && device.properties?.angle_direction === '1' ? 180 - angle : angle;
}
