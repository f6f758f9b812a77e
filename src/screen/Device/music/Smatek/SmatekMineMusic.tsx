import { useRef } from 'react';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { askHost } from '#/core/music/askHost';
import { useHostAnswer } from '#/core/music/useHostAsk';
import { firstText } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { smatek, SmatekList } from '../library/families/smatek';
import { MinePage } from '../library/MinePage';
import { musicHistory } from '../settings';
import { sheetLists } from '../sheetLists';
import { songsIn } from '../songRow';
import { useRouteHost } from '../useRouteHost';

const PAGE_SIZE = 50;

const membership = {
  request: { funNo: 'getRegisterIotState' },
  parse(content: string) {
    const { code, data } = checkParseJson(content);
    return checkParseInt(code) === 1 ? checkParseInt(checkParseJson(data).residueDay) : 0;
  },
};

export default function SmatekMineMusic({ params: { deviceId } }: { params: ParamsOf<'SmatekMineMusic'> }) {
  const t = useText();
  const user = checkParseJson(useFun(useRouteHost(deviceId), 'userInfo').value);
  const days = useHostAnswer(deviceId, membership).data ?? 0;
  const favouritesId = useRef<string | number>(undefined);
  const { smatekOwn, smatekFavourites } = sheetLists;

  return (
    <MinePage
      deviceId={deviceId}
      account={{
        picture: firstText(user, 'headPic'),
        name: firstText(user, 'nickName'),
        note: days > 0 ? t('remaining_member_days', { count: days }) : t('not_activated'),
      }}
      tabs={[
        {
          label: t('combined_my_collect'),
          marks: 'id',
          load: async (read, page) => {
            // The first of the host's own lists holds the favourites.
            if (page === 1) favouritesId.current ??= idIn(songsIn(await read(smatekOwn.request))[0] ?? {}, 'id');
            const id = favouritesId.current;
            if (id === undefined) return { items: [], more: false };
            const songs = songsIn(await read({ funNo: 'getSongListSong', id, page: page - 1, pageSize: PAGE_SIZE }));
            return {
              items: songs.map((song) => smatek.songRow(deviceId, song, { kind: SmatekList.collected, id })),
              more: songs.length > 0,
            };
          },
        },
        {
          label: t('combined_collect_playlist'),
          emptyText: t('combined_no_yet_playlist'),
          on: smatekFavourites.on,
          load: async (read) => {
            const sheets = smatekFavourites.parse(await read(smatekFavourites.request));
            return { items: sheets.map((sheet) => smatek.folderRow(deviceId, sheet, 'collected')), more: false };
          },
        },
        {
          label: t('self_playlist'),
          emptyText: t('combined_no_yet_playlist'),
          on: smatekOwn.on,
          load: async (read) => {
            const sheets = smatekOwn.parse(await read(smatekOwn.request));
            return { items: sheets.map((sheet) => smatek.folderRow(deviceId, sheet, 'own')), more: false };
          },
        },
      ]}
      onExit={() => {
        musicHistory.set(deviceId, []);
        // The host reports that it is signed out. Whoever waits for its answer waits in vain.
        void askHost(deviceId, { funNo: 'logout' }).catch(() => {});
      }}
    />
  );
}
