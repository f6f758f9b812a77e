import { useEffect, useEffectEvent, useState } from 'react';
import { invalidate } from '#/core/events/changes';
import { checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { getDeviceFunValMap } from '#/core/home/values';
import { requestHost, HOST_ERROR } from '#/core/music/hostRequests';
import { useHostAnswer } from '#/core/music/useHostAnswer';
import { getDeviceFunValidValsArray } from '#/device/funs';
import { switchOn } from '#/device/music';
import { firstText } from '#/device/musicInfo';
import { isForbidden } from '#/device/musicSelect';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { usePageDevice } from '../../page/context';
import { backAudio, BackSongType } from '../library/families/backAudio';
import { CardSection } from '../panel/CardSection';
import { LibraryPanel } from '../panel/LibraryPanel';
import { songsIn } from '../songRow';
import { accountQuestion } from './account';

const LIBRARY = '1';

/** The values of `source` that the app doesn't offer. */
const HIDDEN = ['3', '4', '5', '6', '7'];

const pages: Partial<Record<string, (deviceId: string) => void>> = {
  8: (deviceId) => goTo('BackFmDetail', { deviceId }),
  9: (deviceId) => goTo('BackFmDetail', { deviceId }),
  10: (deviceId) => goTo('BackFmPage', { deviceId, fmId: 0 }),
  11: (deviceId) => goTo('BackFmPage', { deviceId, fmId: 1 }),
};

/** The library stays on this page, and the host's own music is played from its own. For the others the host changes its source. */
function openSource(deviceId: string, value: string) {
  if (value === LIBRARY) return;
  if (value === '2') return goTo('BackLocalPage', { deviceId });
  applyWrites(deviceId, [{ funNo: 'source', value, hold: true }]);
  pages[value]?.(deviceId);
}

const isSignedIn = (value: string | undefined) => checkTrueOrFalse(value);

/** The page of the newer BackAudio host. */
export default function BackAudioNew() {
  const t = useText();
  const device = usePageDevice();
  const deviceId = device.uuid;
  const signedIn = isSignedIn(useFun(device, 'qqmusic_status').value);
  const user = useHostAnswer(deviceId, accountQuestion, signedIn);
  const [code, setCode] = useState('');

  const wake = useEffectEvent(() => applyWrites(deviceId, switchOn(getDeviceFunValMap(deviceId)), { silent: true }));
  useEffect(() => void wake(), [deviceId]);

  async function askCode() {
    const request = { type: 'LoginState', switchAccount: true };
    const content = await requestHost(deviceId, request, { loading: true }).catch(() => HOST_ERROR);
    if (content !== HOST_ERROR) setCode(firstText(checkParseJson(content), 'qrcode'));
  }

  const sources = getDeviceFunValidValsArray(device, 'source')
    .filter(({ value }) => !HIDDEN.includes(value))
    .map(({ value, name }) => ({ name, current: value === LIBRARY, open: () => openSource(deviceId, value) }));
  const lists = [t('recommend'), t('LIST')] as const;
  return (
    <LibraryPanel
      device={device}
      account={{
        signedIn,
        isSignedIn,
        funNo: 'qqmusic_status',
        picture: firstText(user.data ?? {}, 'pic'),
        open: () => goTo('BackMineMusic', { deviceId, userInfo: user.data }),
      }}
      signIn={{ code, start: askCode, refresh: askCode }}
      onSignedIn={() => {
        setCode('');
        invalidate('playLists');
      }}
      sources={sources}
      openSearch={() => goTo('BackSearch', { deviceId })}
      areas={backAudio.areas.map(({ glyph, label, open }) => ({ glyph, label: t(label), open: () => open(deviceId, t(label)) }))}
      onRefresh={() => invalidate('playLists')}
    >
      {(round) => (
        <>
          <CardSection
            deviceId={deviceId}
            title={lists[0]}
            load={async (read) =>
              songsIn(checkParseJson(await read({ type: 'NewSong' })).songList)
                .filter((song) => !isForbidden(song))
                .map((song) => ({ ...backAudio.songRow(deviceId, song, { kind: 'newSongs' }), cover: backAudio.coverOf(song) }))
            }
            onMore={() => goTo('BackSongPage', { deviceId, title: lists[0], type: BackSongType.newSongs, id: '', picUrl: '' })}
            round={round}
          />
          <CardSection
            deviceId={deviceId}
            title={lists[1]}
            load={async (read) =>
              songsIn(checkParseJson(await read({ type: 'TopList' })).TopListCate)
                .flatMap(({ List }) => songsIn(List))
                .map((list) => backAudio.folderRow(deviceId, list, 'topList'))
            }
            onMore={() => goTo('BackSheetPage', { deviceId, title: lists[1], type: 1 })}
            round={round}
          />
        </>
      )}
    </LibraryPanel>
  );
}
