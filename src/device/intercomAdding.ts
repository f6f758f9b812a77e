// What goes into the intercom panel's lists when devices and scenes of the home are added to them.
import { getIsNewPatch } from '#/core/lan/intercom/firmware';
import type { IntercomDevice, IntercomRoom, IntercomScene } from '#/core/lan/intercom/records';
import { nextId } from '#/core/lan/intercom/rooms';
import type { TextKey } from '#/locales/text';
import type { DeviceRecord, SceneRecord } from '#/service/records';
import { DeviceType } from './intercom';
import { getSubType, setTypeExtra } from './intercomEntry';

type Translate = (key: TextKey) => string;

/** The panel asks for an address of its own for each entry and never uses it. */
const SERVER_URL = 'http://192.168.1.1/test';

const newIds = (ids: readonly unknown[]) => {
  let next = nextId(ids.map(String));
  return () => String(next++).padStart(5, '0');
};

/** The panel's rooms, and after them those that it lacks for these names. */
export function withRooms(rooms: readonly IntercomRoom[], names: readonly (string | undefined)[]) {
  const all = [...rooms];
  for (const name of names)
    if (name && !all.some((room) => room.name === name)) all.push({ id: nextId(all.map(({ id }) => String(id))), name, isDefault: 0 });
  return all;
}

const roomOf = (rooms: readonly IntercomRoom[], name: string | undefined) => (name && rooms.find((room) => room.name === name)?.id) || '';

/** What the panel has to know of a device to draw its page. */
export function typed(entry: IntercomDevice, device: Partial<DeviceRecord>, t: Translate): IntercomDevice {
  const categoryId = String(device.categoryId ?? '');
  const whole = { ...entry, type: DeviceType[categoryId] ?? 'light', subType: getSubType(device, categoryId) };
  setTypeExtra(whole, device, t);
  return whole;
}

/** Latin words take a space between them. */
const joined = (name: string, word: string) => `${name}${/^[ -ɏḀ-ỿ]+$/.test(word) ? ' ' : ''}${word}`;

/** Each chosen device with its entries and the key under which the service knows them. A day-and-night curtain has one for each half. */
export function deviceEntries(
  chosen: readonly DeviceRecord[],
  existing: readonly IntercomDevice[],
  rooms: readonly IntercomRoom[],
  t: Translate,
) {
  const newId = newIds(existing.map(({ deviceId }) => deviceId));
  return chosen.map((device) => {
    const { uuid, name = '', pageType } = device;
    const halves = pageType === 'daynightcurtain' ? (['day_curtain', 'night_curtain'] as const) : [undefined];
    const entries = halves.map((half) => {
      const place = { deviceId: newId(), location: roomOf(rooms, device.desc), name: half ? joined(name, t(half)) : name };
      return typed({ ...place, type: '', subType: '', serverUrl: SERVER_URL }, device, t);
    });
    return { entries, akuvoxKey: entries.map(({ deviceId }) => deviceId).join('|'), mapKey: uuid };
  });
}

export function sceneEntries(chosen: readonly SceneRecord[], existing: readonly IntercomScene[], rooms: readonly IntercomRoom[]) {
  const newId = newIds(existing.map(({ id }) => id));
  return chosen.map(({ uuid, name = '', desc }) => {
    const entry = { id: newId(), name, imgId: '0', hasStatus: '1', serverUrl: SERVER_URL };
    return { entry: getIsNewPatch() ? { ...entry, room_id: [roomOf(rooms, desc)] } : entry, mapKey: uuid };
  });
}

const EXTRAS = /^(m(in|ax)_|color_temp_unit|temperature_unit|(fan_speed_)?modes?$)/;

/** An entry with what its device can do by now. One that stands for no device of ours is a plain lamp to the panel. */
export function retyped(entry: IntercomDevice, device: DeviceRecord | undefined, t: Translate): IntercomDevice {
  const plain = Object.fromEntries(Object.entries(entry).filter(([field]) => !EXTRAS.test(field)));
  return device ? typed(plain, device, t) : { ...plain, type: 'light', subType: '' };
}
