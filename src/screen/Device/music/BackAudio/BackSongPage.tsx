import { useOneAtATime } from '#/common/button/useOneAtATime';
import { emitMsg } from '#/core/events/bus';
import { checkParseInt } from '#/core/format/check';
import { useHostAnswer } from '#/core/music/useHostAsk';
import { firstText } from '#/device/musicInfo';
import type { ParamsOf } from '#/navigation/goTo';
import { tellResult } from '../library/change';
import { BackSongType, changeBackAudio } from '../library/families/backAudio';
import { SongPage } from '../library/SongPage';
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

function useFavourite(kind: Kind, { deviceId, id, title, parentInfo }: Params) {
  const own = sets[kind];
  const favourites = useHostAnswer(deviceId, sheetLists.backFavourites, !!own);
  const oneAtATime = useOneAtATime();
  if (!own) return undefined;
  const on = songsIn(favourites.data?.[own.set]).some((folder) => firstText(folder, own.id) === String(id));

  async function toggle() {
    // A link brings no record.
    const folder = parentInfo ?? { [own!.id]: id, [own!.name]: title };
    const command = { type: on ? 'DelFavoriteSet' : 'AddSetToAlbumSetFavorite', arg: { folderId: 0, [own!.set]: [folder] } };
    if (await tellResult(changeBackAudio(deviceId, command))) emitMsg('refresh_back_favsheetList');
  }
  return { on, toggle: () => oneAtATime(toggle) };
}

export default function BackSongPage({ params }: { params: Params }) {
  const { deviceId, id, title, picUrl } = params;
  const type = checkParseInt(params.type, BackSongType.sheet);
  const kind = (Object.keys(BackSongType) as Kind[]).find((each) => BackSongType[each] === type) ?? 'sheet';
  return (
    <SongPage
      deviceId={deviceId}
      title={title}
      cover={picUrl}
      favourite={useFavourite(kind, params)}
      load={(read, page) => readListSongs(deviceId, read, kind, id, page)}
    />
  );
}
