import type { DeviceRecord, FloorRecord } from '#/service/records';

export type Group = { room: string; devices: DeviceRecord[] };

/** Rooms come in the order of their first device. Devices in no known room share the group without a title. */
export function groupsOf(ids: readonly string[], devices: readonly DeviceRecord[], floors: readonly FloorRecord[]): Group[] {
  const titles = new Map(floors.flatMap((floor) => floor.rooms.map(({ uuid, name }) => [uuid, `${floor.name} - ${name}`])));
  const known = new Map(devices.map((device) => [device.uuid, device]));
  const groups = new Map<string, Group>();
  for (const id of ids) {
    const device = known.get(id);
    if (!device) continue;
    const room = titles.get(device.roomId ?? '') ?? '';
    const group = groups.get(room) ?? { room, devices: [] };
    group.devices.push(device);
    groups.set(room, group);
  }
  return [...groups.values()];
}
