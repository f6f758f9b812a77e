import { form, get, is, json } from './row';

/** Where the push channel is. */
export type SocketAddress = { url?: string; path?: string };

export const main = {
  getSocketUrl: get('/main/getSocketUrl', '', { result: 'reply', answer: is<SocketAddress> }),
  getRecomBanners: get('/main/getMainPageRecomBanners', '', { result: 'soft' }),
  getMainPage: get('/main/getMainPageInfoV2', '', { result: 'plain' }),
  getSuggestSearchUnits: get('/main/getSuggestSearchUnits', '', { cache: 'getSuggestSearchUnits' }),
  searchUnitsTop: get('/main/searchUnits', 'key', { result: 'silent', fixed: { topNum: 10 } }),
  searchUnits: get('/main/searchUnits', 'key', { result: 'silent' }),
  sortMainPageUnits: json('/main/sortUnit', '', { body: is<unknown> }),
  unFavMainPageUnits: json('/main/unFavUnit', '', { body: is<unknown> }),
  getHomeFavConfigList: get('/main/getHomeFavConfigList'),
  addHomeFavConfig: json('/main/addHomeFavConfig', '', { body: is<unknown> }),
  unHomeFavConfig: json('/main/unHomeFavConfig', '', { body: is<unknown> }),
  sortHomeFavConfig: json('/main/sortHomeFavConfig', '', { body: is<unknown> }),
  applyHomeFavConfig: form('/main/applyHomeFavConfig'),
  getShowSyncBotton: get('/main/showSyncBotton'),
  getShowSecurityBotton: get('/main/showSecurityBotton'),
  getUpdatePack: get('/main/getUpdatePack', '', { result: 'reply' }),
};
