import { useEffect, useEffectEvent, useRef } from 'react';
import { useDeviceFunValMap } from '#/core/home/values';
import { localSonos, sonosPicture, useSonosAddress } from '#/core/lan/sonosDiscovery';
import { musicPlays } from '#/device/music';
import { musicInfo, songKey } from '#/device/musicInfo';
import type { MusicPlace } from '#/device/musicKinds';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { musicControl } from './musicControl';

/** A host's values, its song, and whether it plays. What turns or counts with the music does so while it `moves`: not of a host that is offline. */
export function useMusicInfo(device: DeviceRecord, place?: MusicPlace) {
  const t = useText();
  const values = useDeviceFunValMap(device.uuid);
  const address = useSonosAddress(device.uuid);
  const info = musicInfo(device, values, t, address && ((path) => sonosPicture(address, path)));
  const song = songKey(info);

  // A Sonos player may have started or stopped with the change of song.
  const lastSong = useRef(song);
  useEffect(() => {
    if (lastSong.current !== song) void localSonos(device.uuid).then((player) => player?.refreshPlayState());
    lastSong.current = song;
  }, [device.uuid, song]);

  const plays = musicPlays(device, values, place);
  return { values, info, song, plays, moves: plays && device.online !== false };
}

/** The commands of a host. It is asked for its state once its record is known, which after a link is later than the first render. */
export function useStartedHost(device: DeviceRecord, place?: MusicPlace, starts = true) {
  const control = musicControl(device, place);
  const start = useEffectEvent(() => control.initData());
  const { uuid, pageType, cloudId } = device;
  useEffect(() => {
    if (starts && pageType) start();
  }, [uuid, pageType, cloudId, starts]);
  return control;
}
