import { app } from '#/core/app';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { requestHost } from '#/core/music/hostRequests';
import { firstText, type Song } from '#/device/musicInfo';
import { idIn, smatekSong } from '#/device/musicLibrary';
import { isSmatekPlayable, playSmatekSong } from '#/device/musicSelect';
import { goTo } from '#/navigation/goTo';
import type { RowAction } from '../../RowMenu';
import { sheetLists } from '../../sheetLists';
import { toastResult } from '../change';
import { chooseSheet } from '../chooseSheet';
import type { Family, SongsFrom } from '../family';

/** The host's own codes for its lists. */
export const SmatekList = {
  daily: 0,
  sheet: 1,
  singer: 2,
  station: 3,
  album: 4,
  top: 5,
  search: 6,
  newSongs: 7,
  /** One song alone, and a whole sheet, as a scene plays them. */
  song: 8,
  wholeSheet: 9,
  /** The favourites, or a sheet that the account has collected. */
  collected: 20,
  own: 21,
} as const;

type Folder = {
  id: string;
  title: string;
  covers: string[];
  /** The picture of the page that it opens. */
  handed?: string[];
  type: number;
};

const sheet: Folder = { id: 'id', title: 'name', covers: ['url', 'topHeaderPic'], handed: ['url'], type: SmatekList.sheet };

const folders = {
  sheet,
  topList: { ...sheet, type: SmatekList.top },
  /** The same on the panel's cards. */
  sheetCard: { ...sheet, handed: ['topHeaderPic'] },
  topListCard: { ...sheet, handed: ['topHeaderPic'], type: SmatekList.top },
  station: { ...sheet, covers: ['url'], type: SmatekList.station },
  collected: { ...sheet, covers: ['url'], type: SmatekList.collected },
  own: { ...sheet, covers: ['url'], type: SmatekList.own },
  foundSheet: { id: 'songListId', title: 'songListName', covers: ['songListPic'], type: SmatekList.sheet },
  album: { id: 'albumId', title: 'albumName', covers: ['albumPic500x500', 'albumPic'], type: SmatekList.album },
  singer: { id: 'singerId', title: 'singerName', covers: ['singerPic500x500', 'singerPic'], type: SmatekList.singer },
} satisfies Record<string, Folder>;

/** A change is confirmed by this word. */
export const changeSmatek = async (deviceId: string, request: object) => (await requestHost(deviceId, request)) === 'SUCCESS';

function actionsOf(deviceId: string, song: Song, from: SongsFrom<number>): RowAction<unknown>[] {
  const { songId, songMId } = song;
  const isOwn = from.kind === SmatekList.own;
  const isFavourite = checkParseInt(song.hot) === 1;
  const inList = { songIds: songId, mids: songMId };
  const first = isOwn
    ? { funNo: 'delSongListOfSong', ...inList, songListId: from.id }
    : { funNo: isFavourite ? 'unFavoriteSong' : 'favoriteSong', songId, songMId };
  return [
    {
      label: app.text(isOwn ? 'combined_delete_song' : isFavourite ? 'cancel_fav' : 'collect'),
      run: async () => (await toastResult(changeSmatek(deviceId, first))) && (isOwn ? 'gone' : from.kind === SmatekList.collected),
    },
    {
      label: app.text('combined_add_to_self_built_playlist'),
      async run() {
        const isOther = (list: Song) => idIn(list, 'id')?.toString() !== from.id?.toString();
        const chosen = await chooseSheet(deviceId, 'combined_add_to_self_built_playlist', sheetLists.smatekOwn, {
          accepts(list) {
            if (!isOther(list)) app.toast(app.text('song_in_playlist_tip'));
            return isOther(list);
          },
        });
        if (!chosen) return;
        const change = changeSmatek(deviceId, { funNo: 'addSongToSongList', ...inList, songListId: chosen.id });
        await toastResult(change, 'add_success', 'add_failed');
      },
    },
  ];
}

export const smatek: Family<number, keyof typeof folders> = {
  areas: [
    { glyph: 'music_newsong', label: 'new_song', open: (deviceId, title) => goTo('SmatekNewSong', { deviceId, title }) },
    { glyph: 'music_rank', label: 'rank', open: (deviceId, title) => goTo('SmatekSheetPage', { deviceId, title, type: 2 }) },
    { glyph: 'music_playlist', label: 'playlist', open: (deviceId, title) => goTo('SmatekCategorySheet', { deviceId, title }) },
    { glyph: 'music_singer', label: 'singer', open: (deviceId, title) => goTo('SmatekSingerPage', { deviceId, title }) },
    { glyph: 'music_audio', label: 'combined_music_radio', open: (deviceId, title) => goTo('SmatekRadioPage', { deviceId, title }) },
  ],

  songRow: (deviceId, song, from) => ({
    ...smatekSong(song),
    song,
    onPress(listed = []) {
      if (!isSmatekPlayable(song)) return app.toast(firstText(song, 'unplayableMsg') || app.text('combined_play_failed'));
      const index = listed.findIndex((row) => row.song === song);
      applyWrites(deviceId, playSmatekSong(song, index, { type: from.kind, id: from.id?.toString() ?? '' }));
    },
    actions: () => actionsOf(deviceId, song, from),
  }),

  coverOf: (song) => firstText(song, 'albumPic500x500', 'albumPic'),

  folderRow(deviceId, folder, kind) {
    const { id, title, covers, handed = covers, type }: Folder = folders[kind];
    const name = firstText(folder, title);
    return {
      id: firstText(folder, id),
      title: name,
      cover: firstText(folder, ...covers),
      song: folder,
      onPress: () => goTo('SmatekSongPage', { deviceId, id: idIn(folder, id), title: name, picUrl: firstText(folder, ...handed), type }),
    };
  },
};
