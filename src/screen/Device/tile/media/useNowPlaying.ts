import { useEffect, useState } from 'react';
import { useDevice } from '#/core/home/useDevice';
import { useDeviceFunValMap } from '#/core/home/values';
import { playingOf, type Playing } from '#/device/player';
import type { DeviceRecord } from '#/service/records';
import type { NowPlaying } from './lookUp';

const loadLookUp = () => import('./lookUp');

/** What is known of the film or clip that a player names. It belongs to that id: a new one starts with nothing. */
export function useFilmFacts({ by, text }: Playing, sn: string | undefined): NowPlaying {
  const key = `${by} ${sn} ${text}`;
  const [found, setFound] = useState<NowPlaying & { key: string }>();
  const isNamed = (by === 'movie' || by === 'clip') && text !== '';
  useEffect(() => {
    if (!isNamed) return;
    let wanted = true;
    loadLookUp()
      .then(({ lookUp }) => lookUp(by, text, sn))
      .then(
        (answer) => wanted && answer && setFound({ ...answer, key }),
        () => {},
      );
    return () => void (wanted = false);
  }, [isNamed, by, text, sn, key]);
  if (!isNamed) return { name: text };
  return found?.key === key ? found : {};
}

/** A title holds only while the player itself says that a video is loaded. That can change with any of its values. */
function useLoaded(ip: string | undefined, title: string | undefined, occasion: unknown) {
  const [loaded, setLoaded] = useState(false);
  useEffect(() => {
    if (!title) return;
    const asking = new AbortController();
    loadLookUp()
      .then(({ hasVideo }) => hasVideo(ip, asking.signal))
      .then(
        (answer) => answer !== undefined && !asking.signal.aborted && setLoaded(answer),
        () => {},
      );
    return () => asking.abort();
  }, [ip, title, occasion]);
  return loaded;
}

/** What a video player's tile says that it plays. */
export function useNowPlaying(device: DeviceRecord): NowPlaying {
  const values = useDeviceFunValMap(device.uuid);
  const playing = playingOf(device, values);
  const { by, text } = playing;
  const { ip, sn } = useDevice(device.uuid, by === 'movie' || by === 'title').properties ?? {};
  const facts = useFilmFacts(playing, sn);
  const loaded = useLoaded(ip, by === 'title' ? text : undefined, values);
  return by === 'title' && !loaded ? {} : facts;
}
