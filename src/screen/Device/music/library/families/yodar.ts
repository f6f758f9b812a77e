import { app } from '#/core/app';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap } from '#/core/home/values';
import { isSingleChannel, sourceOf } from '#/device/music';
import { firstText, type Song } from '#/device/musicInfo';
import { holdsSheets, idIn, ownPicture, yodarSong } from '#/device/musicLibrary';
import { playSongId } from '#/device/musicSelect';
import type { TextKey } from '#/locales/text';
import { goTo, push } from '#/navigation/goTo';
import type { RowAction } from '../../RowMenu';
import { sheetLists } from '../../sheetLists';
import { chooseSheet } from '../chooseSheet';
import type { Family, SongsFrom } from '../family';

/** The parameter `type` of `SongPage`. */
export const YodarList = { library: 1, favourites: 2, own: 3 } as const;

/** The values of `option` in a change of the host's own lists. */
export const YodarOption = { create: 0, remove: 1, rename: 2, addSong: 3, removeSong: 4 } as const;

const LIBRARY = 5;
const IN_PARTY = 2;

/** The hosts of this type show the music service's own folders. */
export const hasServiceLayout = (deviceId: string) => isSingleChannel(getDeviceFunValMap(deviceId));

/** The host doesn't confirm a change. So this tells only that it was sent; else the user has been told already. */
export async function changeYodar(deviceId: string, change: object, done: TextKey = 'operation_success') {
  const sent = await applyWrites(deviceId, [{ funNo: 'musiclistop', value: JSON.stringify(change) }]).sent;
  if (sent) app.toast(app.text(done));
  return sent;
}

async function like(deviceId: string, song: Song, like: boolean) {
  const value = JSON.stringify({ like: String(like), id: song.id });
  const { sent } = applyWrites(deviceId, [{ funNo: 'playfav', value, sendOnly: true }]);
  if (await sent) app.toast(app.text('operation_success'));
  return sent;
}

function actionsOf(deviceId: string, song: Song, { kind, id }: SongsFrom<number>): RowAction<unknown>[] {
  const inParty = () => (checkParseInt(getDeviceFunValMap(deviceId).chsameplay) === IN_PARTY ? app.text('fav_tip') : undefined);
  const fromOtherSource = () => (sourceOf(getDeviceFunValMap(deviceId)) !== LIBRARY ? app.text('souce_fav_tip') : undefined);
  if (kind === YodarList.own)
    return [
      {
        label: app.text('combined_delete_song'),
        run: async () => (await changeYodar(deviceId, { option: YodarOption.removeSong, id, mediaId: song.id })) && 'gone',
      },
    ];
  if (kind === YodarList.favourites)
    return [{ label: app.text('cancel_fav'), refusal: inParty, run: async () => (await like(deviceId, song, false)) && 'gone' }];
  return [
    {
      label: app.text(hasServiceLayout(deviceId) ? 'collect' : 'collect_local'),
      refusal: () => inParty() || fromOtherSource(),
      run: () => void like(deviceId, song, true),
    },
    {
      label: app.text('collect_local_list'),
      refusal: inParty,
      async run() {
        const chosen = await chooseSheet(deviceId, 'collect_local_list', sheetLists.yodar, { empty: 'add_sheet_tip' });
        if (chosen) await changeYodar(deviceId, { option: YodarOption.addSong, id: chosen.id, mediaId: song.id }, 'add_success');
      },
    },
  ];
}

export const yodar: Family<number, 'folder' | 'own'> = {
  /** They come from the host. */
  areas: [],

  songRow: (deviceId, song, from) => ({
    ...yodarSong(song),
    song,
    onPress: () => applyWrites(deviceId, playSongId(song.id, from.id ?? '')),
    actions: () => actionsOf(deviceId, song, from),
  }),

  coverOf: (song) => firstText(song, 'picUrl'),

  folderRow(deviceId, folder, kind) {
    const id = idIn(folder, 'id');
    const title = firstText(folder, 'name');
    const picUrl = firstText(folder, 'picUrl');
    const picture = ownPicture(picUrl, folder.picFlag);
    const isOwn = kind === 'own';
    return {
      id: firstText(folder, 'id'),
      title,
      cover: picture ? '' : picUrl,
      picture,
      song: folder,
      onPress: () =>
        !isOwn && holdsSheets(folder)
          ? push('SheetPage', { deviceId, id, title })
          : goTo('SongPage', { deviceId, id, title, picUrl, type: isOwn ? YodarList.own : YodarList.library, picFlag: picture ? 1 : 0 }),
    };
  },
};
