import { sheets, songs, type Song } from '../catalogue';
import {
  albums,
  byId,
  categoryGroups,
  collect,
  like,
  named,
  recommendedSongs,
  sheetSongs,
  sheetsOf,
  singerList,
  someSongs,
  songsNamed,
  stationGroups,
  stationList,
  topLists,
  type Sheet,
} from '../library';
import { listOf, withSongs, type Shelf } from '../shelf';
import { pageFrom1, pageOf, usual, type Answer, type Dialect, type Fields } from './dialect';

const smatekSong = ({ id, title, singer, album, duration, cover, playable }: Song) => ({
  songId: id,
  songMId: `m${id}`,
  songName: title,
  singerName: singer,
  albumName: album,
  songPlayTime: duration,
  albumPic: cover,
  playable: Number(playable),
  unplayableMsg: playable ? '' : 'This song is for members only.',
});

const page0 = <T>(all: readonly T[], { page, pageSize }: Fields) => pageOf(all, Number(page) * Number(pageSize), pageSize);
const withHot = (shelf: Shelf) => (song: Song) => ({ ...smatekSong(song), hot: Number(shelf.liked.includes(song)) });
const sheetRecord = ({ id, name, cover }: Pick<Sheet, 'id' | 'name' | 'cover'>) => ({ id, name, url: cover });

/** The user's own lists share their ids with no sheet. The first holds the favourites. */
const OWN = 9000;
function ownList(shelf: Shelf, id: unknown) {
  if (Number(id) === OWN) return { songs: shelf.liked };
  return Number(id) > OWN ? listOf(shelf, Number(id) - OWN) : undefined;
}

const songsOfSheet = (shelf: Shelf, id: unknown) => ownList(shelf, id)?.songs ?? sheetSongs(id);

/** One song, and a whole sheet. */
const ALONE = 8;
const WHOLE = 9;

/** The songs of a list by the host's code for its kind: the same that it shows, so that a play command meets the right one. */
function songsOf(type: unknown, id: unknown, shelf: Shelf) {
  switch (Number(type)) {
    case 0:
      return recommendedSongs;
    case 2:
      return byId(singerList, id)?.songs ?? [];
    case 3:
      return byId(stationList, id)?.songs ?? [];
    case 4:
      return byId(albums, id)?.songs ?? [];
    case 6:
      return songsNamed(id);
    case 7:
      return someSongs(id);
    default:
      return songsOfSheet(shelf, id);
  }
}

const listed =
  (type: number, field = 'id'): Answer =>
  (request, _queue, shelf) =>
    page0(songsOf(type, request[field], shelf), request).map(withHot(shelf));

const songBy = (id: unknown) => byId(songs, id);

const answers: Record<string, Answer> = {
  getPlayList: (request, queue) => page0(queue.songs, request).map(smatekSong),
  getDailyRecommendedSongs: (_request, _queue, shelf) => recommendedSongs.map(withHot(shelf)),
  getLeaderboard: () => topLists.map(sheetRecord),
  getTheLatestSongList: () => sheets.slice(3, 20).map(sheetRecord),
  getTheHottestSongList: () => sheets.slice(32, 50).map(sheetRecord),
  getNewTrack: ({ tag }, _queue, shelf) => someSongs(tag).map(withHot(shelf)),
  getLeaderboardSong: listed(5),
  getMusicGroupStationsSong: listed(3),
  getSongListSong: listed(1),
  getSongListSong2: (request, queue, shelf, host) => ({
    list: listed(1)(request, queue, shelf, host),
    info: { totalNum: songsOfSheet(shelf, request.id).length },
  }),
  getSingerDetail: (request, queue, shelf, host) => ({
    songList: listed(2, 'singerId')(request, queue, shelf, host),
    songSum: songsOf(2, request.singerId, shelf).length,
  }),
  getAlbumDetail: (request, queue, shelf, host) => ({ songInfos: listed(4, 'albumId')(request, queue, shelf, host) }),
  getMusicGroupStations: () => stationGroups.map(({ id, name, stations }) => ({ id, name, musicStationsList: stations.map(sheetRecord) })),
  getSingerList: ({ area, type }) => singerList.filter(({ id }) => (id + Number(area) + Number(type)) % 2 === 0).map(singerRecord),
  getCategorySongListLabel: () => categoryGroups.map(({ name, items }) => ({ groupName: name, labelInfo: items })),
  getCategorySongListLabelDetail: (request) => page0(sheetsOf(request.categoryId), request).map(sheetRecord),

  searchSongs2(request, _queue, shelf) {
    const { type, keyword, page, pageSize } = request;
    if (type === 3)
      return pageFrom1(named(sheets, keyword), page, pageSize).map(({ id, name, cover }) => ({
        songListId: id,
        songListName: name,
        songListPic: cover,
      }));
    if (type === 8)
      return pageFrom1(named(albums, keyword), page, pageSize).map(({ id, name, cover }) => ({
        albumId: id,
        albumName: name,
        albumPic: cover,
      }));
    return pageFrom1(songsNamed(keyword), page, pageSize).map(withHot(shelf));
  },
  searchSingerList: ({ keyword, page, pageSize }) => pageFrom1(named(singerList, keyword), page, pageSize).map(singerRecord),

  getSongListSelf: (request, _queue, { playLists }) => {
    const own = playLists.map(({ id, name, songs: [first] }) => ({ id: OWN + Number(id), name, url: first?.cover }));
    return pageOf([{ id: OWN, name: 'My favourites' }, ...own], Number(request.page) * Number(request.size), request.size);
  },
  getCollectSongList: (_request, _queue, { collected }) => collected.sheets.flatMap((id) => byId(sheets, id) ?? []).map(sheetRecord),
  collectSongList({ songListId, collect: collected }, _queue, shelf) {
    collect(shelf, 'sheets', songListId, collected === true);
    return 'SUCCESS';
  },
  favoriteSong: ({ songId }, _queue, shelf) => done(like(shelf, songBy(songId), true)),
  unFavoriteSong: ({ songId }, _queue, shelf) => done(like(shelf, songBy(songId), false)),
  addSongToSongList({ songIds, songListId }, _queue, shelf) {
    const list = ownList(shelf, songListId);
    const song = songBy(songIds);
    if (!list || !song) return 'FAILED';
    list.songs = withSongs(list.songs, [song]);
    return 'SUCCESS';
  },
  delSongListOfSong({ songIds, songListId }, _queue, shelf) {
    const list = ownList(shelf, songListId);
    if (!list) return 'FAILED';
    list.songs = list.songs.filter(({ id }) => id !== Number(songIds));
    return 'SUCCESS';
  },
  getRegisterIotState: () => ({ code: 1, data: { residueDay: 120 } }),
  logout: (_request, _queue, _shelf, host) => done(host.report({ isLogin: 'false' })),
};

const done = (_work: unknown) => 'SUCCESS';
const singerRecord = ({ id, name, cover }: (typeof singerList)[number]) => ({ singerId: id, singerName: name, singerPic: cover });

const smatek: Dialect = {
  ...usual,
  song: smatekSong,
  select({ songId, type, id }, { shelf }) {
    if (type === ALONE) return { songId, songs: songs.filter((song) => song.id === Number(songId)) };
    if (type === WHOLE) return { songs: Number(id) === 0 ? recommendedSongs : songsOfSheet(shelf, id) };
    return { songId, songs: type === undefined ? undefined : songsOf(type, id, shelf) };
  },
  answers,
};

export const smatekHosts: Record<string, Dialect> = { pad_86: smatek, zxf_music: smatek };
