// The songs and sheets of a Smatek host that several screens show.
import type { ReadHost } from '#/core/music/useHostAnswer';
import { idIn } from '#/device/musicLibrary';
import { smatek, SmatekList } from '../library/families/smatek';
import { sheetLists } from '../sheetLists';
import { songsIn, type SongRow } from '../songRow';

const PAGE_SIZE = 50;

const pageOf = (items: SongRow[]) => ({ items, more: items.length > 0 });

/** `type`: 0 songs, 3 sheets, 8 albums. Pages count from 1. */
export const find = async (read: ReadHost, type: number, keyword: string, page: number, pageSize = PAGE_SIZE) =>
  songsIn(await read({ funNo: 'searchSongs2', type, keyword, page, pageSize }));

/** Pages of the favourite songs. The first of the host's own lists holds them. */
export function favouriteSongs(deviceId: string, pageSize = PAGE_SIZE) {
  let id: string | number | undefined;
  return async (read: ReadHost, page: number) => {
    if (page === 1) id ??= idIn(songsIn(await read(sheetLists.smatekOwn.request))[0] ?? {}, 'id');
    if (id === undefined) return pageOf([]);
    const songs = songsIn(await read({ funNo: 'getSongListSong', id, page: page - 1, pageSize }));
    return pageOf(songs.map((song) => smatek.songRow(deviceId, song, { kind: SmatekList.collected, id })));
  };
}
