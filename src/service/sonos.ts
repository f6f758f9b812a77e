import type { Page } from './records';
import { form, get, is, json } from './row';
import type { Candidate } from './shapes';

/** `oriId` is its id on the player, and `uuid` that at the service. `sonosUri` and `sonosMetaData` are escaped for XML. */
export type SonosEntry = {
  uuid?: string;
  oriId?: string;
  musicName?: string;
  artistName?: string;
  smallUrl?: string;
  sonosUri?: string;
  sonosMetaData?: string;
};

export type SonosConfig = {
  showCreateGroup?: boolean;
  showManageGroup?: boolean;
  showRemoveGroup?: boolean;
  showBroadCastSetting?: boolean;
};

export const sonos = {
  getSonosFavList: get('/sonos/getFavList', 'deviceId pageNo pageSize', { cache: 'getSonosFavList', answer: is<Page<SonosEntry>> }),
  getSonosPlayList: get('/sonos/getPlayList', 'deviceId pageNo pageSize', { cache: 'getSonosPlayList', answer: is<Page<SonosEntry>> }),
  playSonosFav: form('/sonos/playFav', 'deviceId favId oriId'),
  playPlayList: form('/sonos/playPlayList', 'deviceId id oriId'),
  getNeedUpdateFavList: get('/sonos/getNeedUpdateFavList', 'deviceId', { answer: is<string[]> }),
  getNeedUpdatePlayList: get('/sonos/getNeedUpdatePlayList', 'deviceId', { answer: is<string[]> }),
  updateFavLocalMap: json('/sonos/updateFavLocalMap', '?deviceId', { result: 'ignored', body: is<Record<string, unknown>> }),
  updatePlayListLocalMap: json('/sonos/updatePlayListLocalMap', '?deviceId', { result: 'ignored', body: is<Record<string, unknown>> }),
  updatePlayerLocalIp: form('/sonos/updatePlayerLocalIp', 'deviceId ip', { result: 'ignored' }),
  getSonosCurrentTimePosition: get('/sonos/getTimePostion', 'deviceId', { answer: is<string | number> }),
  getConfigDTO: get('/sonos/getConfigDTO', 'deviceId', { answer: is<SonosConfig> }),
  getSelectGroupPlayerList: get('/sonos/getSelectGroupPlayerList', 'deviceId', { answer: is<{ lst?: Candidate[] }> }),
  setGroupPlayers: form('/sonos/setGroupPlayers', 'deviceId selectIds'),
  removeGroupPlayers: form('/sonos/removeGroupPlayers', 'deviceId'),
};
