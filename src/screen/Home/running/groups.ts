import { withFloor } from '#/core/home/roomNames';
import type { DeviceRecord, FloorRecord } from '#/service/records';

/** `label` is the room's name alone where the home has no other of that name. */
export type Group = { room: string; label: string; devices: DeviceRecord[] };

/** Rooms come in the order of their first device. Devices in no known room share the group without a title. */
export function groupsOf(ids: readonly string[], devices: readonly DeviceRecord[], floors: readonly FloorRecord[]): Group[] {
  const titles = new Map(
    floors.flatMap((floor) =>
      floor.rooms.map(({ uuid, name }) => [uuid, { room: `${floor.name} - ${name}`, label: withFloor(floors, name, uuid) ?? '' }]),
    ),
  );
  const known = new Map(devices.map((device) => [device.uuid, device]));
  const groups = new Map<string, Group>();
  for (const id of ids) {
    const device = known.get(id);
    if (!device) continue;
    const { room, label } = titles.get(device.roomId ?? '') ?? { room: '', label: '' };
    const group = groups.get(room) ?? { room, label, devices: [] };
    group.devices.push(device);
    groups.set(room, group);
  }
  return [...groups.values()];
}

/** Groups that need only one place stand side by side. */
export function rowsOf(groups: readonly Group[], places: number, isSmall: (group: Group) => boolean) {
  const rows: Group[][] = [];
  let open: Group[] | undefined;
  for (const group of groups) {
    if (isSmall(group) && open) open.push(group);
    else rows.push([group]);
    if (isSmall(group)) open ??= rows.at(-1);
    if (open?.length === places) open = undefined;
  }
  return rows;
}
