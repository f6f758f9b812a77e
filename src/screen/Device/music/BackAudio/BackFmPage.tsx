import { checkParseInt, checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { requestHost } from '#/core/music/hostRequests';
import { firstText, type Song } from '#/device/musicInfo';
import { select } from '#/device/musicSelect';
import type { ParamsOf } from '#/navigation/goTo';
import { toastResult } from '../library/change';
import { StationsPage, type Station } from '../library/StationsPage';
import { songsIn } from '../songRow';

/** The stations of one tuner of a BackAudio host. */
export default function BackFmPage({ params: { deviceId, fmId = 0 } }: { params: ParamsOf<'BackFmPage'> }) {
  // A link brings a text.
  const tuner = checkParseInt(fmId);

  function stationOf({ fmId: Id, freq, freqName }: Song): Station {
    const remove = async () =>
      checkParseInt(checkParseJson(await requestHost(deviceId, { type: 'Del', Id, freq }, { loading: true })).resultCode, -1) === 0;
    const text = firstText({ freq }, 'freq');
    return {
      id: `${firstText({ Id }, 'Id')} ${text}`,
      text,
      note: firstText({ freqName }, 'freqName'),
      playing: text,
      play: () => applyWrites(deviceId, select({ type: 'Fm', Id, freq })),
      remove: () => toastResult(remove()),
    };
  }

  return (
    <StationsPage
      tellsAll
      deviceId={deviceId}
      load={async (read) => ({
        items: songsIn(checkParseJson(await read({ type: 'GetFm', Id: tuner })).fmList).map(stationOf),
        more: false,
      })}
      scan={() => requestHost(deviceId, { type: 'AutoSearch', Id: tuner, Cmd: 'search' }).catch(() => {})}
      scanned={2}
      timeout={20_000}
    />
  );
}
