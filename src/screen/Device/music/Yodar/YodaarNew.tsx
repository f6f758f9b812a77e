import { useEffect, useEffectEvent, useState } from 'react';
import { Loading } from '#/common/overlay/Loading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { addListener } from '#/core/events/bus';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { applyWrites, type Write } from '#/core/home/control';
import { useFunChange } from '#/core/home/useFunChange';
import { getDeviceFunValMap, useDeviceFunValMap } from '#/core/home/values';
import { HOST_TIMEOUT } from '#/core/music/hostRequests';
import { useHostAnswer } from '#/core/music/useHostAnswer';
import { getDeviceFunValidValsArray } from '#/device/funs';
import { isSingleChannel, switchOn } from '#/device/music';
import { firstText } from '#/device/musicInfo';
import { withOwnPictures } from '#/device/musicLibrary';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { usePoll } from '#/platform/usePoll';
import { usePageDevice } from '../../page/context';
import { yodar } from '../library/families/yodar';
import { CardSection } from '../panel/CardSection';
import { LibraryPanel } from '../panel/LibraryPanel';
import { songsIn } from '../songRow';
import { areasOf, cardsOf } from './home';
import { folder, rootFolder } from './nodes';

const LIBRARY = '5';
const HIDDEN = ['241', '8'];
const ORDER = [LIBRARY, '0', '1', '3', '4', '2'];

const pages: Partial<Record<string, (deviceId: string) => void>> = {
  0: (deviceId) => goTo('LocalSong', { deviceId }),
  1: (deviceId) => goTo('FmPage', { deviceId }),
  2: (deviceId) => goTo('FmDetail', { deviceId }),
  3: (deviceId) => goTo('NetworkFm', { deviceId }),
  4: (deviceId) => goTo('FmDetail', { deviceId }),
};

function openSource(deviceId: string, value: string) {
  applyWrites(deviceId, [{ funNo: 'source', value }]);
  pages[value]?.(deviceId);
}

/** The host's storage and radio play on without it. */
const accountScreens = ['SheetPage', 'SongPage', 'NewSong', 'Singer', 'CategorySheet', 'MineMusic'] as const;

const isSignedIn = (account: string | undefined) => checkParseInt(checkParseJson(account).userLogin) === 1;
const askAccount: Write = { funNo: 'qqmusic_vip', value: true, sendOnly: true };
const askStatus: Write = { funNo: 'qqmusic_status', value: true, sendOnly: true };

const codeIn = (value: unknown) => firstText(checkParseJson(value), 'qrCodeUrl');

/** A sign-in runs from the tap until the host reports its end. The code of an earlier one can't be scanned any more. */
function useSignIn(deviceId: string) {
  const [run, setRun] = useState<{ oldCode: string }>();
  const stored = codeIn(useDeviceFunValMap(deviceId).qqmusic_login);
  const code = run && stored !== run.oldCode ? stored : '';

  // A host whose code still holds reports the same one again.
  useEffect(() => {
    const listener = addListener(`device_report_${deviceId}`, ({ qqmusic_login }) => {
      if (codeIn(qqmusic_login)) setRun((last) => last && { ...last, oldCode: '' });
    });
    return () => listener.remove();
  }, [deviceId]);

  const waits = !!run && !code;
  useEffect(() => {
    if (!waits) return undefined;
    const overlay = Loading.show();
    const timer = setTimeout(() => overlay.close(), HOST_TIMEOUT);
    return () => {
      clearTimeout(timer);
      overlay.close();
    };
  }, [waits, run]);

  usePoll(!!run, 2000, () => applyWrites(deviceId, [askStatus, askAccount], { silent: true }));
  useFunChange(deviceId, 'qqmusic_status', (status) => {
    if (!run || checkParseInt(status) !== 1) return;
    applyWrites(deviceId, [askAccount]);
    setRun(undefined);
  });
  function start() {
    setRun({ oldCode: stored || (run?.oldCode ?? '') });
    applyWrites(deviceId, [{ funNo: 'qqmusic_login', value: true }]);
  }
  return { code, start, refresh: start, end: () => setRun(undefined) };
}

/** The page of a Yodar host. */
export default function YodaarNew() {
  const t = useText();
  const device = usePageDevice();
  const deviceId = device.uuid;
  const values = useDeviceFunValMap(deviceId);
  const signedIn = isSignedIn(values.qqmusic_vip);
  const isService = isSingleChannel(values);
  const signIn = useSignIn(deviceId);
  const folders = useHostAnswer(deviceId, rootFolder, signedIn);

  const start = useEffectEvent(() => applyWrites(deviceId, [...switchOn(getDeviceFunValMap(deviceId)), askAccount], { silent: true }));
  useEffect(() => void start(), [deviceId]);

  const sources = getDeviceFunValidValsArray(device, 'source')
    .filter(({ value }) => !HIDDEN.includes(value))
    .sort((one, other) => ORDER.indexOf(one.value) - ORDER.indexOf(other.value))
    .map(({ value, name }) => ({ name, current: value === LIBRARY, open: () => openSource(deviceId, value) }));

  return (
    <LibraryPanel
      alwaysSearchable
      device={device}
      account={{
        signedIn,
        isSignedIn,
        funNo: 'qqmusic_vip',
        picture: firstText(checkParseJson(values.qqmusic_vip), 'headPic'),
        open: () => goTo('MineMusic', { deviceId }),
        screens: accountScreens,
      }}
      signIn={signIn}
      onSignedIn={signIn.end}
      sources={sources}
      openSearch={() => goTo('Search', { deviceId })}
      areas={areasOf(deviceId, isService, folders.data ?? [], t)}
      onRefresh={() => void folders.reload()}
    >
      {(round) =>
        // Without the folders no card knows what to load.
        folders.failed && !folders.data ? (
          <LoadFailed retry={(how) => void folders.reload(how)} />
        ) : (
          cardsOf(isService, folders.data ?? []).map(({ label, id, isRecommand }) => (
            <CardSection
              // `id` is part of the key, so that the card loads again when its folder becomes known.
              key={`${label} ${id}`}
              deviceId={deviceId}
              title={t(label)}
              load={async (read) => {
                if (id === undefined) return [];
                const nodes = songsIn(checkParseJson(await read(folder(id)({ begin: 0, size: 6 }))).nodeList);
                return (isRecommand && !isService ? withOwnPictures(nodes) : nodes).map((node) =>
                  yodar.folderRow(deviceId, node, 'folder'),
                );
              }}
              onMore={() => goTo('SheetPage', { deviceId, id, title: t(label), isRecommand })}
              round={round}
            />
          ))
        )
      }
    </LibraryPanel>
  );
}
