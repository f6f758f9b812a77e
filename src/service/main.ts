import type { HomeSyncTime, WeatherInfo } from './common';
import type { CategoryRecord, DeviceRecord, RoomRecord, SceneRecord } from './records';
import { form, get, is, json } from './row';

/** Where the push channel is. */
export type SocketAddress = { url?: string; path?: string };

export const UnitType = { device: 1, scene: 2, room: 3, category: 4 } as const;

/** One card of the main page or of a search. */
export type MainPageUnit =
  | { type: 1; uuid: string; unit: DeviceRecord }
  | { type: 2; uuid: string; unit: SceneRecord }
  | { type: 3; uuid: string; unit: RoomRecord }
  | { type: 4; uuid: string; unit: CategoryRecord };

export type UnitRef = Pick<MainPageUnit, 'type' | 'uuid'>;

export type UnitList = { list: MainPageUnit[] };

export type Banner = { title: string; desc: string };

export type MainPageInfo = {
  /** Empty or missing while the user has no home. */
  homeId?: string;
  homeName?: string;
  homeList?: { label: string; value: string }[];
  /** The favourites. */
  list?: MainPageUnit[];
  recomList?: MainPageUnit[];
  banners?: Banner[];
  weather?: WeatherInfo;
  homeSyncTime?: HomeSyncTime;
  /** The service relays requests to the home network. */
  supportHttpPost?: boolean;
};

export type UpdatePack = { versionName?: string; whatsNew?: string; apkUrl?: string; jumpMarket?: boolean };

export const main = {
  getSocketUrl: get('/main/getSocketUrl', '', { result: 'reply', ownReader: true, answer: is<SocketAddress>, anywhere: true }),
  getRecomBanners: get('/main/getMainPageRecomBanners', '', { result: 'soft', answer: is<Banner[]> }),
  getMainPage: get('/main/getMainPageInfoV2', '', { result: 'plain', ownReader: true, answer: is<MainPageInfo> }),
  getSuggestSearchUnits: get('/main/getSuggestSearchUnits', '', { cache: 'getSuggestSearchUnits', answer: is<UnitList> }),
  searchUnitsTop: get('/main/searchUnits', 'key', { result: 'silent', fixed: { topNum: 10 }, answer: is<UnitList> }),
  searchUnits: get('/main/searchUnits', 'key', { result: 'silent', answer: is<UnitList> }),
  sortMainPageUnits: json('/main/sortUnit', '', { body: is<readonly UnitRef[]> }),
  unFavMainPageUnits: json('/main/unFavUnit', '', { body: is<readonly UnitRef[]>, changes: 'favourites' }),
  getHomeFavConfigList: get('/main/getHomeFavConfigList', '', { answer: is<MainPageUnit[]> }),
  addHomeFavConfig: json('/main/addHomeFavConfig', '', { body: is<readonly UnitRef[]>, changes: 'defaultFavourites' }),
  unHomeFavConfig: json('/main/unHomeFavConfig', '', { body: is<readonly UnitRef[]>, changes: 'defaultFavourites' }),
  sortHomeFavConfig: json('/main/sortHomeFavConfig', '', { body: is<readonly UnitRef[]> }),
  applyHomeFavConfig: form('/main/applyHomeFavConfig', '', { changes: 'favourites' }),
  getShowSyncButton: get('/main/showSyncBotton', '', { answer: is<boolean> }),
  getShowSecurityButton: get('/main/showSecurityBotton', '', { answer: is<boolean> }),
  getUpdatePack: get('/main/getUpdatePack', '', { answer: is<UpdatePack> }),
};
