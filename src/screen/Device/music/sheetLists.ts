// The lists of song sheets that hosts keep: `useHostAnswer(deviceId, sheetLists.yodar)`.
import { checkParseJson } from '#/core/format/check';
import type { HostQuery } from '#/core/music/useHostAnswer';
import type { Song } from '#/device/musicInfo';
import { songsIn } from './songRow';

const albumSetList = ['cloudNetRadioSet', 'cloudSingerSet', 'cloudDissSet'].map((albumTypeName) => ({ albumTypeName }));

export const sheetLists = {
  backFavourites: {
    request: { type: 'FavoriteSet', hasPlayList: 0, id: 0, albumSetList },
    parse: (content): Song => checkParseJson(content),
    shows: 'playLists',
  },
  backLocal: {
    request: { type: 'favorite', mediaSrc: 'cloudMusic' },
    parse: (content) => songsIn(checkParseJson(content).playList),
    shows: 'playLists',
  },
  yodar: {
    request: { funNo: 'album_list', begin: 0, size: 100, type: 'list' },
    parse: (content) => songsIn(checkParseJson(content).nodeList),
    shows: 'playLists',
  },
  smatekFavourites: { request: { funNo: 'getCollectSongList' }, parse: songsIn, shows: 'playLists' },
  smatekOwn: {
    request: { funNo: 'getSongListSelf', page: 0, size: 100 },
    parse: (content) => songsIn(content).slice(1),
    shows: 'playLists',
  },
} satisfies Record<string, HostQuery<unknown>>;

/** The account's own sheets as a host's panel last loaded them, for "add to sheet". By device id, because a home can have two hosts of a kind. */
const ownSheets = new Map<string, readonly Song[]>();

export const setSheetList = (deviceId: string, sheets: readonly Song[] = []) => void ownSheets.set(deviceId, sheets);

export const getSheetList = (deviceId: string) => ownSheets.get(deviceId) ?? [];
