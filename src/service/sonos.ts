import { form, get, is, json } from './row';

export const sonos = {
  getSonosFavList: get('/sonos/getFavList', 'deviceId pageNo pageSize', { cache: 'getSonosFavList' }),
  getSonosPlayList: get('/sonos/getPlayList', 'deviceId pageNo pageSize', { cache: 'getSonosPlayList' }),
  playSonosFav: form('/sonos/playFav', 'deviceId favId oriId'),
  playPlayList: form('/sonos/playPlayList', 'deviceId id oriId'),
  getNeedUpdateFavList: get('/sonos/getNeedUpdateFavList', 'deviceId'),
  getNeedUpdatePlayList: get('/sonos/getNeedUpdatePlayList', 'deviceId'),
  updateFavLocalMap: json('/sonos/updateFavLocalMap', '?deviceId', { result: 'ignored', body: is<unknown> }),
  updatePlayListLocalMap: json('/sonos/updatePlayListLocalMap', '?deviceId', { result: 'ignored', body: is<unknown> }),
  updatePlayerLocalIp: form('/sonos/updatePlayerLocalIp', 'deviceId ip', { result: 'ignored' }),
  getSonosCurrentTimePosition: get('/sonos/getTimePostion', 'deviceId'),
  getConfigDTO: get('/sonos/getConfigDTO', 'deviceId', { result: 'reply' }),
  getSelectGroupPlayerList: get('/sonos/getSelectGroupPlayerList', 'deviceId', { result: 'reply' }),
  setGroupPlayers: form('/sonos/setGroupPlayers', 'deviceId selectIds', { result: 'reply' }),
  removeGroupPlayers: form('/sonos/removeGroupPlayers', 'deviceId', { result: 'reply' }),
};
