// Linking outside clouds and registering their devices. One handler serves every path prefix.
import { removeDevice } from '../changes';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { managedHome } from '../cloud/things';
import { accountAt, allAccounts, inHome, innerIdOf, link, listed, placeOf, register } from '../outside/clouds/accounts';
import { HUB_KIND, type OutsideDevice } from '../outside/clouds/catalogue';
import { signInUrl, vehicleCodesOf } from '../outside/clouds/signIn';
import { newId, type Home } from '../world';

const unknownDevice = () => refuse('This device does not exist.', '设备不存在');

function outsideDevice(home: Home, prefix: string, uuid: string) {
  const { linked, devices } = accountAt(home, prefix);
  if (!linked) refuse('Please authorize this platform first.', '请先授权');
  return devices.find((device) => device.uuid === uuid) ?? unknownDevice();
}

function addList(context: Context, prefix: string) {
  const { linked } = accountAt(context.home, prefix);
  return { needAuth: !linked, canAuth: true, canDel: linked, authUrl: signInUrl(context, prefix), lst: listed(context.home, prefix) };
}

function unlink(context: Context, prefix: string) {
  accountAt(managedHome(context), prefix).linked = false;
}

/** A hub's children go with it. */
function unregister(context: Context, home: Home, devices: OutsideDevice[], device: OutsideDevice) {
  const own = inHome(home, device);
  if (own) removeDevice(context, home, own);
  for (const child of devices.filter(({ parent }) => parent === device.uuid)) unregister(context, home, devices, child);
}

type Families = Handlers<'cloud'> &
  Handlers<'cloudAuth'> &
  Handlers<'device'> &
  Handlers<'tesla'> &
  Handlers<'thinkhome'> &
  Handlers<'yhj'> &
  Handlers<'ys'>;

export const clouds: Families = {
  getCloudAuthListDTO: (_, { say }) => {
    const offer = (type: string, urlPrefix: string, authName: string) => ({
      type,
      urlPrefix,
      authName,
      title: say(`Add ${authName}`, `添加${authName}`),
    });
    return {
      showSonos: true,
      showOrvibo: true,
      showYs: true,
      showAqara: true,
      showTuYa: true,
      showAkuvox: true,
      showYhj: true,
      showTesla: true,
      authList: [offer('thinkhome', 'thinkhome', 'ThinkHome'), offer('kavra', 'kavra', 'Kavra'), offer('common', 'lumen', 'Lumen')],
    };
  },

  getCloudDeviceAddListDTO: ({ urlPrefix }, context) => addList(context, urlPrefix),
  getAuthRedirectUri: ({ urlPrefix }, context) => addList(context, urlPrefix).authUrl,
  delCloudAuth: ({ urlPrefix }, context) => unlink(context, urlPrefix),
  getChildDevices: ({ urlPrefix, uuid }, { home }) => ({ children: listed(home, urlPrefix, outsideDevice(home, urlPrefix, uuid).uuid) }),

  getRegCloudDeviceForm({ urlPrefix, uuid }, { home }) {
    const device = outsideDevice(home, urlPrefix, uuid);
    const own = inHome(home, device);
    const { types = {}, typeId = '' } = device;
    return {
      uuid,
      deviceId: innerIdOf(home, device),
      name: own?.name ?? device.name,
      structId: own?.roomId,
      structName: placeOf(home, own?.roomId),
      changeAppDeviceTypeMap: Object.fromEntries(Object.entries(types).map(([id, { name }]) => [id, name])),
      appDeviceTypeId: typeId,
      appDeviceTypeName: types[typeId]?.name,
      needAuthCode4Add: !!device.code,
      canNetML: true,
      canDel: !!own,
    };
  },

  regCloudDevice({ urlPrefix, uuid, name, structId, appDeviceTypeId, parentInnerDeviceId, authCode }, context) {
    const home = managedHome(context);
    const device = outsideDevice(home, urlPrefix, uuid);
    // A ThinkHome gateway is never registered itself.
    const hub = device.parent && urlPrefix !== 'thinkhome' && !inHome(home, device) && outsideDevice(home, urlPrefix, device.parent);
    if (hub && innerIdOf(home, hub) !== parentInnerDeviceId) refuse('Please add its hub first.', '请先添加主设备');
    if (device.code && authCode !== device.code) refuse('The authorization code is wrong.', '授权码错误');
    if (device.types) {
      const { kind } = device.types[appDeviceTypeId] ?? refuse('Please choose a type.', '请选择类型');
      Object.assign(device, { kind, typeId: appDeviceTypeId });
    }
    register(context, home, device, name, structId);
  },

  delCloudDeviceByInnerDeviceId({ innerDeviceId }, context) {
    const home = managedHome(context);
    for (const { devices } of allAccounts(home)) {
      const device = devices.find((each) => innerIdOf(home, each) === innerDeviceId);
      if (device) return unregister(context, home, devices, device);
    }
    unknownDevice();
  },

  initTeslaToken({ code }, context) {
    const home = managedHome(context);
    if (!vehicleCodesOf(context.world).delete(code)) refuse('This sign-in has expired.', '授权已过期');
    link(context, home, 'tesla');
  },

  getYsAddListDTO: (_, context) => ({ ...addList(context, 'ys'), showSelfEntry: true }),

  getDevices(_, context) {
    const { needAuth, authUrl, lst } = addList(context, 'yhj');
    return {
      needAuth,
      authUrl,
      lst: lst.map(({ uuid, name, online, structName }) => ({ uuid, name, online, homeStructName: structName })),
    };
  },
  cancelAuth: (_, context) => unlink(context, 'yhj'),

  getThinkHomeDevices({ parentId }, context) {
    // This cloud has no sign-in.
    link(context, context.home, 'thinkhome');
    const devices = listed(context.home, 'thinkhome', parentId === '-1' ? undefined : parentId);
    return { devices: devices.map(({ uuid, ...device }) => ({ ...device, deviceId: uuid })) };
  },

  addDeviceByMac({ mac }, context) {
    const { devices } = accountAt(managedHome(context), 'thinkhome');
    const uuid = mac.replace(/[:-]/g, '').toUpperCase();
    if (!/^[\dA-F]{12}$/.test(uuid)) refuse('No gateway has this MAC address.', '未找到该MAC地址的网关');
    if (devices.some((device) => device.uuid === uuid)) refuse('This gateway has already been added.', '网关已添加');
    devices.push({ uuid, name: `Gateway ${uuid.slice(-4)}`, kind: HUB_KIND, online: 1, isHub: true });
  },

  /** Somebody presses the new panel's key at once. */
  ready4BindPanel({ gateDeviceId }, context) {
    const { devices } = accountAt(managedHome(context), 'thinkhome');
    if (!devices.some(({ uuid, isHub }) => isHub && uuid === gateDeviceId)) refuse('Please open a gateway first.', '请先选择网关');
    devices.push({ uuid: newId(context.world), name: 'Wall panel', kind: 'defaultlight', online: 1, parent: gateDeviceId });
  },
};
