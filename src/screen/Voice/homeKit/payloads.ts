// What Apple Home is given of the current home.
import type { HomeKitBridgeEntry, HomeKitSceneEntry, HomeKitStructure } from '#/platform/homeKit';
import type { PickRow } from '#/screen/Pick/selectRecords';
import type { DeviceRecord, FloorRecord, SceneRecord } from '#/service/records';

/** A home with one floor has a flat list of rooms, and any other a list for each floor. */
export function homeStruct(floors: readonly FloorRecord[]) {
  const named = floors.filter(({ uuid, name }) => uuid && name);
  const lists = named.map(({ uuid, name, rooms }) => ({ uuid, name, rooms: roomsOf(rooms) }));
  const isMultiFloor = named.length > 1;
  const roomCount = lists.reduce((sum, { rooms }) => sum + rooms.length, 0);
  const struct: HomeKitStructure = isMultiFloor
    ? { structureType: 'multi_floor', floors: lists }
    : { structureType: 'flat', rooms: lists[0]?.rooms ?? [] };
  return {
    isMultiFloor,
    /** Number of floors and rooms that are sent. */
    count: roomCount + (isMultiFloor ? lists.length : 0),
    struct,
  };
}

/** Apple Home tells rooms apart by their names, so of two with one name the first stays. */
function roomsOf(rooms: FloorRecord['rooms']) {
  const byName = new Map<string, { uuid: string; name: string }>();
  for (const { uuid, name } of rooms ?? []) {
    const trimmed = (name ?? '').trim();
    if (uuid && trimmed && !byName.has(trimmed)) byName.set(trimmed, { uuid, name: trimmed });
  }
  return [...byName.values()];
}

/** `hasPrefix`: the rooms in Apple Home carry their floor's name, as `homeStruct` was told when it made them. */
export function deviceSync(devices: readonly DeviceRecord[], floors: readonly FloorRecord[], hasPrefix: boolean) {
  const places = new Map(
    floors.flatMap(({ name: floorName, rooms }) =>
      (rooms ?? []).map(({ uuid, name: roomName }) => {
        const trimmed = (roomName ?? '').trim();
        const homeKitRoomName = hasPrefix ? `${floorName} ${trimmed}` : trimmed;
        return [uuid, { roomName, floorName, homeKitRoomName }] as const;
      }),
    ),
  );
  return {
    devices: devices
      .filter(({ uuid, name }) => uuid && name)
      .map(({ uuid, name = '', openDeviceId, roomId, cDevId, cloudId }) => ({
        uuid,
        openDeviceId: openDeviceId || undefined,
        name,
        roomId: roomId || undefined,
        ...places.get(roomId ?? ''),
        identifier: String(cDevId || openDeviceId || cloudId || uuid),
      })),
  };
}

/** The manual scenes, ticked where Apple Home has them already. */
export function sceneRows(scenes: readonly SceneRecord[], known: readonly HomeKitSceneEntry[], sameName: string) {
  const ids = new Set(known.map(({ uuid }) => uuid));
  const names = new Set(known.map(({ name }) => (name ?? '').trim()));
  return scenes
    .filter(({ uuid, name, canClick }) => uuid && name?.trim() && Number(canClick) === 1)
    .map(({ uuid, name = '', desc, iconIndex, roomId, sceneType }): PickRow => {
      const trimmed = name.trim();
      const selected = ids.has(uuid);
      const tag = !selected && names.has(trimmed) ? { tagText: sameName, tagType: 'warning' } : {};
      return { uuid, name: trimmed, desc, iconIndex, structId: roomId, categoryId: String(sceneType ?? ''), selected, ...tag };
    });
}

/** The accessory through which Apple Home runs our scenes. */
export const bridgeIdOf = (bridges: readonly HomeKitBridgeEntry[]) =>
  bridges.map(({ uuid, identifier }) => uuid || identifier).find(Boolean);
