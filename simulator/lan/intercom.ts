// The intercom host: a wall panel that keeps its own lists of devices, scenes and rooms, and what each key runs.
import { createHash, randomUUID } from 'node:crypto';
import { fieldsIn } from '../fields';
import { stateOf } from '../state';
import { now, type Device, type World } from '../world';
import type { LanDevice } from '.';

type Row = Record<string, unknown>;

const SESSION_MS = 30 * 60_000;

export const intercomOf = stateOf(({ properties }: Device) => ({
  /** When each session ends. */
  sessions: new Map<unknown, number>(),
  firmware: properties.firmware ?? '61.105.20.60',
  functionList: Array.from({ length: 4 }, (_, selectedIndex): Row => ({ selectedIndex, id: '', name: '', type: '' })),
  deviceList: [] as Row[],
  sceneList: [] as Row[],
  roomList: [{ id: '1', name: 'Living room', isDefault: 1 }] as Row[],
}));

/** By target: the list's name, and the field that identifies a row. */
const lists = new Map<unknown, ['deviceList' | 'sceneList' | 'roomList', string]>([
  ['phoneDeviceList', ['deviceList', 'deviceId']],
  ['phoneScenesList', ['sceneList', 'id']],
  ['phoneCrestonRooms', ['roomList', 'id']],
]);

const done = (data: object = {}) => ({ retcode: 0, data });
const refused = (message: string, retcode = -1) => ({ retcode, message });
const rowsIn = (value: unknown) => (Array.isArray(value) ? value.map(fieldsIn) : []);

function logIn(device: Device, { userName, password }: Row, world: World) {
  const { login_name, login_pwd = '' } = device.properties;
  const digest = createHash('md5').update(login_pwd).digest('hex');
  if (userName !== login_name || String(password).toLowerCase() !== digest) return refused('Wrong user name or password');
  const token = randomUUID();
  intercomOf(device).sessions.set(token, now(world) + SESSION_MS);
  return done({ token });
}

const inSession = (device: Device, session: unknown, world: World, answer: () => object) =>
  (intercomOf(device).sessions.get(session) ?? 0) > now(world) ? answer() : refused('The session has ended', -100);

function write(device: Device, { target, action }: Row, data: Row) {
  const state = intercomOf(device);
  const list = lists.get(target);
  if (target === 'phoneKeySettings') state.functionList = rowsIn(data.keyData);
  else if (!list) return refused('Unknown target');
  else {
    const [name, id] = list;
    const rows = new Map(name === 'roomList' ? [] : state[name].map((row) => [String(row[id]), row]));
    if (action === 'del') for (const key of Array.isArray(data[name]) ? data[name] : []) rows.delete(String(key));
    else for (const row of rowsIn(data[name])) rows.set(String(row[id]), { uuid: randomUUID(), ...row });
    state[name] = [...rows.values()];
  }
  return done();
}

const read =
  (pick: (state: ReturnType<typeof intercomOf>) => object): LanDevice['paths'][string] =>
  (device, { query }, { simulation }) =>
    inSession(device, query.session, simulation.world, () => done(pick(intercomOf(device))));

export const intercom: LanDevice = {
  port: 8080,
  paths: {
    '/api'(device, { body }, { simulation: { world } }) {
      const request = fieldsIn(JSON.parse(body || '{}'));
      const data = fieldsIn(request.data);
      return request.target === 'login'
        ? logIn(device, data, world)
        : inSession(device, request.session, world, () => write(device, request, data));
    },
    '/api/status/info': read(({ firmware }) => ({ Product: { FirmwareVersion: firmware } })),
    '/api/phoneKeySettings/get': read(({ functionList, deviceList, sceneList }) => ({ functionList, deviceList, sceneList })),
    '/api/phoneDeviceList/get': read(({ deviceList }) => ({ deviceList })),
    '/api/phoneScenesList/get': read(({ sceneList }) => ({ sceneList })),
    '/api/phoneCrestonRooms/get': read(({ roomList }) => ({ roomList })),
  },
};
