import type { FloorRecord } from '#/service/records';

/** The floor of a room whose name the home has more than once. */
export function distinguishingFloor(floors: readonly FloorRecord[], name: string | undefined, roomId: string | undefined) {
  const alike = floors.flatMap((floor) => floor.rooms.flatMap((room) => (room.name === name ? { floor, roomId: room.uuid } : [])));
  return alike.length > 1 ? alike.find((room) => room.roomId === roomId)?.floor.name : undefined;
}

/** A room's name, with its floor where another room has the same one. Any other text stays as it is. */
export function withFloor(floors: readonly FloorRecord[], name: string | undefined, roomId: string | undefined) {
  const floor = distinguishingFloor(floors, name, roomId);
  return floor ? `${floor} - ${name}` : name;
}
