import { checkParseInt, checkParseJson } from '#/core/format/check';
import { firstText, type Song } from '#/device/musicInfo';
import type { ParamsOf } from '#/navigation/goTo';
import { changeSmatek, smatek, SmatekList } from '../library/families/smatek';
import { SongPage } from '../library/SongPage';
import { useFavourite } from '../library/useFavourite';
import { sheetLists } from '../sheetLists';
import { songsIn } from '../songRow';

type Params = ParamsOf<'SmatekSongPage'>;

const PAGE_SIZE = 50;

type List = {
  request: (id: Params['id']) => object;
  /** The songs in its answer, and their number if the host tells it. */
  songs?: string;
  total?: (answer: Song) => unknown;
};

const sheet: List = {
  request: (id) => ({ funNo: 'getSongListSong2', id }),
  songs: 'list',
  total: ({ info }) => checkParseJson(info).totalNum,
};

const lists: Partial<Record<number, List>> = {
  [SmatekList.sheet]: sheet,
  [SmatekList.collected]: sheet,
  [SmatekList.own]: sheet,
  [SmatekList.singer]: {
    request: (singerId) => ({ funNo: 'getSingerDetail', singerId, order: 1 }),
    songs: 'songList',
    total: ({ songSum }) => songSum,
  },
  [SmatekList.station]: { request: (id) => ({ funNo: 'getMusicGroupStationsSong', id }) },
  [SmatekList.album]: { request: (albumId) => ({ funNo: 'getAlbumDetail', albumId, albumMId: '' }), songs: 'songInfos' },
  [SmatekList.top]: { request: (id) => ({ funNo: 'getLeaderboardSong', id }) },
};

const other: List = { request: (id) => ({ funNo: 'getSongListSong2', id }) };

export default function SmatekSongPage({ params }: { params: Params }) {
  const { deviceId, id, title, picUrl } = params;
  const type = checkParseInt(params.type, SmatekList.sheet);
  const isDaily = type === SmatekList.daily;
  const favourite = useFavourite(deviceId, {
    question: type === SmatekList.sheet || type === SmatekList.collected ? sheetLists.smatekFavourites : undefined,
    isOn: (collected) => collected.some((each) => firstText(each, 'id') === String(id)),
    change: (collect) => changeSmatek(deviceId, { funNo: 'collectSongList', songListId: id, collect }),
  });
  const { request, songs, total } = lists[type] ?? other;
  return (
    <SongPage
      marks="id"
      deviceId={deviceId}
      title={title}
      cover={picUrl}
      favourite={favourite}
      load={async (read, page) => {
        const asked = isDaily ? { funNo: 'getDailyRecommendedSongs' } : { ...request(id), page: page - 1, pageSize: PAGE_SIZE };
        const answer = checkParseJson(await read(asked));
        const items = songsIn(songs ? answer[songs] : answer).map((song) => smatek.songRow(deviceId, song, { kind: type, id }));
        const sum = checkParseInt(total?.(answer));
        if (sum > 0) return { items, total: sum };
        // A sheet that doesn't tell its number ends with an empty page, any other with a short one.
        return { items, more: !isDaily && (total ? items.length > 0 : items.length >= PAGE_SIZE) };
      }}
    />
  );
}
