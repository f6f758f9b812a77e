// Devices that the service builds from others. Each keeps its form as it was saved.
import type { PageType } from '#/device/kinds';
import { funEntries, type ByFun } from '#/service/funKey';
import { addDevice, deviceChanged } from '../changes';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { deviceRecord, mayEdit } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, nameOf, roomOf } from '../cloud/things';
import { funNamed } from '../device/behaviour';
import { makeDevices } from '../device/make';
import { stateOf } from '../state';
import { deviceIn, type Device, type Home } from '../world';

type Named = { deviceId?: string; deviceName?: string; structId?: string };
type IntercomPart = 'cameras' | 'locks' | 'bells';

type Words = [english: string, chinese: string];

const airConFuns: ByFun<Words> = {
  switch: ['On and off', '开关'],
  settemp: ['Target temperature', '设定温度'],
  curtemp: ['Room temperature', '室内温度'],
};

const kinds: Record<string, { name: Words; pageType: PageType; typeTag?: number; funs?: ByFun<Words> }> = {
  security_system: { name: ['Security system', '安防系统'], pageType: 'defaultsecurity' },
  virtual_sensor: { name: ['Presence sensor', '虚拟人体传感器'], pageType: 'movesensor' },
  intercom_group: { name: ['Visual intercom', '组合可视对讲'], pageType: 'ysdooraccessg' },
  virtual_occupancy: { name: ['Occupancy group', '占用组'], pageType: 'movesensor', typeTag: 1 },
  virtual_air_con: { name: ['Air conditioner', '虚拟空调'], pageType: 'defaultaircon', funs: airConFuns },
};

const formOf = stateOf((_device: Device) => ({ form: {} as Named & Partial<Record<IntercomPart, { uuid: string }[]>> }));

const storedForm = (home: Home, deviceId: string) => {
  const device = deviceIn(home, deviceId);
  if (!device) return undefined;
  const { roomId: structId, roomName: structName } = deviceRecord(home, device);
  return { ...formOf(device).form, deviceId, deviceName: device.name, structId, structName };
};

/** Makes the device, or changes the one that the form names. */
function keep(context: Context, typeId: string, form: Named) {
  const home = managedHome(context);
  const kind = kinds[typeId] ?? refuse('This kind of device does not exist.', '设备类型不存在');
  const traits = { name: nameOf(form.deviceName), roomId: roomOf(home, form.structId).structId };
  const known = form.deviceId ? deviceOf(home, form.deviceId) : undefined;
  const device = known ?? makeDevices(context.world, kind.pageType, traits.name, { ...traits, appDeviceTypeId: typeId })[0];
  formOf(device).form = structuredClone(form);
  if (known) deviceChanged(context, home, Object.assign(device, traits));
  else addDevice(context, home, device);
}

const candidate = (home: Home, device: Device) => {
  const { uuid, desc, roomId, categoryId, iconIndex } = deviceRecord(home, device);
  return { uuid, name: device.name, desc, roomId, categoryId, iconIndex: String(iconIndex ?? '') };
};

const candidates = (home: Home, suits: (device: Device) => boolean) => home.devices.filter(suits).map((device) => candidate(home, device));

const isSensor = ({ categoryId }: Device) => categoryId === '3';
const modes: Record<string, Words> = { 1: ['Away', '离家'], 2: ['Home', '在家'] };

export const virtualDevices: Handlers<'virtualDevice'> & Handlers<'virtualSensor'> & Handlers<'security'> & Handlers<'ys'> = {
  getVirtualDeviceTypeList: (_, context) => ({
    list: Object.entries(kinds).map(([typeId, { name, typeTag }]) => ({
      typeId,
      typeName: context.say(...name),
      typeTag,
      canAdd: mayEdit(context),
    })),
  }),
  getVirtualDeviceList: ({ typeId }, { home }) =>
    home.devices.filter(({ appDeviceTypeId }) => appDeviceTypeId === typeId).map((device) => deviceRecord(home, device)),

  getVirtualGroupDeviceForm: ({ typeId, deviceId }, { home }) => storedForm(home, deviceId) ?? { typeId, childDevices: [] },
  addOrUpdateVirtualGroupDevice: ({ body }, context) => keep(context, String(Reflect.get(Object(body), 'typeId')), body),
  getVirtualGroupDeviceSelectList: (_, { home }) => ({ list: candidates(home, isSensor) }),

  getVirtualFunMapDeviceForm: ({ typeId, deviceId }, { home, say }) =>
    storedForm(home, deviceId) ?? {
      typeId,
      funs: funEntries(kinds[typeId]?.funs ?? {}).map(([fun, name], index) => ({ fun, funName: say(...name), optionalTag: index > 1 })),
    },
  addOrUpdateVirtualFunMapDevice: ({ body }, context) => keep(context, String(Reflect.get(Object(body), 'typeId')), body),
  getVirtualFunMapDeviceSelectList: ({ fun }, { home }) => ({ list: candidates(home, (device) => !!funNamed(device, fun)) }),
  getVirtualFunMapByFun: ({ deviceId }, { home }) =>
    Object.fromEntries(deviceOf(home, deviceId).funs.map(({ funNo, funNoName }) => [funNo, funNoName ?? funNo])),

  getSecurityForm: ({ deviceId }, { home, say }) => ({
    modeList: Object.entries(modes).map(([mode, name]) => ({ mode, modeName: say(...name), deviceList: [] })),
    ...storedForm(home, deviceId),
  }),
  saveSecurity: ({ body }, context) => keep(context, 'security_system', body),
  getSecuritySelectDeviceList: (_, { home }) => ({ list: candidates(home, isSensor) }),

  getVirtualSensorForm: ({ deviceId }, { home }) => ({ ...storedForm(home, deviceId) }),
  saveVirtualSensor: ({ body }, context) => keep(context, 'virtual_sensor', body),
  getVirtualSensorSelectDeviceList: (_, { home }) => ({ list: candidates(home, isSensor) }),

  getDoorAccessSelectListDTO({ deviceId }, { home }) {
    const stored = storedForm(home, deviceId);
    const list = (part: IntercomPart, suits: (device: Device) => boolean) =>
      candidates(home, suits).map((each) => ({ ...each, selected: !!stored?.[part]?.some(({ uuid }) => uuid === each.uuid) }));
    return {
      deviceId,
      deviceName: stored?.deviceName,
      strcutId: stored?.structId,
      structName: stored?.structName,
      cameras: list('cameras', ({ categoryId }) => categoryId === '4'),
      locks: list('locks', ({ categoryId }) => categoryId === '2'),
      bells: list('bells', ({ pageType }) => pageType === 'ysdooraccess'),
    };
  },
  bindDoorAccessDevices: (form, context) => keep(context, 'intercom_group', form as Named),
};
