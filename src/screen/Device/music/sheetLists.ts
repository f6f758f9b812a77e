// The lists of song sheets that hosts keep: `useHostAnswer(deviceId, sheetLists.yodar)`.
import { checkParseJson } from '#/core/format/check';
import type { HostQuestion } from '#/core/music/useHostAsk';
import { songsIn } from './songRow';

const albumSetList = ['cloudNetRadioSet', 'cloudSingerSet', 'cloudDissSet'].map((albumTypeName) => ({ albumTypeName }));

export const sheetLists = {
  backFavourites: {
    request: { type: 'FavoriteSet', hasPlayList: 0, id: 0, albumSetList },
    parse: (content) => checkParseJson(content),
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
