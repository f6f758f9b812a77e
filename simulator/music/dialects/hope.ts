import { sheets, songs, stations, type Song } from '../catalogue';
import { byId, sheetSongs, songsNamed } from '../library';
import { addList, listOf, removeList, withSongs } from '../shelf';
import { pageFrom1, songsIn, usual, type Dialect, type Fields } from './dialect';

const hopeSong = ({ id, title, singer, cover }: Song) => ({ thirdId: String(id), title, artist: singer, img: cover });

const page = (all: readonly Song[], { pageNum = 1, pageSize = all.length }: Fields) => ({
  total: all.length,
  songs: pageFrom1(all, pageNum, pageSize).map(hopeSong),
});

const songsOf = (ids: unknown) => songsIn(ids, (id) => byId(songs, id));

/** As the music service behind the host answers: in a text of its own. */
const fromService = (data: object) => ({ params: { data: JSON.stringify(data) } });

const serviceSongs = (all: readonly Song[], { pageNum, pageSize }: Fields) =>
  fromService({
    list: pageFrom1(all, pageNum, pageSize).map(({ id, title, singer }) => ({ songId: id, songName: title, singerName: singer })),
  });

const hope: Dialect = {
  ...usual,
  seekPerSecond: 1000,
  select: ({ songId }) => ({ songId }),

  operate({ type, ids, songIds, listId, listName }, { shelf, songs: queue }) {
    const list = listOf(shelf, listId);
    if (type === 'addSongsTocurrent') return withSongs(queue, songsOf(ids));
    if (type === 'newList') addList(shelf, listName);
    if (type === 'delList') removeList(shelf, listId);
    if (list && type === 'addSongs') list.songs = withSongs(list.songs, songsOf(songIds));
    if (list && type === 'rmSongs') list.songs = list.songs.filter((song) => !songsOf(songIds).includes(song));
    return undefined;
  },

  answers: {
    cloud_search: (request) => page(request.keywords ? songsNamed(request.keywords) : songs.slice(0, 30), request),
    favorite: (request) => page(songs.slice(0, 45), request),
    local: (request) => page(songs.slice(100, 160), request),
    recent: (request) => page(songs.slice(20, 32), request),
    current: (request, queue) => page(queue.songs, request),
    lists: (_request, _queue, { playLists }) => ({ lists: playLists.map(({ id, name }) => ({ id, name })) }),
    custom: ({ listId }, _queue, shelf) => page(listOf(shelf, listId)?.songs ?? [], {}),
    GET_SHEET_LIST: ({ sheetName }) => ({
      songs: (sheetName === 'collect' ? sheets.slice(0, 8) : sheets.slice(8, 11)).map(({ id, name }) => ({
        playlist_id: String(id),
        playlist_name: name,
      })),
    }),
    PLAYLIST_GET_SONG: (request) => page(sheetSongs(request.id), request),
    GET_RANK_LIST: ({ id }) =>
      fromService(
        Object.fromEntries((id === 'radio' ? stations : sheets.slice(20, 28)).map((each) => [each.name.replace('Mix', 'Chart'), each.id])),
      ),
    GET_TOP_SONG: (request) => serviceSongs(sheetSongs(request.id), request),
    GET_RADIO_SONG: (request) => serviceSongs(songs.slice(Number(request.id) * 50, Number(request.id) * 50 + 30), request),
  },
};

export const hopeHosts: Record<string, Dialect> = { hope, hopeqq: hope, hope_qq: hope };
