// Devices that are made of the endpoints of another, and the search for those that it carries.
import { addDevice } from '../changes';
import { flag, type Handlers } from '../cloud/handler';
import { deviceRecord } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { deviceOf, managedHome, nameOf, roomOf } from '../cloud/things';
import { Command } from '../device/commands';
import { makeDevices } from '../device/make';
import { Instance } from '../device/wirelessGroups';
import { stateOf } from '../state';
import type { Simulation } from '../simulation';
import { newId, type Device, type Home } from '../world';

const SEARCH_MS = 6000;
const CREATION_MS = 3000;

const direction = { keyName: 'Direction', value: '0', valueName: 'Forward', canModify: true, mapSelect: { 0: 'Forward', 1: 'Reverse' } };
const types = [
  { name: 'Light', endpointId: '1', appDeviceTypeId: 'defaultlight', props: [{ keyName: 'Channel', valueName: '1', canModify: false }] },
  { name: 'Curtain', endpointId: '2', appDeviceTypeId: 'defaulthorcurtain', props: [direction] },
] as const;

const searchOf = stateOf((_parent: Device) => ({ id: undefined as string | undefined }));

/** What a climate gateway finds when it is told to look. */
export function findIndoorUnit(simulation: Simulation, home: Home, { deviceId, roomId }: Device) {
  const within = { parentId: deviceId, roomId, instanceType: Instance.part, wirelessTag: 1, lastTag: 1 };
  simulation.after(CREATION_MS, () =>
    addDevice(simulation, home, makeDevices(simulation.world, 'defaultaircon', 'Indoor unit', within)[0]),
  );
}

export const combined: Handlers<'wireless'> = {
  getWirelessCombineDeviceAddForm({ parentDeviceId }, { home }) {
    deviceOf(home, parentDeviceId);
    return {
      name: '',
      structId: '',
      structName: '',
      parentDeviceId,
      appDeviceTypes: types.map((type) => ({ ...type, props: [...type.props] })),
    };
  },

  addWirelessCombineDevice({ body }, context) {
    const home = managedHome(context);
    const { deviceId, wirelessNetId } = deviceOf(home, Reflect.get(Object(body), 'parentDeviceId'));
    const type =
      types.find(({ appDeviceTypeId }) => appDeviceTypeId === body.appDeviceTypeId) ?? refuse('Please select a type.', '请选择类型');
    const [made] = makeDevices(context.world, type.appDeviceTypeId, nameOf(body.name), {
      parentId: deviceId,
      roomId: body.structId && roomOf(home, body.structId).structId,
      instanceType: Instance.combined,
      wirelessTag: 1,
      lastTag: 1,
      wirelessNetId,
    });
    context.after(CREATION_MS, () => addDevice(context, home, made));
  },

  getWirelessCombineChildDevices({ deviceId }, { home }) {
    deviceOf(home, deviceId);
    return { childDevices: [{ keyName: 'Open' }, { keyName: 'Close' }] };
  },

  getWirelessCombineChildSelectDevices: ({ deviceId }, { home }) =>
    home.devices
      .filter(({ parentId, ...each }) => parentId === undefined && each.deviceId !== deviceId && each.categoryId === '10')
      .map((each) => {
        const { uuid, desc, roomId, categoryId } = deviceRecord(home, each);
        return { uuid, name: each.name, desc, roomId, categoryId };
      }),

  /** A bed's gateway finds the bed. */
  searchChildDevice({ parentDeviceId, searchStatus }, context) {
    const home = managedHome(context);
    const parent = deviceOf(home, parentDeviceId);
    const running = searchOf(parent);
    running.id = flag(searchStatus) ? newId(context.world) : undefined;
    const { id } = running;
    if (!id) return undefined;
    context.activity.commands.set(id, Command.waiting);
    context.after(SEARCH_MS, () => {
      if (running.id !== id) return;
      const within = { parentId: parentDeviceId, roomId: parent.roomId, instanceType: Instance.part, wirelessTag: 1, lastTag: 1 };
      addDevice(context, home, makeDevices(context.world, 'sim_bed', 'Smart bed', within)[0]);
      context.activity.commands.set(id, Command.done);
    });
    return { id };
  },
};
