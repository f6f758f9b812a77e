import { useHomeId } from '#/core/account/session';
import { readFloors } from '#/core/home/readRecords';
import { getStoredFloors, useLayerList } from '#/core/home/rooms';
import { useLoad } from '#/core/loading/useLoad';
import { sendForHome } from '#/core/request/call';
import { room } from '#/service/room';

async function loadFloors(homeId: string) {
  const reply = await sendForHome(homeId, room.getLayerRoomBaseList, {});
  if (reply.code !== '200') throw new Error('The floors of the other home could not be loaded.');
  return readFloors(reply.obj);
}

/** The floors and rooms of a home, by default the current one. Another home's are requested, and its stored ones stand in meanwhile. */
export function useFloorsOf(homeId?: string) {
  const current = useLayerList();
  const otherId = homeId === useHomeId() ? undefined : homeId;
  const { data } = useLoad(async () => (otherId ? loadFloors(otherId) : undefined), [otherId], { retries: true });
  return otherId ? (data ?? getStoredFloors(otherId)) : current;
}
