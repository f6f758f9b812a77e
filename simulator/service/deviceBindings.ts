import { CategoryEnum } from '#/service/kinds';
import type { Handlers } from '../cloud/handler';
import { deviceRecord } from '../cloud/records';
import { deviceOf, managedHome, withHidden } from '../cloud/things';
import type { Home } from '../world';

type Key = { bindType: string; bindKey: string };

/** What a binding of a type takes: indoor units or a sensor for a climate device, curtains for one key, else lights. */
const categoryFor = (bindType: string) =>
  ({ 5: CategoryEnum.air_con, 10: CategoryEnum.sensor, 11: CategoryEnum.curtain })[bindType] ?? CategoryEnum.light;

const keyOf = ({ bindType, bindKey }: Key) => `${Number(bindType)} ${bindKey}`;

export function boundTo(home: Home, deviceId: string, key: Key) {
  const bound = deviceOf(home, deviceId).bindings?.[keyOf(key)] ?? [];
  return home.devices.filter((each) => bound.includes(each.deviceId)).map((each) => deviceRecord(home, each));
}

const INCREASE_DECREASE = 3;
const TEMPERATURE_SENSOR = 10;

export const deviceBindings: Handlers<'device'> = {
  getBindDeviceList(fields, { home }) {
    const device = deviceOf(home, fields.deviceId);
    const bound = device.bindings?.[keyOf(fields)] ?? [];
    const candidates = home.devices.filter((each) => each !== device && each.categoryId === categoryFor(fields.bindType));
    return { list: candidates.map((each) => ({ ...deviceRecord(home, each), selected: bound.includes(each.deviceId) })) };
  },

  getBindedDeviceList: (fields, { home }) => ({ list: boundTo(home, fields.deviceId, fields) }),

  getIncDecBindMapList: ({ deviceId }, { home, say }) => ({
    list: Object.entries({ inc: say(' up', '增加'), dec: say(' down', '减少') }).map(([bindKey, bindKeyName]) => ({
      funNo: 'bright',
      funNoName: say('Brightness', '亮度'),
      bindKey,
      bindKeyName,
      bindType: INCREASE_DECREASE,
      bindedList: boundTo(home, deviceId, { bindType: String(INCREASE_DECREASE), bindKey }),
    })),
  }),

  saveBindDevices(fields, context) {
    const home = managedHome(context);
    const device = deviceOf(home, fields.deviceId);
    const key = keyOf(fields);
    const sent = fields.ids.map((id) => deviceOf(home, id).deviceId);
    const bound = withHidden(home, sent, device.bindings?.[key]);
    const isSingle = Number(fields.bindType) === TEMPERATURE_SENSOR;
    device.bindings = { ...device.bindings, [key]: isSingle ? bound.slice(0, 1) : bound };
  },
};
