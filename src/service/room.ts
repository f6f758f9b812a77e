import type { DeviceRecord, LayerRoomList, RoomRecord, SceneRecord } from './records';
import { form, get, is, json, UPLOAD_TIMEOUT } from './row';

/** A kind of floor or room. Only a room's has a background that goes with it. */
export type StructProperty = { id: string; name: string; bgIndex?: string };

/** One reading at the head of a room's page. `iconUrl` is the name of a glyph. */
export type RoomStatusItem = { name: string; iconUrl: string; val: string; title: string };

export type RoomDetail = Partial<RoomRecord> & {
  deviceList?: DeviceRecord[];
  /** Those run by a tap. */
  sceneList?: SceneRecord[];
  /** Those run by their triggers. */
  linkSceneList?: SceneRecord[];
  sortCategoryIds?: string[];
  statusList?: RoomStatusItem[];
  canEditScene?: boolean;
};

export type RoomConfig = {
  roomName: string;
  canEdit: boolean;
  propertyName?: string;
  /** The kinds of room: id to name. */
  properties?: Record<string, string>;
  bgUrl?: string;
  bgIndex?: string;
};

/** The uploaded backgrounds. */
export type SelfImgList = { canEdit: boolean; imgs: { id: string; imgUrl: string; imgPath: string }[] };

export const room = {
  sortCategoryRooms: json('/room/sortCategoryRooms', '?categoryId', { body: is<readonly string[]> }),
  getStructProperties: get('/room/getStructProperties', 'structType', { answer: is<{ properties: StructProperty[] }> }),
  getLayerRoomBaseList: get('/room/getLayerRoomBaseList', '', { result: 'plain', ownReader: true, answer: is<LayerRoomList> }),
  getRoomList: get('/room/getRoomListV2', 'layerId=', { result: 'plain', ownReader: true, answer: is<{ rooms: RoomRecord[] }> }),
  getRoomDetail: get('/room/getRoomDetailV2', 'roomId', { result: 'plain', ownReader: true, answer: is<RoomDetail> }),
  getRoomConfigDTO: get('/room/getRoomConfigV2', 'roomId', { cache: 'getRoomConfigDTO', answer: is<RoomConfig> }),
  getRoomQuickDeviceListDTO: get('/room/getRoomQuickDeviceListDTO', 'structId categoryId', {
    cache: 'getRoomQuickDeviceListDTO',
    answer: is<{ list: DeviceRecord[] }>,
  }),
  getRoomSelfImgListDTO: get('/room/getSelfImgListDTO', 'roomId', {
    result: 'plain',
    cache: 'getRoomSelfImgListDTO',
    answer: is<SelfImgList>,
  }),
  uploadStructImgBig: json('/room/uploadStructImgBig', '?structId imgData suffix fileName', { timeout: UPLOAD_TIMEOUT }),
  modifyStructBgImg: form('/room/modifyStructBgImgV2', 'structId imgIndex= imgPath=', { changes: 'rooms' }),
  delSelfImg: form('/room/delSelfImg', 'id'),
  modifyStructName: form('/room/modifyStructName', 'structId name', { changes: 'rooms' }),
  modifyStructProperty: form('/room/modifyStructProperty', 'structId propertyId', { changes: 'rooms' }),
  topStruct: form('/room/topStruct', 'id', { changes: 'rooms' }),
  favRoom: form('/room/favRoom', 'ids,', { changes: ['rooms', 'favourites'] }),
  unFavRoom: form('/room/unFavRoom', 'ids,', { changes: ['rooms', 'favourites'] }),
  changeStructCategoryFun: form('/room/changStructCategoryFun', 'structId categoryId funNo funVal'),
  sortStruct: form('/room/sortStruct', 'homeId ids, type sortType?', { result: 'plain', changes: 'rooms' }),
};
