import type { FloorRecord } from '#/service/records';
import { emitMsg, notifySubscribers } from '../events/bus';
import { getHomeId, onHomeSwitch } from '../account/session';
import { json, loginSetting } from '../storage/setting';
import { useBusValue } from '../events/useBusValue';
import { readFloors } from './readRecords';

const stored = loginSetting((homeId: string) => `roomList_${homeId}`, json<readonly FloorRecord[]>([]));
let floors: readonly FloorRecord[] | undefined;

export const getStoredFloors = (homeId: string): readonly FloorRecord[] => readFloors(stored.get(homeId)) ?? [];

export const getFloors = () => (floors ??= getStoredFloors(getHomeId()));

export function setFloors(next: readonly FloorRecord[] = []) {
  if (JSON.stringify(next) !== JSON.stringify(getFloors())) floors = undefined;
  stored.set(getHomeId(), next);
  emitMsg('roomList_refresh', {});
}

onHomeSwitch(() => {
  floors = undefined;
  notifySubscribers('roomList_refresh');
});

export const floorIdOf = (roomId: string | undefined) =>
  getFloors().find(({ rooms }) => roomId && rooms.some(({ uuid }) => uuid === roomId))?.uuid ?? null;

export const useFloorList = () => useBusValue(['roomList_refresh'], getFloors);

/** The rooms of one floor, or of all. */
export function useRoomList(floorId?: string | number) {
  return useFloorList().flatMap(({ uuid, rooms }) => (!floorId || uuid === String(floorId) ? rooms : []));
}
