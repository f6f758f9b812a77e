import { checkParseInt } from '#/core/format/check';
import { firstText } from '#/device/musicInfo';
import type { ParamsOf } from '#/navigation/goTo';
import { BackSongType, changeBackAudio } from '../library/families/backAudio';
import { SongPage } from '../library/SongPage';
import { useFavourite } from '../library/useFavourite';
import { sheetLists } from '../sheetLists';
import { songsIn } from '../songRow';
import { readListSongs } from './songs';

type Params = ParamsOf<'BackSongPage'>;
type Kind = keyof typeof BackSongType;

/** The host's sets of favourites, with the fields of their records. */
const sets: Partial<Record<Kind, { set: string; id: string; name: string }>> = {
  sheet: { set: 'cloudDissSetList', id: 'id', name: 'dissName' },
  singer: { set: 'cloudSingerSetList', id: 'Fsinger_id', name: 'Fsinger_name' },
  station: { set: 'cloudNetRadioSetList', id: 'radioId', name: 'radioName' },
};

export default function BackSongPage({ params }: { params: Params }) {
  const { deviceId, id, title, picUrl } = params;
  const type = checkParseInt(params.type, BackSongType.sheet);
  const kind = (Object.keys(BackSongType) as Kind[]).find((each) => BackSongType[each] === type) ?? 'sheet';
  const names = sets[kind];
  const favourite = useFavourite(deviceId, {
    question: names && sheetLists.backFavourites,
    isOn: (favourites) => !!names && songsIn(favourites[names.set]).some((folder) => firstText(folder, names.id) === String(id)),
    async change(on) {
      if (!names) return false;
      // A link brings no record.
      const folder = params.parentInfo ?? { [names.id]: id, [names.name]: title };
      const command = { type: on ? 'AddSetToAlbumSetFavorite' : 'DelFavoriteSet', arg: { folderId: 0, [names.set]: [folder] } };
      return changeBackAudio(deviceId, command);
    },
  });
  return (
    <SongPage
      deviceId={deviceId}
      title={title}
      cover={picUrl}
      favourite={favourite}
      load={(read, page) => readListSongs(deviceId, read, kind, id, page)}
    />
  );
}
