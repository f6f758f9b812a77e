import { useState } from 'react';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { requestHost } from '#/core/music/hostRequests';
import { useHostAnswer } from '#/core/music/useHostAnswer';
import { firstText } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { smatek } from '../library/families/smatek';
import { MinePage } from '../library/MinePage';
import { musicHistory } from '../settings';
import { sheetLists } from '../sheetLists';
import { useRouteHost } from '../useRouteHost';
import { favouriteSongs } from './lists';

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
  const [loadFavourites] = useState(() => favouriteSongs(deviceId));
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
          load: loadFavourites,
        },
        {
          label: t('combined_collect_playlist'),
          emptyText: t('combined_no_yet_playlist'),
          shows: 'playLists',
          load: async (read) => {
            const sheets = smatekFavourites.parse(await read(smatekFavourites.request));
            return { items: sheets.map((sheet) => smatek.folderRow(deviceId, sheet, 'collected')), more: false };
          },
        },
        {
          label: t('self_playlist'),
          emptyText: t('combined_no_yet_playlist'),
          shows: 'playLists',
          load: async (read) => {
            const sheets = smatekOwn.parse(await read(smatekOwn.request));
            return { items: sheets.map((sheet) => smatek.folderRow(deviceId, sheet, 'own')), more: false };
          },
        },
      ]}
      onExit={() => {
        musicHistory.set(deviceId, []);
        // The host reports that it is signed out. Whoever waits for its answer waits in vain.
        void requestHost(deviceId, { funNo: 'logout' }).catch(() => {});
      }}
    />
  );
}
