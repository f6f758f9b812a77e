// The lists of song sheets that hosts keep: `useHostAnswer(deviceId, sheetLists.yodar)`.
import { checkParseJson } from '#/core/format/check';
import type { HostQuestion } from '#/core/music/useHostAsk';
import type { Song } from '#/device/musicInfo';
import { songsIn } from './songRow';

const albumSetList = ['cloudNetRadioSet', 'cloudSingerSet', 'cloudDissSet'].map((albumTypeName) => ({ albumTypeName }));

export const sheetLists = {
  backFavourites: {
    request: { type: 'FavoriteSet', hasPlayList: 0, id: 0, albumSetList },
    parse: (content): Song => checkParseJson(content),
    on: ['refresh_back_favsheetList'],
  },
  backLocal: {
    request: { type: 'favorite', mediaSrc: 'cloudMusic' },
    parse: (content) => songsIn(checkParseJson(content).playList),
    on: ['refresh_back_local_sheet'],
  },
  yodar: {
    request: { funNo: 'album_list', begin: 0, size: 100, type: 'list' },
    parse: (content) => songsIn(checkParseJson(content).nodeList),
    on: ['refresh_yodar_sheetList'],
  },
  smatekFavourites: { request: { funNo: 'getCollectSongList' }, parse: songsIn, on: ['refresh_smatek_favsheetList'] },
  smatekOwn: {
    request: { funNo: 'getSongListSelf', page: 0, size: 100 },
    parse: (content) => songsIn(content).slice(1),
    on: ['refresh_songListSelf'],
  },
} satisfies Record<string, HostQuestion<unknown>>;

/** The account's own sheets as a host's panel last loaded them, for "add to sheet". By device id, because a home can have two hosts of a kind. */
const ownSheets = new Map<string, readonly Song[]>();

export const setSheetList = (deviceId: string, sheets: readonly Song[] = []) => void ownSheets.set(deviceId, sheets);

export const getSheetList = (deviceId: string) => ownSheets.get(deviceId) ?? [];
