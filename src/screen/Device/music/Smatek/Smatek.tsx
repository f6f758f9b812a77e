import { useEffect, useState } from 'react';
import { invalidate } from '#/core/events/changes';
import { checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useDeviceFunValMap } from '#/core/home/values';
import { requestHost, HOST_ERROR } from '#/core/music/hostRequests';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { ServiceApi } from '#/core/request/ServiceApi';
import { firstText, type Song } from '#/device/musicInfo';
import { useText, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { usePoll } from '#/platform/usePoll';
import { usePageDevice } from '../../page/context';
import { smatek, SmatekList } from '../library/families/smatek';
import { CardSection } from '../panel/CardSection';
import { LibraryPanel } from '../panel/LibraryPanel';
import { songsIn, type SongRow } from '../songRow';

type Card = {
  label: TextKey;
  funNo: string;
  row: (deviceId: string, record: Song) => SongRow;
  more: (deviceId: string, title: string) => void;
};

/** `type` is that of `SmatekSheetPage`. */
const sheets = (label: TextKey, funNo: string, kind: 'sheetCard' | 'topListCard', type: number): Card => ({
  label,
  funNo,
  row: (deviceId, sheet) => smatek.folderRow(deviceId, sheet, kind),
  more: (deviceId, title) => goTo('SmatekSheetPage', { deviceId, title, type }),
});

const cards: Card[] = [
  {
    label: 'recommend',
    funNo: 'getDailyRecommendedSongs',
    row: (deviceId, song) => ({
      ...smatek.songRow(deviceId, song, { kind: SmatekList.daily, id: '' }),
      cover: smatek.coverOf(song),
    }),
    more: (deviceId, title) => goTo('SmatekSongPage', { deviceId, id: '', title, picUrl: '', type: SmatekList.daily }),
  },
  sheets('LIST', 'getLeaderboard', 'topListCard', 2),
  sheets('latest_playlist', 'getTheLatestSongList', 'sheetCard', 1),
  sheets('hottest_playlist', 'getTheHottestSongList', 'sheetCard', 3),
];

const isSignedIn = (value: string | undefined) => checkTrueOrFalse(value);

/** The page of a Smatek host. */
export default function Smatek() {
  const t = useText();
  const device = usePageDevice();
  const deviceId = device.uuid;
  const values = useDeviceFunValMap(deviceId);
  const signedIn = isSignedIn(values.isLogin);
  const [signIn, setSignIn] = useState<Song>();

  const sync = () => applyWrites(deviceId, [{ funNo: 'sync', value: true }]);
  useEffect(() => void applyWrites(deviceId, [{ funNo: 'sync', value: true }], { silent: true }), [deviceId]);

  function refresh() {
    sync();
    invalidate('playLists');
  }

  async function askCode() {
    const content = await requestHost(deviceId, { funNo: 'getLoginQrCode' }, { loading: true }).catch(() => HOST_ERROR);
    if (content !== HOST_ERROR) setSignIn(checkParseJson(content));
  }

  const code = signIn ? firstText(signIn, 'qrCode') : '';
  // The host looks whether the code has been scanned only when it is asked. It tells the result by a function.
  usePoll(!!code && !signedIn, 1000, () => {
    const { token = '', authCode = '' } = signIn ?? {};
    const funVal = JSON.stringify({ funNo: 'checkLoginQrCode', token, authCode });
    return ServiceApi.downGetResource({ deviceId, funVal }, { silent: true }).catch(() => {});
  });

  const load = ({ funNo, row }: Card) =>
    async function (read: ReadHost, isRefresh: boolean) {
      return songsIn(await read({ funNo, isRefresh })).map((record) => row(deviceId, record));
    };

  return (
    <LibraryPanel
      device={device}
      account={{
        signedIn,
        isSignedIn,
        funNo: 'isLogin',
        picture: firstText(checkParseJson(values.userInfo), 'headPic'),
        open: () => goTo('SmatekMineMusic', { deviceId }),
      }}
      signIn={{ code, start: askCode, refresh: askCode }}
      onSignedIn={() => {
        setSignIn(undefined);
        refresh();
      }}
      openSearch={() => goTo('SmatekSearch', { deviceId })}
      areas={smatek.areas.map(({ glyph, label, open }) => ({ glyph, label: t(label), open: () => open(deviceId, t(label)) }))}
      onRefresh={refresh}
    >
      {(round) =>
        cards.map((card) => (
          <CardSection
            key={card.funNo}
            deviceId={deviceId}
            title={t(card.label)}
            load={load(card)}
            onMore={() => card.more(deviceId, t(card.label))}
            round={round}
          />
        ))
      }
    </LibraryPanel>
  );
}
