import { sharesOf, type Share } from '../cloud/guests';
import { newId, type Home, type World } from '../world';

/** Shares rooms of a home for good, with devices of every category, as if that had been offered and accepted. */
export function shareRooms(world: World, { homeId, ownerId, devices }: Home, memberId: string, roomIds: string[], admin = false) {
  const share: Share = {
    shareId: newId(world),
    homeId,
    from: ownerId,
    to: memberId,
    tel: '',
    startTime: 0,
    endTime: 0,
    forever: true,
    admin,
    floorIds: [],
    roomIds,
    categoryIds: devices.flatMap(({ categoryId }) => categoryId ?? []),
    accepted: true,
  };
  sharesOf(world).add(share);
  return share;
}
