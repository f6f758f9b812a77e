// The intercom panel's own lists, as its screens read and change them. Every change begins with what the panel holds at that moment.
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { invalidate } from '#/core/events/changes';
import { sleep } from '#/core/format/check';
import { rebase } from '#/core/format/rebase';
import { wholeDeviceList } from '#/core/home/refresh';
import { getIsNewPatch } from '#/core/lan/intercom/firmware';
import * as panel from '#/core/lan/intercom/operations';
import type { IntercomDevice, IntercomKey, IntercomRoom, IntercomScene } from '#/core/lan/intercom/records';
import { nextId } from '#/core/lan/intercom/rooms';
import { intercomAddress } from '#/core/lan/intercom/session';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { suitsIntercom } from '#/device/intercom';
import { deviceEntries, sceneEntries, withRooms } from '#/device/intercomAdding';
import { textNow } from '#/locales/text';
import type { DeviceRecord, SceneRecord } from '#/service/records';

/** What an entry of the panel stands for in the home. */
const MapType = { device: 1, scene: 2 } as const;

/** The panel answers before its lists have changed. */
const SETTLING_MS = 500;

const refresh = () => invalidate('intercom');

/** For a failure that the panel's requests don't notice. Of their own ones they tell the user themselves. */
function refuse({ silent }: Partial<LoadOptions> = {}): never {
  const message = textNow('request_wrong');
  if (!silent) toast(message);
  throw new Error(message);
}

/** A list that can't be read must never be written back. */
const readRooms = async (ip: string, options?: LoadOptions) => (await panel.getCrestonRooms(ip, options))?.roomList ?? refuse(options);

const noMaps = { list: [] };

async function readLists(deviceId: string, options?: LoadOptions) {
  const ip = await intercomAddress(deviceId, options);
  const isNewPatch = getIsNewPatch();
  if (!ip) return { ip, isNewPatch, devices: [], scenes: [], rooms: [], maps: [] };
  const asked = ServiceApi.getRotateMapList({ deviceId, mapType: MapType.device }, options).then(
    (answer) => answer ?? noMaps,
    () => undefined,
  );
  const devices = (await panel.getDeviceList(ip, options))?.deviceList ?? [];
  const scenes = (await panel.getScenesList(ip, options))?.sceneList ?? [];
  const rooms = await readRooms(ip, options);
  const maps = await asked;
  /** `maps` is undefined when the service didn't say what the entries stand for. The panel shows them all the same. */
  return { ip, isNewPatch, devices, scenes, rooms, maps: maps && (maps.list ?? []) };
}

export type PanelLists = Awaited<ReturnType<typeof readLists>>;

export const usePanelLists = (deviceId: string) => useLoad((options) => readLists(deviceId, options), [deviceId], { shows: 'intercom' });

/** A panel without an address has nothing that could be changed. */
async function listsToChange(deviceId: string) {
  const lists = await readLists(deviceId);
  return lists.ip ? lists : refuse();
}

/** Adds the rooms that the panel lacks for these names, and gives all. */
async function storeRooms({ ip, rooms }: PanelLists, names: readonly (string | undefined)[]) {
  const all = withRooms(rooms, names);
  if (all.length > rooms.length) await panel.saveRooms(ip, all);
  return all;
}

/** If the service refuses a map, the user has been told, and the panel's entry stays without one. */
const mapped = (deviceId: string, mapType: number, maps: readonly { akuvoxKey: string; mapKey: string }[]) =>
  Promise.allSettled(maps.map((map) => ServiceApi.bindMapByAkuvoxKey({ deviceId, mapType, ...map })));

/** The home's devices that this panel can show. */
export async function offeredDevices(deviceId: string) {
  await intercomAddress(deviceId);
  const isNewPatch = getIsNewPatch();
  return (await wholeDeviceList()).filter((device) => suitsIntercom(device, isNewPatch));
}

export async function addDevices(deviceId: string, chosen: readonly DeviceRecord[]) {
  const lists = await listsToChange(deviceId);
  const rooms = await storeRooms(
    lists,
    chosen.map(({ desc }) => desc),
  );
  const added = deviceEntries(chosen, lists.devices, rooms, textNow);
  await panel.saveDevice(
    lists.ip,
    added.flatMap(({ entries }) => entries),
  );
  await mapped(
    deviceId,
    MapType.device,
    added.map(({ akuvoxKey, mapKey }) => ({ akuvoxKey, mapKey })),
  );
  refresh();
}

export async function addScenes(deviceId: string, chosen: readonly SceneRecord[]) {
  const lists = await listsToChange(deviceId);
  const names = getIsNewPatch() ? chosen.map(({ desc }) => desc) : [];
  const added = sceneEntries(chosen, lists.scenes, await storeRooms(lists, names));
  await panel.saveScene(
    lists.ip,
    added.map(({ entry }) => entry),
  );
  await mapped(
    deviceId,
    MapType.scene,
    added.map(({ entry, mapKey }) => ({ akuvoxKey: entry.id, mapKey })),
  );
  refresh();
}

export const isFavourite = ({ favorite }: Pick<IntercomDevice, 'favorite'>) => Number(favorite) === 1;

type Edited<Entry> = { opened: Entry; edited: Entry };

/** Changes an entry that the panel has. One that is gone doesn't come back. */
export async function saveDevice(deviceId: string, entry: Edited<IntercomDevice>) {
  const { ip, devices } = await listsToChange(deviceId);
  const newest = devices.find((each) => isSame(each.deviceId, entry.opened.deviceId)) ?? refuse();
  await panel.saveDevice(ip, [rebase({ ...entry, newest })]);
  refresh();
}

export async function saveScene(deviceId: string, entry: Edited<IntercomScene>) {
  const { ip, scenes } = await listsToChange(deviceId);
  const newest = scenes.find((each) => isSame(each.id, entry.opened.id)) ?? refuse();
  const scene = rebase({ ...entry, newest });
  // It is in one room. If another phone has moved it, too, the user's choice comes last.
  await panel.saveScene(ip, [{ ...scene, room_id: scene.room_id?.slice(-1) }]);
  refresh();
}

const isSame = (one: unknown, other: unknown) => String(one) === String(other);

/** Both halves of a day-and-night curtain go together. */
export async function removeDevice(deviceId: string, entry: IntercomDevice) {
  const { ip, maps = refuse() } = await listsToChange(deviceId);
  const entryId = String(entry.deviceId);
  const akuvoxKey = maps.find((map) => map.akuvoxKey.split('|').includes(entryId))?.akuvoxKey ?? entryId;
  await panel.delDevice(ip, akuvoxKey.split('|'));
  await forget(deviceId, akuvoxKey, MapType.device);
}

export async function removeScene(deviceId: string, { id }: IntercomScene) {
  await panel.delScene((await listsToChange(deviceId)).ip, [String(id)]);
  await forget(deviceId, String(id), MapType.scene);
}

async function forget(deviceId: string, akuvoxKey: string, mapType: number) {
  const [forgotten] = await Promise.allSettled([ServiceApi.delMapByAkuvoxKey({ deviceId, akuvoxKey, mapType }), sleep(SETTLING_MS)]);
  refresh();
  // Otherwise the service has said why not.
  if (forgotten.status === 'fulfilled') toast(textNow('operation_success'));
}

/** Changes the panel's rooms, which it takes only as a whole. */
async function changeRooms(deviceId: string, change: (rooms: IntercomRoom[]) => IntercomRoom[]) {
  const ip = (await intercomAddress(deviceId)) || refuse();
  try {
    await panel.saveRooms(ip, change(await readRooms(ip)));
    await sleep(SETTLING_MS);
  } finally {
    refresh();
  }
  toast(textNow('operation_success'));
}

/** Without an id it is a new room. */
export const saveRoom = (deviceId: string, name: string, id?: IntercomRoom['id']) =>
  changeRooms(deviceId, (rooms) =>
    id !== undefined && rooms.some((room) => isSame(room.id, id))
      ? rooms.map((room) => (isSame(room.id, id) ? { ...room, name } : room))
      : [...rooms, { id: nextId(rooms.map((room) => String(room.id))), name, isDefault: 0 }],
  );

export const removeRoom = (deviceId: string, id: IntercomRoom['id']) =>
  changeRooms(deviceId, (rooms) => rooms.filter((room) => !isSame(room.id, id)));

/** Changes one of the panel's keys, and leaves the others as they are by now. */
export async function changeKey(deviceId: string, selectedIndex: number, change: Pick<IntercomKey, 'id' | 'name' | 'type'>) {
  const ip = (await intercomAddress(deviceId)) || refuse();
  const keys = (await panel.getKeySettings(ip))?.functionList ?? refuse();
  await panel.saveKeySettings(
    ip,
    keys.map((key) => (Number(key.selectedIndex) === selectedIndex ? { ...key, ...change } : key)),
  );
  refresh();
}

/** Does one thing at a time with the panel while the user waits. Resolves to whether it worked; the user has been told why not. */
export function usePanelWork() {
  const oneAtATime = useOneAtATime();
  return (work: () => Promise<unknown>, done?: () => void) =>
    oneAtATime(async () => {
      const overlay = Loading.show();
      const worked = await work().then(
        () => true,
        () => false,
      );
      overlay.close();
      if (worked) done?.();
    });
}
