import { categories } from '#/device/categories';
import { UnitType } from '#/service/main';
import { deviceChanged, removeDevice, setOnline } from '../changes';
import { categoryName } from '../cloud/categoryNames';
import type { Context } from '../cloud/context';
import { isFavourite } from '../cloud/favourites';
import { flag, text, type Handlers } from '../cloud/handler';
import { deviceRecord, mayEdit } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { deviceOf, listOf, managedHome, nameOf, roomOf } from '../cloud/things';
import { funNamed, membersOf } from '../device/behaviour';
import { Command, sendCommand } from '../device/commands';
import { describeProperties } from '../device/properties';
import { stateOf } from '../state';
import type { Device, Fun, Home } from '../world';
import { changeGroups } from '../device/wirelessGroups';
import { findIndoorUnit } from './combined';
import { wirelessConfig } from './gatewayDevices';
import { checkTempLimit } from './light';
import { bridgeConfigs } from './voice';

/** What a plain relay may be said to switch. */
const relayTypes: Record<string, [english: string, chinese: string]> = {
  301: ['Light', '灯'],
  302: ['Fan', '风扇'],
  303: ['Socket', '插座'],
};
const typesFor = ({ say }: Context, { pageType }: Device): Record<string, string> =>
  pageType === 'defaultlight' ? Object.fromEntries(Object.entries(relayTypes).map(([id, name]) => [id, say(...name)])) : {};

export const serialOf = ({ deviceId, serial }: Device) => serial ?? `VQ${deviceId.padStart(8, '0')}`;

function edit(context: Context, deviceId: unknown, change: Partial<Device>) {
  const home = managedHome(context);
  deviceChanged(context, home, Object.assign(deviceOf(home, deviceId), change));
}

/** How far a hidden device is hidden, from 1 to 3. Its record only says that it is. */
export const hidingOf = stateOf((_device: Device) => ({ level: 1 }));

function hide(context: Context, deviceId: unknown, status: string) {
  const level = Number(status) || Number(flag(status));
  edit(context, deviceId, { hideStatus: level > 0 });
  hidingOf(deviceOf(context.home, deviceId)).level = level || 1;
}

const functionOf = (device: Device, funNo: string) =>
  funNamed(device, funNo) ?? refuse('The device has no such function.', '设备没有该功能');

const standIns = (home: Home, old: Device) => home.devices.filter((each) => each !== old && each.pageType === old.pageType);

const namesIn = (val: string) => Object.fromEntries(Object.entries(membersOf(val)).map(([value, name]) => [value, String(name)]));

/** `valType`: 1 the lowest value, 2 the highest, 3 the step, 6 the offered values. */
function limited(fun: Fun, valType: string, val: string): Fun {
  if (valType === '6') return { ...fun, validVals: Object.keys(membersOf(val)).filter((value) => fun.funVals?.[value] !== undefined) };
  const figure = parseFloat(val);
  const next = { 1: { minVal: figure }, 2: { maxVal: figure }, 3: { step: figure, scale: Number.isInteger(figure) ? 0 : 1 } }[valType];
  const entry = { ...fun, ...next };
  // A light may be fixed to one colour temperature.
  const isEmpty = fun.funNo === 'temp' ? Number(entry.minVal) > Number(entry.maxVal) : Number(entry.minVal) >= Number(entry.maxVal);
  if (!next || Number.isNaN(figure) || isEmpty || Number(entry.step) <= 0) refuse('This limit is not possible.', '取值范围无效');
  return entry;
}

export const deviceSettings: Handlers<'device'> = {
  getDeviceConfig({ deviceId }, context) {
    const bridge = bridgeConfigs.get(deviceId);
    if (bridge) return bridge;
    const device = deviceOf(context.home, deviceId);
    const { pageType, parentId, properties, wirelessTag } = device;
    const may = mayEdit(context);
    const mapCategory = Object.fromEntries(categories.map(({ uuid }) => [uuid, categoryName(context, uuid)]));
    const mapType = typesFor(context, device);
    const hasKeys = may && pageType.startsWith('panel_');
    return {
      uuid: deviceId,
      name: device.name,
      roomId: device.roomId,
      roomName: deviceRecord(context.home, device).roomName,
      favStatus: isFavourite(context, UnitType.device, deviceId),
      hideStatus: device.hideStatus ? hidingOf(device).level : 0,
      forbidStatStatus: device.forbidStatStatus ? 1 : 0,
      forbidVoiceStatus: device.forbidVoice ? 1 : 0,
      sn: serialOf(device),
      ip: properties.ip,
      verName: '1.4.2',
      parentDeviceId: parentId,
      canBind: hasKeys || (may && ['common_switch', 'defaultfloorheat'].includes(pageType)),
      canOneKeyCurtainBind: hasKeys,
      canBindIncDec: hasKeys,
      canBindRotate: hasKeys && pageType.includes('knob'),
      canChangeCategory: may && pageType === 'defaultlight',
      canChangeType: may && Object.keys(mapType).length > 0,
      canDel: may,
      canFix: may && wirelessTag === 1,
      canRestart: may && wirelessTag === 1 && !parentId,
      categoryName: mapCategory[device.categoryId ?? ''] ?? '',
      typeName: mapType[device.appDeviceTypeId ?? ''] ?? '',
      mapCategory,
      mapType,
      voiceAliasList: device.aliases ?? [],
      ...wirelessConfig(context, device),
    };
  },

  getDeviceProperties: ({ deviceId }, { home }) => deviceOf(home, deviceId).properties,

  getDevicePropertiesWithConfig: ({ deviceId }, { home, say }) => ({ props: describeProperties(deviceOf(home, deviceId), say) }),

  updateDeviceProperty({ deviceId, key, val }, context) {
    const device = deviceOf(managedHome(context), deviceId);
    if (key === device.commands?.refusedKey) refuse('The device does not take this property.', '设备不支持该属性');
    device.properties = { ...device.properties, [key]: val };
  },

  configProperty({ deviceId, body }, context) {
    const device = deviceOf(managedHome(context), deviceId);
    const sent = Object.fromEntries(Object.entries(body ?? {}).map(([key, value]) => [key, text(value)]));
    return sendCommand(context, device, Object.keys(sent), () => {
      const { g_add, g_del, ...properties } = sent;
      device.properties = { ...device.properties, ...properties };
      changeGroups(context.home, device, { g_add, g_del });
      if (properties.hvac_search_child) findIndoorUnit(context, context.home, device);
    });
  },

  getAsyncCmdLogResult: ({ id }, { activity }) => activity.commands.get(id) ?? Command.failed,

  getFunValLimitEnumConfigSelectMap: ({ deviceId, funNo }, { home }) => functionOf(deviceOf(home, deviceId), funNo).funVals ?? {},

  setFunValConfig({ deviceId, funNo, val, valType }, context) {
    const device = deviceOf(context.home, deviceId);
    if (funNo === 'temp' && device.pageType === 'templight') checkTempLimit(device, Number(val));
    const entry = limited(functionOf(device, funNo), valType, val);
    const offered = valType === '6' ? { ...device.offered, [funNo]: namesIn(val) } : device.offered;
    edit(context, deviceId, { offered, funs: device.funs.map((fun) => (fun.funNo === funNo ? entry : fun)) });
  },

  modifyDeviceName: ({ deviceId, name }, context) => edit(context, deviceId, { name: nameOf(name) }),
  modifyDeviceStructId: ({ deviceId, structId }, context) =>
    edit(context, deviceId, { roomId: structId && roomOf(context.home, structId).structId }),
  changeIconIndex: ({ deviceId, iconIndex }, context) => edit(context, deviceId, { iconIndex }),
  setDeviceHideStatus: ({ deviceId, hideStatus }, context) => hide(context, deviceId, hideStatus),
  setDeviceForbidStatStatus: ({ deviceId, status }, context) => edit(context, deviceId, { forbidStatStatus: flag(status) }),
  setDeviceForbidVoiceStatus: ({ deviceId, forbidVoiceStatus }, context) =>
    edit(context, deviceId, { forbidVoice: flag(forbidVoiceStatus) }),
  setDeviceVoiceAlias: ({ deviceId, body }, context) => edit(context, deviceId, { aliases: listOf(body).map(nameOf) }),

  setDeviceHideStatusBatch({ hideStatus, body }, context) {
    for (const { deviceId } of listOf(body).map((id) => deviceOf(context.home, id))) hide(context, deviceId, hideStatus);
  },

  changeDeviceCategory({ deviceId, deviceCategoryId }, context) {
    if (!categories.some(({ uuid }) => uuid === deviceCategoryId)) refuse('This category does not exist.', '分类不存在');
    edit(context, deviceId, { categoryId: deviceCategoryId });
  },

  changeDeviceType({ deviceId, appDeviceTypeId }, context) {
    const home = managedHome(context);
    const device = deviceOf(home, deviceId);
    if (!typesFor(context, device)[appDeviceTypeId]) refuse('The device cannot be of this type.', '不支持该设备类型');
    return sendCommand(context, device, [], () => deviceChanged(context, home, Object.assign(device, { appDeviceTypeId })));
  },

  delDeviceByHomeDeviceId: ({ deviceId }, context) => removeDevice(context, managedHome(context), deviceOf(context.home, deviceId)),

  fixDevice: ({ deviceId }, context) => setOnline(context, managedHome(context), deviceOf(context.home, deviceId), true),

  getCanReplaceDeviceList: ({ deviceId }, { home }) => ({
    list: standIns(home, deviceOf(home, deviceId)).map((each) => deviceRecord(home, each)),
  }),

  /** The new hardware goes on under the old device's id, so that its name, room, timers and scenes stay. */
  replaceDevice({ oldDeviceId, newDeviceId }, context) {
    const home = managedHome(context);
    const old = deviceOf(home, oldDeviceId);
    const fresh = deviceOf(home, newDeviceId);
    if (!standIns(home, old).includes(fresh)) refuse('Only a device of the same kind can take its place.', '只能更换为同类型设备');
    const { funs, values, properties, online } = fresh;
    removeDevice(context, home, fresh);
    edit(context, oldDeviceId, { funs, values, properties, online, inner: {} });
  },
};
