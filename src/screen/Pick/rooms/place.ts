import type { FloorRecord, RoomRecord } from '#/service/records';

export type PlaceIds = { selectedLayer?: string; selectedRoom?: string };

export type Place = { selectedLayer?: FloorRecord; selectedRoom?: RoomRecord };

export type PlaceQuestion = {
  defaultValue?: PlaceIds;
  /** The user may go on without a room. */
  canNull?: boolean;
};

/** The records behind the ids. An unknown floor gives way to the first, and a room that is not on that floor counts as none. */
export function placeOf(floors: readonly FloorRecord[], { selectedLayer, selectedRoom }: PlaceIds): Place {
  const floor = floors.find(({ uuid }) => uuid === selectedLayer) ?? floors[0];
  return { selectedLayer: floor, selectedRoom: floor?.rooms.find(({ uuid }) => uuid === selectedRoom) };
}

/** A room that is given alone brings its floor. With nothing given, it is the home's first room. */
export function startIds(floors: readonly FloorRecord[], given: PlaceIds = {}): PlaceIds {
  if (given.selectedLayer) return given;
  const selectedRoom = given.selectedRoom || floors[0]?.rooms[0]?.uuid;
  return { selectedLayer: floors.find(({ rooms }) => rooms.some(({ uuid }) => uuid === selectedRoom))?.uuid, selectedRoom };
}
