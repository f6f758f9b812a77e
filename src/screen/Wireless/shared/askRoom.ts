import { getFloorUuidByRoomUuid } from '#/core/home/rooms';
import { selectFloorAndRoom } from '#/screen/Pick/selectFloorAndRoom';

/** Both are empty for no room. */
export type RoomChoice = { structId: string; structName: string };

export const noRoom: RoomChoice = { structId: '', structName: '' };

/** Asks for a new device's room. Undefined when the user went back. */
export async function askRoom({ structId }: RoomChoice, canNull: boolean): Promise<RoomChoice | undefined> {
  const defaultValue = structId ? { selectedLayer: getFloorUuidByRoomUuid(structId) ?? undefined, selectedRoom: structId } : undefined;
  const place = await selectFloorAndRoom({ defaultValue, canNull });
  return place && { structId: place.selectedRoom?.uuid ?? '', structName: place.selectedRoom?.name ?? '' };
}
