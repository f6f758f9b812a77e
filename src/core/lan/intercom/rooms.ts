// The stored copy of each intercom host's room list.
import { json, loginSetting } from '../../storage/setting';
import { getCrestonRooms } from './operations';
import { roomList, type IntercomRoom } from './records';

const stored = loginSetting((deviceId: string) => `akuvoxRoomList_${deviceId}`, json<unknown[]>([]));

export const setAkuvoxRoomListCache = (rooms: IntercomRoom[] | undefined, deviceId: string) => stored.set(deviceId, rooms ?? []);

export const getAkuvoxRoomListFromCache = (deviceId: string) => roomList(stored.get(deviceId)) ?? [];

/** Rejects, and stores nothing, if the host can't be read. */
export async function getAndRefreshAkuvoxRoomList(ip: string, deviceId: string) {
  const answer = await getCrestonRooms(ip);
  if (answer) setAkuvoxRoomListCache(answer.roomList, deviceId);
}

export const getRoomName = (rooms: readonly IntercomRoom[], id: string) => rooms.find((room) => String(room.id) === id)?.name ?? '';

/** The id for a new row of one of the host's lists. It sorts `ids` in place. */
export const sortAndNewId = (ids: string[]) => Number(ids.sort((one, other) => Number(one) - Number(other)).at(-1) ?? 0) + 1;
