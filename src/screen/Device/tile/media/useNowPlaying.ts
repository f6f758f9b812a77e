import { useEffect, useState } from 'react';
import { useDevice } from '#/core/home/useDevice';
import { useDeviceFunValMap } from '#/core/home/values';
import { playingOf } from '#/device/player';
import type { DeviceRecord } from '#/service/records';
import type { NowPlaying } from './lookUp';

const loadLookUp = () => import('./lookUp');

/** What a video player plays. Until a look-up answers, and when it fails, the last one stays. */
export function useNowPlaying(device: DeviceRecord): NowPlaying {
  const values = useDeviceFunValMap(device.uuid);
  const { by, text } = playingOf(device, values);
  const { ip, sn } = useDevice(device.uuid, by === 'movie' || by === 'title').properties ?? {};
  const [found, setFound] = useState<NowPlaying>({});
  if (by === 'name' && (found.name !== text || found.smallPoster)) setFound({ name: text });

  // A film or a clip is looked up once; whether a video is still loaded can change with any value.
  const occasion = by === 'title' ? values : undefined;
  useEffect(() => {
    if (by === 'name') return;
    const asking = new AbortController();
    loadLookUp()
      .then(({ lookUp }) => (asking.signal.aborted ? undefined : lookUp(by, text, { ip, sn }, asking.signal)))
      .then(
        (answer) => answer && !asking.signal.aborted && setFound(answer),
        () => {},
      );
    return () => asking.abort();
  }, [by, text, ip, sn, occasion]);

  return found;
}
