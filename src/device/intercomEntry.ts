// How one of our devices becomes an entry of the intercom host's device list.
import { checkParseInt } from '#/core/format/check';
import { getIsNewPatch } from '#/core/lan/intercom/firmware';
import type { IntercomDevice } from '#/core/lan/intercom/records';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, getCurFunValName, getDeviceFunConfig, getDeviceFunMaxVal, getDeviceFunMinVal } from './funs';
import { DeviceIconType, LightSubType } from './intercom';

type Device = Partial<DeviceRecord>;

/** By page type, or by page type and `openId`. The spellings are the host's. */
const curtainSubTypes = new Map([
  ['noposhorcurtain', 'curtail_open'],
  ['defaulthorcurtain', 'curtail_open_normal_travel'],
  ['anglehorcurtain', 'curtail_open_normal_travel'],
  ['daynightcurtain', 'curtain_rool_normal_travel'],
  ['noposvercurtain ver1', 'curtail_shutter'],
  ['defaultvercurtain ver1', 'curtail_shutter_travel'],
  ['anglevercurtain ver1', 'curtail_shutter_travel_angle'],
  ['noposvercurtain ver2', 'curtail_roll'],
  ['defaultvercurtain ver2', 'curtain_rool_normal_travel'],
]);

function lightSubType(device: Device, kind: string) {
  if (kind !== 'colorlight' || !getIsNewPatch()) return LightSubType[kind] ?? 'light_only';
  if (checkHasFun(device, 'temp')) return 'light_brightness_color';
  return checkHasFun(device, 'bright') ? 'light_brightness_color_only' : 'light_color';
}

function curtainSubType({ openId = '' }: Device, kind: string) {
  if (kind === 'anglehorcurtain' && getIsNewPatch()) return 'curtail_dream_travel_angle';
  return curtainSubTypes.get(kind) ?? curtainSubTypes.get(`${kind} ${openId}`) ?? '';
}

const subTypes = new Map<string, (device: Device, kind: string) => string>([
  [CategoryEnum.light, lightSubType],
  [CategoryEnum.curtain, curtainSubType],
  [CategoryEnum.air_con, () => 'hv_air_condition'],
  [CategoryEnum.floor_heat, () => 'floor_heat_temperature_only'],
  [CategoryEnum.fresh_air, (device) => (checkHasFun(device, 'mode') ? 'fan_controller_speed_mode' : 'fan_controller_speed')],
]);

export const getSubType = (device: Device, categoryId: string) => subTypes.get(categoryId)?.(device, device.pageType ?? '') ?? '';

const verticalCurtain = /^(curtail_roll|curtain_rool(_normal)?_travel|curtail_shutter(_travel(_angle)?)?)$/;

export function getDeviceIcon(type = '', subType = '') {
  if (type === 'curtain') return DeviceIconType[verticalCurtain.test(subType) ? 'curtain_ver2' : 'curtain_hor1'];
  return DeviceIconType[Object.hasOwn(DeviceIconType, type) ? type : 'light'];
}

/** The fields `min_<name>` and `max_<name>`, if the device has the function. */
const limits = (device: Device, funNo: FunKey, name: string, min: number, max: number) =>
  checkHasFun(device, funNo)
    ? { [`min_${name}`]: String(getDeviceFunMinVal(device, funNo, min)), [`max_${name}`]: String(getDeviceFunMaxVal(device, funNo, max)) }
    : undefined;

function lightExtras(device: Device) {
  const range = limits(device, 'temp', 'color_temp', 2700, 6500);
  return range && { ...range, color_temp_unit: 'K' };
}

function curtainExtras(device: Device) {
  const turnsInSteps = checkHasFun(device, 'angle') && checkHasFun(device, 'rotate_status');
  return (
    limits(device, 'angle_percent', 'angle', 0, 100) ??
    (turnsInSteps ? { min_angle: '0', max_angle: '3' } : limits(device, 'angle', 'angle', 0, 180))
  );
}

const levelNames: TextKey[] = ['close', 'level_1', 'level_2', 'level_3', 'level_4', 'level_5', 'level_6'];

function climateExtras(device: Device, t: (key: TextKey) => string) {
  function modesOf(funNo: FunKey, nameOf = (value: string) => getCurFunValName(device, funNo, value)) {
    const fun = getDeviceFunConfig(device, funNo);
    return fun && (fun.validVals ?? []).map((value) => ({ mode_name: nameOf(value), id: String(checkParseInt(value) + 1) }));
  }
  function levelName(value: string) {
    const key = levelNames[Number(value)];
    return key ? t(key) : '';
  }

  const range = limits(device, 'settemp', 'preset_temperature', 5, 35);
  const modes = modesOf('mode');
  const ownSpeeds = device.pageType === 'tmsfreshair' && (modesOf('in_wind_speed', levelName) ?? modesOf('in_wind_speed2'));
  const speeds = ownSpeeds || modesOf('windspeed');
  return {
    fan_speed_mode: '0',
    mode: '0',
    ...(range && { ...range, temperature_unit: '0' }),
    ...(modes && { modes }),
    ...(speeds && { fan_speed_modes: speeds }),
  };
}

const extras = new Map<string | undefined, (device: Device, t: (key: TextKey) => string) => object | undefined>([
  ['light', lightExtras],
  ['curtain', curtainExtras],
  ['air_condition', climateExtras],
  ['floor_heat', climateExtras],
  ['fan_controller', climateExtras],
]);

/** Adds the device's limits and modes to its entry, in place. Older firmware doesn't know these fields. */
export function setTypeExtra(entry: IntercomDevice, device: Device, t: (key: TextKey) => string) {
  if (getIsNewPatch()) Object.assign(entry, extras.get(entry.type)?.(device, t));
}
