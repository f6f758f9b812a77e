import { useOneAtATime } from '#/common/button/useOneAtATime';
import { emitMsg } from '#/core/events/bus';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { useHostAnswer } from '#/core/music/useHostAsk';
import { firstText, type Song } from '#/device/musicInfo';
import type { ParamsOf } from '#/navigation/goTo';
import { tellResult } from '../library/change';
import { changeSmatek, smatek, SmatekList } from '../library/families/smatek';
import { SongPage } from '../library/SongPage';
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

function useFavourite(type: number, { deviceId, id }: Params) {
  const canBe = type === SmatekList.sheet || type === SmatekList.collected;
  const collected = useHostAnswer(deviceId, sheetLists.smatekFavourites, canBe);
  const oneAtATime = useOneAtATime();
  if (!canBe) return undefined;
  const on = !!collected.data?.some((each) => firstText(each, 'id') === String(id));

  async function toggle() {
    const change = changeSmatek(deviceId, { funNo: 'collectSongList', songListId: id, collect: !on });
    if (await tellResult(change)) emitMsg('refresh_smatek_favsheetList');
  }
  return { on, toggle: () => oneAtATime(toggle) };
}

export default function SmatekSongPage({ params }: { params: Params }) {
  const { deviceId, id, title, picUrl } = params;
  const type = checkParseInt(params.type, SmatekList.sheet);
  const isDaily = type === SmatekList.daily;
  const { request, songs, total } = lists[type] ?? other;
  return (
    <SongPage
      marks="id"
      deviceId={deviceId}
      title={title}
      cover={picUrl}
      favourite={useFavourite(type, params)}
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
