// Apple Home on a simulated iPhone: what is written into it stays there.
import { randomUUID } from 'node:crypto';
import type { HomeKitHomeDetail, HomeKitSyncResult } from '#/platform/homeKit';

type Room = HomeKitHomeDetail['rooms'][number];
type AppleHome = {
  id: string;
  name: string;
  isPrimary: boolean;
  rooms: Room[];
  zones: HomeKitHomeDetail['zones'];
  scenes: { uuid?: string; name: string }[];
  bridges: { uuid: string; name: string }[];
};

type Item = { uuid: string; name: string };
type Struct = { rooms?: Item[]; floors?: (Item & { rooms: Item[] })[] };
type Device = Item & { homeKitRoomName?: string };

const newHome = (name: string, isPrimary: boolean): AppleHome => ({
  id: randomUUID(),
  name,
  isPrimary,
  rooms: [{ uuid: randomUUID(), name: 'Default Room', accessoryIds: [] }],
  zones: [],
  scenes: [{ name: 'Good night' }],
  bridges: isPrimary ? [{ uuid: 'HTG0001', name: 'Gateway' }] : [],
});

/** An item whose name is `failing` is refused. */
export function makeAppleHomes(failing: () => string) {
  const homes = [newHome('Family', true), newHome('Cabin', false)];

  function homeOf(id: string) {
    const home = homes.find((each) => each.id === id);
    if (!home) throw new Error('This home does not exist.');
    return home;
  }

  function resultOf(summary: Record<string, number>, failed: Item[] = []): HomeKitSyncResult {
    const details = failed.map(({ uuid, name }) => ({ id: uuid, name, status: 'failed', message: 'Apple Home refused this item.' }));
    return { success: failed.length === 0, summary: { ...summary, failed: failed.length }, details };
  }

  const split = <T extends Item>(items: T[]) => ({
    taken: items.filter(({ name }) => name !== failing()),
    failed: items.filter(({ name }) => name === failing()),
  });

  return {
    homes,
    list: () =>
      homes.map(({ id, name, isPrimary, rooms, scenes }) => {
        const accessoryCount = rooms.reduce((sum, { accessoryIds }) => sum + accessoryIds.length, 0);
        return { id, name, isPrimary, roomCount: rooms.length, accessoryCount, actionSetCount: scenes.length };
      }),
    homeOf,

    syncStruct(homeId: string, { rooms = [], floors = [] }: Struct, floorPrefix: boolean) {
      const home = homeOf(homeId);
      const named = (floor: Item, room: Item) => (floorPrefix ? `${floor.name} ${room.name}` : room.name);
      const all = [...rooms, ...floors.flatMap((floor) => floor.rooms.map((room) => ({ ...room, name: named(floor, room) })))];
      const { taken, failed } = split(all);
      const created = taken.filter(
        ({ name }, index) => all.findIndex((each) => each.name === name) === index && !home.rooms.some((room) => room.name === name),
      );
      home.rooms.push(...created.map(({ uuid, name }) => ({ uuid, name, accessoryIds: [] })));
      home.zones = floors.map((floor) => ({
        uuid: floor.uuid,
        name: floor.name,
        roomNames: floor.rooms.map((room) => named(floor, room)),
      }));
      return resultOf({ created: created.length, matched: taken.length - created.length, zoneCreated: floors.length }, failed);
    },

    syncDevices(homeId: string, devices: Device[]) {
      const home = homeOf(homeId);
      const { taken, failed } = split(devices);
      let moved = 0;
      for (const { uuid, homeKitRoomName } of taken) {
        const room = home.rooms.find(({ name }) => name === homeKitRoomName);
        if (!room || room.accessoryIds.includes(uuid)) continue;
        for (const each of home.rooms) each.accessoryIds = each.accessoryIds.filter((id) => id !== uuid);
        room.accessoryIds.push(uuid);
        moved++;
      }
      return resultOf({ moved, skipped: taken.length - moved }, failed);
    },

    syncScenes(homeId: string, scenes: Item[]) {
      const home = homeOf(homeId);
      const { taken, failed } = split(scenes);
      const deleted = home.scenes.filter(({ uuid }) => uuid && !scenes.some((scene) => scene.uuid === uuid));
      home.scenes = [...home.scenes.filter(({ uuid }) => !uuid), ...taken];
      return resultOf({ synced: taken.length, deleted: deleted.length }, failed);
    },

    cleanUp(homeId: string) {
      const home = homeOf(homeId);
      const kept = home.rooms.filter(({ accessoryIds }) => accessoryIds.length > 0);
      const deletedRooms = home.rooms.length - kept.length;
      const zones = home.zones.filter(({ roomNames }) => kept.some(({ name }) => roomNames.includes(name)));
      const deletedZones = home.zones.length - zones.length;
      Object.assign(home, { rooms: kept, zones });
      return resultOf({ deletedRooms, deletedZones });
    },
  };
}
