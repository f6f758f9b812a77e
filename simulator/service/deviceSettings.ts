import { categories } from '#/device/categories';
import type { FunEntry } from '#/service/records';
import { deviceChanged, removeDevice, setOnline } from '../changes';
import { categoryName } from '../cloud/categoryNames';
import type { Context } from '../cloud/context';
import { flag, text, type Handlers } from '../cloud/handler';
import { deviceRecord, mayEdit } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { deviceOf, listOf, managedHome, nameOf, roomOf } from '../cloud/things';
import { funOf, membersOf } from '../device/behaviour';
import { newId, type Device, type Home } from '../world';

const Command = { waiting: 0, done: 1, failed: 2 };

/** What a plain relay may be said to switch. */
const relayTypes: Record<string, [english: string, chinese: string]> = {
  301: ['Light', '灯'],
  302: ['Fan', '风扇'],
  303: ['Socket', '插座'],
};
const typesFor = ({ say }: Context, { pageType }: Device): Record<string, string> =>
  pageType === 'defaultlight' ? Object.fromEntries(Object.entries(relayTypes).map(([id, name]) => [id, say(...name)])) : {};

function edit(context: Context, deviceId: unknown, change: Partial<Device>) {
  const home = managedHome(context);
  deviceChanged(context, home, Object.assign(deviceOf(home, deviceId), change));
}

const functionOf = (device: Device, funNo: string) => funOf(device, funNo) ?? refuse('The device has no such function.', '设备没有该功能');

const standIns = (home: Home, old: Device) => home.devices.filter((each) => each !== old && each.pageType === old.pageType);

/** `valType`: 1 the lowest value, 2 the highest, 3 the step, 6 the offered values. */
function limited(fun: FunEntry, valType: string, val: string): FunEntry {
  if (valType === '6') return { ...fun, validVals: Object.keys(membersOf(val)).filter((value) => fun.funVals?.[value] !== undefined) };
  const figure = parseFloat(val);
  const next = { 1: { minVal: figure }, 2: { maxVal: figure }, 3: { step: figure, scale: Number.isInteger(figure) ? 0 : 1 } }[valType];
  const entry = { ...fun, ...next };
  if (!next || Number.isNaN(figure) || Number(entry.minVal) >= Number(entry.maxVal) || Number(entry.step) <= 0)
    refuse('This limit is not possible.', '取值范围无效');
  return entry;
}

export const deviceSettings: Handlers<'device'> = {
  getDeviceConfig({ deviceId }, context) {
    const device = deviceOf(context.home, deviceId);
    const { pageType, parentId, properties, wirelessTag } = device;
    const may = mayEdit(context);
    const mapCategory = Object.fromEntries(categories.map(({ uuid }) => [uuid, categoryName(context, uuid)]));
    const mapType = typesFor(context, device);
    return {
      uuid: deviceId,
      sn: `VQ${deviceId.padStart(8, '0')}`,
      ip: properties.ip,
      verName: '1.4.2',
      parentDeviceId: parentId,
      canBind: may && pageType.startsWith('panel_'),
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
    };
  },

  getDeviceProperties: ({ deviceId }, { home }) => deviceOf(home, deviceId).properties,

  getDevicePropertiesWithConfig: ({ deviceId }, { home }) => ({
    props: Object.entries(deviceOf(home, deviceId).properties).map(([key, value]) => ({ key, value })),
  }),

  updateDeviceProperty({ deviceId, key, val }, context) {
    const device = deviceOf(managedHome(context), deviceId);
    device.properties = { ...device.properties, [key]: val };
  },

  /** The device takes the properties a moment later, if it is there. */
  configProperty({ deviceId, body }, context) {
    const { world, after, activity } = context;
    const device = deviceOf(managedHome(context), deviceId);
    const sent = Object.fromEntries(Object.entries(body ?? {}).map(([key, value]) => [key, text(value)]));
    const id = newId(world);
    activity.commands.set(id, Command.waiting);
    after(activity.echo.delayMs, () => {
      if (device.online) device.properties = { ...device.properties, ...sent };
      activity.commands.set(id, device.online ? Command.done : Command.failed);
    });
    return { id };
  },

  getAsyncCmdLogResult: ({ id }, { activity }) => activity.commands.get(id) ?? Command.failed,

  getFunValLimitEnumConfigSelectMap: ({ deviceId, funNo }, { home }) => functionOf(deviceOf(home, deviceId), funNo).funVals ?? {},

  setFunValConfig({ deviceId, funNo, val, valType }, context) {
    const device = deviceOf(context.home, deviceId);
    const entry = limited(functionOf(device, funNo), valType, val);
    edit(context, deviceId, { funs: device.funs.map((fun) => (fun.funNo === funNo ? entry : fun)) });
  },

  modifyDeviceName: ({ deviceId, name }, context) => edit(context, deviceId, { name: nameOf(name) }),
  modifyDeviceStructId: ({ deviceId, structId }, context) => edit(context, deviceId, { roomId: roomOf(context.home, structId).structId }),
  changeIconIndex: ({ deviceId, iconIndex }, context) => edit(context, deviceId, { iconIndex }),
  setDeviceHideStatus: ({ deviceId, hideStatus }, context) => edit(context, deviceId, { hideStatus: flag(hideStatus) }),
  setDeviceForbidStatStatus: ({ deviceId, status }, context) => edit(context, deviceId, { forbidStatStatus: flag(status) }),
  setDeviceForbidVoiceStatus: ({ deviceId, forbidVoiceStatus }, context) =>
    edit(context, deviceId, { forbidVoice: flag(forbidVoiceStatus) }),
  setDeviceVoiceAlias: ({ deviceId, body }, context) => edit(context, deviceId, { aliases: listOf(body).map(nameOf) }),

  setDeviceHideStatusBatch({ hideStatus, body }, context) {
    for (const { deviceId } of listOf(body).map((id) => deviceOf(context.home, id)))
      edit(context, deviceId, { hideStatus: flag(hideStatus) });
  },

  changeDeviceCategory({ deviceId, deviceCategoryId }, context) {
    if (!categories.some(({ uuid }) => uuid === deviceCategoryId)) refuse('This category does not exist.', '分类不存在');
    edit(context, deviceId, { categoryId: deviceCategoryId });
  },

  changeDeviceType({ deviceId, appDeviceTypeId }, context) {
    if (!typesFor(context, deviceOf(context.home, deviceId))[appDeviceTypeId])
      refuse('The device cannot be of this type.', '不支持该设备类型');
    edit(context, deviceId, { appDeviceTypeId });
  },

  delDeviceByHomeDeviceId: ({ deviceId }, context) => removeDevice(context, managedHome(context), deviceOf(context.home, deviceId)),

  fixDevice: ({ deviceId }, context) => setOnline(context, managedHome(context), deviceOf(context.home, deviceId), true),

  getCanReplaceDeviceList: ({ deviceId }, { home }) => ({
    list: standIns(home, deviceOf(home, deviceId)).map((each) => deviceRecord(home, each)),
  }),

  /** The new hardware goes on under the old device's id, so that its name, room, timers and scenes stay. */
  replaceDevice({ oldDeviceId, newDeviceId }, context) {
    const home = managedHome(context);
    const [old, fresh] = [deviceOf(home, oldDeviceId), deviceOf(home, newDeviceId)];
    if (!standIns(home, old).includes(fresh)) refuse('Only a device of the same kind can take its place.', '只能更换为同类型设备');
    const { funs, values, properties, online } = fresh;
    removeDevice(context, home, fresh);
    edit(context, oldDeviceId, { funs, values, properties, online, inner: {} });
  },
};
