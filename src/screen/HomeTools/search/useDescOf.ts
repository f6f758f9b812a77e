import { distinguishingFloor, withFloor } from '#/core/home/roomNames';
import { useLayerList } from '#/core/home/rooms';
import { UnitType, type MainPageUnit } from '#/service/main';

/** Gives a unit's second line. A category has none, and a room only its floor, where its name repeats. */
export function useDescOf() {
  const floors = useLayerList();
  return ({ type, uuid, unit }: MainPageUnit) => {
    if (type === UnitType.device) return withFloor(floors, unit.desc, unit.roomId);
    if (type === UnitType.room) return distinguishingFloor(floors, unit.name, uuid);
    return type === UnitType.scene ? unit.desc : undefined;
  };
}
