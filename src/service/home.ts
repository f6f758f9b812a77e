import { form, get, is, json } from './row';

export const home = {
  getFamilyHomeManageList: get('/home/getFamilyHomeManageList', '', { result: 'plain' }),
  getAdminHomeManageList: get('/home/getAdminHomeManageList', '', { result: 'plain' }),
  getHomeForm: get('/home/getHomeForm', 'homeId'),
  addHome: json('/home/addHome', 'homeName cityId cityName addDefaultStruct structType'),
  delHome: form('/home/delHome', 'homeId', { updates: 'home.gone' }),
  changeHomeAdmin: form('/home/transferHomeOwner', 'homeId memberId'),
  setFamilyMemberAuthLevel: form('/home/setFamilyMemberAuthLevel', 'homeId memberId authLevel'),
  setFamilyMemberRemark: form('/home/setFamilyMemberRemark', 'homeId memberId remarkName'),
  getMusicFragList: get('/home/getSonosClipMusicList'),
  addMusicFrag: json('/home/saveSonosClipMusic', '', { result: 'envelope', body: is<unknown> }),
  delMusicFrag: form('/home/delSonosClipMusic', 'id'),
  getHomeConfig: get('/home/getHomeConfig'),
  addOrUpdateConfig: json('/home/addOrUpdateConfig', '', { body: is<unknown> }),
  modifyHomeName: form('/home/modifyHomeName', 'homeName homeId', { result: 'reply' }),
  modifyCityId: form('/home/modifyCityId', 'cityId homeId', { result: 'reply' }),
  setHomeForbidDebugStatus: form('/home/setHomeForbidDebugStatus', 'homeId forbid', { result: 'reply' }),
  getLayerManageList: get('/home/getLayerManageList', 'homeId', { result: 'reply' }),
  delStructs: form('/home/delStructs', 'homeId structIds', { result: 'reply' }),
  addOrUpdateLayer: json('/home/addOrUpdateLayer', 'structName homeId structId structPropertyId iconIndex bgIndex', { result: 'reply' }),
  getRoomManageList: get('/home/getRoomManageList', 'homeId layerId', { result: 'reply' }),
  addOrUpdateRoom: json('/home/addOrUpdateRoom', 'structName homeId parentId structId structPropertyId bgImgPath bgIndex', {
    result: 'reply',
  }),
};
