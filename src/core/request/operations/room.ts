import type { LayerRoomList, RoomRecord } from '#/service/records';
import { room, type RoomDetail } from '#/service/room';
import { call, type CallOptions } from '../call';
import { invalidate } from '../../events/changes';
import { mergeDevices } from '../../home/devices';
import { readRoomDetail } from '../../home/readPages';
import { readFloors, readRoom } from '../../home/readRecords';
import { reloadLists } from '../../home/refresh';
import { getRoomListFromCache, setRoomListCache } from '../../home/rooms';
import { updateScenesCache } from '../../home/scenes';
import { storable } from '../../home/storable';
import { networkFirst, cacheEntry } from '../networkFirst';
import { list, openRecord, withDefault } from '../readers';
import type { Operation } from '../ServiceApi';

const roomIds = (floors: LayerRoomList) =>
  floors
    .flatMap(({ rooms }) => rooms.map(({ uuid }) => uuid))
    .sort()
    .join();

let floorsAsOf = 0;

const getLayerRoomBaseList: Operation<typeof room.getLayerRoomBaseList> = (_, options) =>
  networkFirst(room.getLayerRoomBaseList, {}, options, {
    read: (floors) => readFloors(floors ?? []),
    cached: (): LayerRoomList | undefined => (getRoomListFromCache().length ? [...getRoomListFromCache()] : undefined),
    store(floors, asOf) {
      if (asOf < floorsAsOf) return;
      floorsAsOf = asOf;
      const known = roomIds([...getRoomListFromCache()]);
      setRoomListCache(floors);
      if (!known || known === roomIds(floors)) return;
      // The owner may have shared other rooms with a guest. A phone that slept learns it neither by a push nor from the lists' timestamps.
      void reloadLists();
      invalidate('rights');
    },
  });

/** Loads the floors and rooms into their store. It rejects when that fails. */
export const getAndRefreshRoomList = (options?: CallOptions) => getLayerRoomBaseList({}, options);

const readRooms = openRecord<{ rooms: RoomRecord[] }>({ rooms: withDefault(list(readRoom), []) });

const getRoomList: Operation<typeof room.getRoomList> = (fields = {}, options) => {
  const entry = cacheEntry<{ rooms: RoomRecord[] }>(`getRoomList_${String(fields.layerId ?? '')}`);
  return networkFirst(room.getRoomList, fields, options, {
    read: (page) => readRooms(page ?? {}),
    cached: () => [entry.read()].find((cached) => cached?.rooms?.length),
    store: entry.write,
  });
};

const detailEntry = (roomId: unknown) => cacheEntry<RoomDetail>(`getRoomDetail_${String(roomId)}`);

/** The last response for a room's page. */
export const cachedRoomDetail = (roomId: string) => detailEntry(roomId).read();

const getRoomDetail: Operation<typeof room.getRoomDetail> = (fields, options) => {
  const entry = detailEntry(fields.roomId);
  return networkFirst(room.getRoomDetail, fields, options, {
    read: readRoomDetail,
    cached: () => [entry.read()].find((cached) => cached?.deviceList?.length),
    store(detail, asOf) {
      mergeDevices(detail.deviceList, asOf);
      updateScenesCache([...(detail.sceneList ?? []), ...(detail.linkSceneList ?? [])], false, asOf);
      entry.write({ ...detail, deviceList: detail.deviceList?.map(storable) });
    },
  });
};

/** "a.b.jpg" is sent as the name "a.b" and the suffix "jpg". */
export function splitFileName(whole: string) {
  const dot = whole.lastIndexOf('.');
  return dot < 0 ? { fileName: whole, suffix: '' } : { fileName: whole.slice(0, dot), suffix: whole.slice(dot + 1) };
}

const uploadStructImgBig = (fields: { structId: string; imgData: string; fileName: string }, options?: CallOptions) =>
  call(room.uploadStructImgBig, { ...fields, ...splitFileName(fields.fileName) }, options);

export const roomOperations = { getLayerRoomBaseList, getRoomList, getRoomDetail, uploadStructImgBig };
