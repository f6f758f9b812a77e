import { form, get, is, json } from './row';

/** A kind of floor or room. Only a room's has a background that goes with it. */
export type StructProperty = { id: string; name: string; bgIndex?: number };

export const room = {
  sortCategoryRooms: json('/room/sortCategoryRooms', '?categoryId', { body: is<unknown> }),
  getStructProperties: get('/room/getStructProperties', 'structType', { answer: is<{ properties: StructProperty[] }> }),
  getLayerRoomBaseList: get('/room/getLayerRoomBaseList', '', { result: 'plain' }),
  getRoomList: get('/room/getRoomListV2', 'layerId', { result: 'plain' }),
  getRoomDetail: get('/room/getRoomDetailV2', 'roomId', { result: 'plain' }),
  getRoomConfigDTO: get('/room/getRoomConfigV2', 'roomId', { cache: 'getRoomConfigDTO' }),
  getRoomQuickDeviceListDTO: get('/room/getRoomQuickDeviceListDTO', 'structId categoryId', { cache: 'getRoomQuickDeviceListDTO' }),
  getRoomSelfImgListDTO: get('/room/getSelfImgListDTO', 'roomId', { result: 'plain', cache: 'getRoomSelfImgListDTO' }),
  uploadStructImgBig: json('/room/uploadStructImgBig', '?structId imgData suffix fileName'),
  modifyStructBgImg: form('/room/modifyStructBgImgV2', 'structId imgIndex imgPath'),
  delSelfImg: form('/room/delSelfImg', 'id'),
  modifyStructName: form('/room/modifyStructName', 'structId name'),
  modifyStructProperty: form('/room/modifyStructProperty', 'structId propertyId'),
  topStruct: form('/room/topStruct', 'id'),
  favRoom: form('/room/favRoom', 'ids,'),
  unFavRoom: form('/room/unFavRoom', 'ids,'),
  changStructCategoryFun: form('/room/changStructCategoryFun', 'structId categoryId funNo funVal'),
  sortStruct: form('/room/sortStruct', 'homeId ids, type sortType', { result: 'reply' }),
};
