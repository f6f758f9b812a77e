import { sheets, songs, type Song } from '../catalogue';
import {
  byId,
  categoryGroups,
  collect,
  like,
  recommendedSongs,
  sheetSongs,
  sheetsOf,
  singerList,
  someSongs,
  songsNamed,
  stationGroups,
  stationList,
  storageAt,
  topLists,
  type Collected,
} from '../library';
import { addList, listOf, removeList, withSongs, type Shelf } from '../shelf';
import { pageFrom1, pageOf, songsIn, usual, type Answer, type Dialect, type Fields } from './dialect';

export const backMedia = ({ id, title, singer, album, duration, cover, playable }: Song) => ({
  songId: id,
  songName: title,
  singer: [{ name: singer }],
  albumName: album,
  duration,
  picUrl: cover,
  privilege: playable ? 0 : 3,
});

export const backAudio: Dialect = {
  ...usual,
  songFun: 'currentmusic',
  song: (song) => ({ media: backMedia(song) }),
  modes: { random: '3', single: '4' },
};

const songOf = (media: unknown) => byId(songs, Object(media).songId);
const songsOf = (media: unknown) => songsIn(media, songOf);

/** The user's own lists share their ids with no sheet. */
const OWN = 900;
const ownList = (shelf: Shelf, id: unknown) => (Number(id) > OWN ? listOf(shelf, Number(id) - OWN) : undefined);

const page = (all: readonly Song[], { pageNum, pageSize }: Fields) => pageFrom1(all, pageNum, pageSize).map(backMedia);
const sheetRecord = ({ id, name, cover }: { id: number; name: string; cover: string }) => ({
  id,
  dissName: name,
  url: cover,
  picUrl: cover,
});
const singerRecord = ({ id, name, cover }: { id: number; name: string; cover: string }) => ({
  Fsinger_id: id,
  Fsinger_name: name,
  picUrl: cover,
});
const stationRecord = ({ id, name, cover }: { id: number; name: string; cover: string }) => ({
  radioId: id,
  radioName: name,
  radioImg: cover,
});

/** The favourites that are no songs, by the host's name of their set. */
const sets: Record<string, [kind: Collected, idField: string]> = {
  cloudDissSetList: ['sheets', 'id'],
  cloudSingerSetList: ['singers', 'Fsinger_id'],
  cloudNetRadioSetList: ['stations', 'radioId'],
};

function change(shelf: Shelf, { type, listId, listName, mediaList, arg }: Fields) {
  const list = ownList(shelf, listId);
  const chosen = songsOf(mediaList);
  switch (type) {
    case 'addFavoriteList':
      return addList(shelf, listName);
    case 'renameFavoriteList':
      if (list) list.name = String(listName);
      return;
    case 'delFavoriteList':
      return removeList(shelf, Number(listId) - OWN);
    case 'addFavoriteMedia':
      if (!list) return like(shelf, chosen[0], true);
      list.songs = withSongs(list.songs, chosen);
      return;
    case 'delFavoriteMedia':
      if (!list) return like(shelf, chosen[0], false);
      list.songs = list.songs.filter((song) => !chosen.includes(song));
      return;
    default:
      for (const [set, [kind, idField]] of Object.entries(sets))
        for (const folder of [Object(arg)[set] ?? []].flat()) collect(shelf, kind, folder[idField], type === 'AddSetToAlbumSetFavorite');
  }
}

const changes = new Set([
  'addFavoriteList',
  'renameFavoriteList',
  'delFavoriteList',
  'addFavoriteMedia',
  'delFavoriteMedia',
  'AddSetToAlbumSetFavorite',
  'DelFavoriteSet',
]);

const answers: Record<string, Answer> = {
  Current: (request, queue) => ({ total: queue.songs.length, mediaList: page(queue.songs, request) }),
  NewSong: () => ({ songList: recommendedSongs.map(backMedia) }),
  getNewTrack: ({ tag }) => ({ songList: someSongs(tag).map(backMedia) }),
  DissCategory: () => ({
    categories: categoryGroups.map(({ name, items }) => ({
      categoryGroupName: name,
      items: items.map((item) => ({ categoryId: item.id, categoryName: item.name })),
    })),
  }),
  Diss(request) {
    const all = sheetsOf(request.Id);
    return { sum: all.length, list: pageFrom1(all, request.pageNum, request.pageSize).map(sheetRecord) };
  },
  DissSong(request) {
    const all = sheetSongs(request.Id);
    return { songNum: all.length, list: page(all, request) };
  },
  TopList: () => ({
    TopListCate: [topLists.slice(0, 5), topLists.slice(5)].map((group) => ({
      List: group.map(({ id, name, cover }) => ({ id, name, picUrl: cover })),
    })),
  }),
  TopListSong(request) {
    const all = sheetSongs(request.Id);
    return { total_song_num: all.length, list: page(all, request) };
  },
  Singer: ({ category }) => ({
    list: singerList.filter(({ id }) => category === 'all_all' || (id + String(category).length) % 2).map(singerRecord),
  }),
  SingerSong(request) {
    const all = byId(singerList, request.Id)?.songs ?? [];
    return { total: all.length, list: page(all, request) };
  },
  Radio: () => ({
    groupList: stationGroups.map(({ id, name, stations }) => ({ type: id, name, radioList: stations.map(stationRecord) })),
  }),
  RadioSong: ({ Id }) => ({ songs: (byId(stationList, Id)?.songs ?? []).map(backMedia) }),
  SearchSong(request) {
    const all = songsNamed(request.key);
    return { total: all.length, list: page(all, request) };
  },

  favorite: (_request, _queue, { playLists }) => ({
    playList: playLists.map(({ id, name }) => ({ playListId: OWN + Number(id), playListName: name })),
  }),
  favoriteSong(request, _queue, shelf) {
    const all = ownList(shelf, request.folderId)?.songs ?? [];
    return { total: all.length, mediaList: page(all, request) };
  },
  History: (request) => ({ total: 40, mediaList: page(songs.slice(20, 60), request) }),
  FavoriteSet: (_request, _queue, { collected }) => ({
    cloudDissSetList: collected.sheets.flatMap((id) => byId(sheets, id) ?? []).map(sheetRecord),
    cloudSingerSetList: collected.singers.flatMap((id) => byId(singerList, id) ?? []).map(singerRecord),
    cloudNetRadioSetList: collected.stations.flatMap((id) => byId(stationList, id) ?? []).map(stationRecord),
  }),
  musiclistop({ command }, _queue, shelf) {
    const known = changes.has(String(Object(command).type));
    if (known) change(shelf, command as Fields);
    return { resultCode: known ? 0 : 1 };
  },

  LocalRootDir: () => ({ rootDir: [0] }),
  local({ beginIndex, num, directoryMid }) {
    const here = storageAt(directoryMid);
    const all = [...here.folders.map(({ id, name }) => ({ directoryMid: id, directoryName: name })), ...here.songs.map(backMedia)];
    const shown = pageOf(all, Number(beginIndex), num);
    return {
      total: all.length,
      directoryList: shown.filter((each) => 'directoryMid' in each),
      mediaList: shown.filter((each) => 'songId' in each),
    };
  },
};

export const backAudioHosts: Record<string, Dialect> = {
  backaudio_new: {
    ...backAudio,
    select: ({ media, playMedia, beginMedia, mediaList }) => ({
      songId: songOf(beginMedia ?? playMedia ?? media)?.id,
      songs: mediaList ? songsOf(mediaList) : undefined,
    }),
    answers,
  },
};
