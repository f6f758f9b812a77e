import type { FloorRecord } from '#/service/records';

export type PickedRoom = { structId: string; structName: string };

/** The options and the result of the room picker's two wheels. They work by index, because names can repeat. */
export function roomWheels(allFloors: readonly FloorRecord[], selectedId?: string) {
  const floors = allFloors.filter(({ rooms }) => rooms?.length);
  const isSelected = ({ uuid }: { uuid: string }) => uuid === selectedId;
  const floorAt = Math.max(
    0,
    floors.findIndex((floor) => isSelected(floor) || floor.rooms.some(isSelected)),
  );
  return {
    floors,
    start: [floorAt, Math.max(0, floors[floorAt]?.rooms.findIndex(isSelected) ?? 0)],
    resultOf: ([floorIndex = 0, roomIndex = 0]: readonly number[]): PickedRoom | undefined => {
      const floor = floors[floorIndex];
      const room = floor?.rooms[roomIndex];
      if (!room) return floor && { structId: floor.uuid, structName: floor.name };
      return { structId: room.uuid, structName: `${floor.name} - ${room.name}` };
    },
  };
}
