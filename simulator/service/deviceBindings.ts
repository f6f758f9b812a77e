import { CategoryEnum } from '#/device/categories';
import type { Handlers } from '../cloud/handler';
import { deviceRecord } from '../cloud/records';
import { deviceOf, managedHome } from '../cloud/things';

type Key = { bindType: string; bindKey: string };

/** What a binding of a type takes: a sensor for a climate device, curtains for one key, else lights. */
const categoryFor = (bindType: string) => ({ 10: CategoryEnum.sensor, 11: CategoryEnum.curtain })[bindType] ?? CategoryEnum.light;

const keyOf = ({ bindType, bindKey }: Key) => `${Number(bindType)} ${bindKey}`;

export const deviceBindings: Handlers<'device'> = {
  getBindDeviceList(fields, { home }) {
    const device = deviceOf(home, fields.deviceId);
    const bound = device.bindings?.[keyOf(fields)] ?? [];
    const candidates = home.devices.filter((each) => each !== device && each.categoryId === categoryFor(fields.bindType));
    return { list: candidates.map((each) => ({ ...deviceRecord(home, each), selected: bound.includes(each.deviceId) })) };
  },

  getBindedDeviceList(fields, { home }) {
    const bound = deviceOf(home, fields.deviceId).bindings?.[keyOf(fields)] ?? [];
    return { list: home.devices.filter(({ deviceId }) => bound.includes(deviceId)).map((each) => deviceRecord(home, each)) };
  },

  saveBindDevices(fields, context) {
    const home = managedHome(context);
    const device = deviceOf(home, fields.deviceId);
    device.bindings = { ...device.bindings, [keyOf(fields)]: fields.ids.map((id) => deviceOf(home, id).deviceId) };
  },
};
