import { app } from '#/core/app';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { operateHost } from '#/core/music/hostRequests';
import { firstText, getImgUrl, type Song } from '#/device/musicInfo';
import { backSong, idIn } from '#/device/musicLibrary';
import { goTo } from '#/navigation/goTo';
import { playBackNewSong } from '../../playBackNewSong';
import type { RowAction } from '../../RowMenu';
import { sheetLists } from '../../sheetLists';
import { toastResult } from '../change';
import { chooseSheet } from '../chooseSheet';
import type { Family, SongsFrom } from '../family';

/** `recent` has no page of its own. Of the search results a host takes the song alone, but the older kind takes them all. */
export type BackList = keyof typeof BackSongType | 'recent' | 'search' | 'olderSearch';

/** The parameter `type` of `BackSongPage`. */
export const BackSongType = { sheet: 1, newSongs: 2, topList: 3, singer: 4, station: 5, own: 7 } as const;

type Folder = { id: string[]; title: string[]; cover: (folder: Song) => string; type: number };

const url = (folder: Song) => firstText(folder, 'url');
const nothing = () => '';

const folders = {
  sheet: { id: ['id', 'dissId'], title: ['dissName', 'name'], cover: url, type: BackSongType.sheet },
  topList: { id: ['id', 'dissId'], title: ['name', 'dissName'], cover: (list) => url(list) || getImgUrl(list), type: BackSongType.topList },
  singer: { id: ['Fsinger_id'], title: ['Fsinger_name', 'name'], cover: getImgUrl, type: BackSongType.singer },
  station: { id: ['radioId'], title: ['radioName', 'name'], cover: getImgUrl, type: BackSongType.station },
  favouriteSheet: { id: ['id'], title: ['dissName', 'name'], cover: getImgUrl, type: BackSongType.sheet },
  own: { id: ['playListId'], title: ['playListName'], cover: nothing, type: BackSongType.own },
} satisfies Record<string, Folder>;

/** Resolves to whether the host has done it. */
export const changeBackAudio = async (deviceId: string, command: object) =>
  checkParseInt(checkParseJson(await operateHost(deviceId, command)).resultCode, -1) === 0;

function actionsOf(deviceId: string, song: Song, from: SongsFrom<BackList>): RowAction<unknown>[] {
  const isOwn = from.kind === 'own';
  const change = (type: string, listId: string | number) => toastResult(changeBackAudio(deviceId, { type, mediaList: [song], listId }));
  return [
    {
      label: app.text(isOwn ? 'combined_delete_song' : 'collect'),
      run: async () => (await change(isOwn ? 'delFavoriteMedia' : 'addFavoriteMedia', String(from.id ?? ''))) && isOwn && 'gone',
    },
    {
      label: app.text('combined_add_to_local_list'),
      async run() {
        const chosen = await chooseSheet(deviceId, 'combined_add_to_self_built_playlist', sheetLists.backLocal, {
          id: 'playListId',
          name: 'playListName',
        });
        if (chosen) await change('addFavoriteMedia', chosen.id);
      },
    },
  ];
}

export const backAudio: Family<BackList, keyof typeof folders> = {
  areas: [
    { glyph: 'music_rank', label: 'rank', open: (deviceId, title) => goTo('BackSheetPage', { deviceId, title, type: 1 }) },
    { glyph: 'music_playlist', label: 'playlist', open: (deviceId, title) => goTo('BackCategorySheet', { deviceId, title }) },
    { glyph: 'music_singer', label: 'singer', open: (deviceId, title) => goTo('BackSingerPage', { deviceId, title }) },
    { glyph: 'music_audio', label: 'combined_music_radio', open: (deviceId, title) => goTo('BackRadioPage', { deviceId, title }) },
  ],

  songRow: (deviceId, song, from) => ({
    ...backSong(song),
    song,
    onPress(listed = []) {
      const songs = listed.flatMap((row) => (row.song ? [row.song] : []));
      return playBackNewSong(deviceId, song, from.kind === 'search' ? {} : { list: songs, songList: from.kind === 'olderSearch' });
    },
    actions: () => actionsOf(deviceId, song, from),
  }),

  coverOf: getImgUrl,

  folderRow(deviceId, folder, kind) {
    const { id, title, cover, type }: Folder = folders[kind];
    const name = firstText(folder, ...title);
    const picUrl = cover(folder);
    return {
      id: firstText(folder, ...id),
      title: name,
      cover: getImgUrl(folder) || picUrl,
      song: folder,
      onPress: () => goTo('BackSongPage', { deviceId, id: idIn(folder, ...id), title: name, picUrl, type, parentInfo: folder }),
    };
  },
};
