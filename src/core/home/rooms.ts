import type { FloorRecord } from '#/service/records';
import { emitMsg, notifySubscribers } from '../events/bus';
import { getHomeId, onHomeSwitch } from '../account/session';
import { json, loginSetting } from '../storage/setting';
import { useBusValue } from '../events/useBusValue';
import { readFloors } from './readRecords';

const stored = loginSetting((homeId: string) => `roomList_${homeId}`, json<readonly FloorRecord[]>([]));
let floors: readonly FloorRecord[] | undefined;

export const getStoredFloors = (homeId: string): readonly FloorRecord[] => readFloors(stored.get(homeId)) ?? [];

export const getRoomListFromCache = () => (floors ??= getStoredFloors(getHomeId()));

export function setRoomListCache(next: readonly FloorRecord[] = []) {
  if (JSON.stringify(next) !== JSON.stringify(getRoomListFromCache())) floors = undefined;
  stored.set(getHomeId(), next);
  emitMsg('roomList_refresh', {});
}

onHomeSwitch(() => {
  floors = undefined;
  notifySubscribers('roomList_refresh');
});

export const getFloorUuidByRoomUuid = (roomId: string | undefined) =>
  getRoomListFromCache().find(({ rooms }) => roomId && rooms.some(({ uuid }) => uuid === roomId))?.uuid ?? null;

export const useLayerList = () => useBusValue(['roomList_refresh'], getRoomListFromCache);

/** The rooms of one floor, or of all. */
export function useRoomList(floorId?: string | number) {
  return useLayerList().flatMap(({ uuid, rooms }) => (!floorId || uuid === String(floorId) ? rooms : []));
}
