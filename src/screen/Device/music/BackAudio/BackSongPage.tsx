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
import { PAGE_SIZE, readSongs } from './songs';

type Params = ParamsOf<'BackSongPage'>;
type Kind = keyof typeof BackSongType;

const lists = {
  sheet: { type: 'DissSong', songs: 'list', total: 'songNum' },
  newSongs: { type: 'NewSong', songs: 'songList' },
  topList: { type: 'TopListSong', songs: 'list', total: 'total_song_num' },
  singer: { type: 'SingerSong', songs: 'list', total: 'total' },
  station: { type: 'RadioSong', songs: 'songs' },
  own: { type: 'favoriteSong', songs: 'mediaList', total: 'total' },
} satisfies Record<Kind, { type: string; songs: string; total?: string }>;

function requestFor(kind: Kind, id: Params['id'], pageNum: number) {
  const [{ type }, pages] = [lists[kind], { pageNum, pageSize: PAGE_SIZE }];
  if (kind === 'newSongs') return { type };
  if (kind === 'station') return { type, Id: id };
  if (kind === 'own') return { type, mediaSrc: 'cloudMusic', ...pages, folderId: id };
  return { type, Id: id, ...(kind === 'singer' && { order: 'quality' }), ...pages };
}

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
  const kind = (Object.keys(lists) as Kind[]).find((each) => BackSongType[each] === type) ?? 'sheet';
  return (
    <SongPage
      deviceId={deviceId}
      title={title}
      cover={picUrl}
      favourite={useFavourite(kind, params)}
      load={(read, page) => readSongs(deviceId, read, requestFor(kind, id, page), lists[kind], { kind, id }, page)}
    />
  );
}
