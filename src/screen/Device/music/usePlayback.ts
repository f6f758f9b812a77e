import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { tickResync, type Resync } from '#/device/musicClock';
import { reportedSeconds } from '#/device/musicInfo';
import { musicKind } from '#/device/musicKinds';
import type { DeviceRecord } from '#/service/records';
import { musicControl } from './musicControl';
import { useMusicInfo } from './useMusicHost';

/** The position that a host has reported. The screen in front asks for a new one with each song, and some also when they start or stop. */
export function useReportedPosition(device: DeviceRecord) {
  const { values, info, song, plays, moves } = useMusicInfo(device);
  const inFront = useIsFocused();
  const syncedPlay = !!musicKind(device).syncsWithPlay && plays;
  const sync = useEffectEvent(() => musicControl(device).syncTime());
  useEffect(() => {
    if (device.pageType && inFront) sync();
  }, [device.uuid, device.pageType, inFront, song, syncedPlay]);
  return { song, plays, moves, inFront, duration: info.duration, reported: reportedSeconds(device, values, info.duration) };
}

/** The playback clock, in seconds. Its caller renders every second, so call it in the component that shows the time. */
export function usePlayback(device: DeviceRecord) {
  const { song, plays, moves, inFront, duration, reported } = useReportedPosition(device);
  const control = musicControl(device);
  const [clock, setClock] = useState({ song, reported, running: reported });
  if (clock.song !== song || clock.reported !== reported) setClock({ song, reported, running: reported });
  const [dragged, setDragged] = useState<number>();
  const resync = useRef<Resync>({ count: 0 });

  // Counted by the phone's clock, for no timer runs while the app is in the background.
  const countedTo = useRef(0);
  useEffect(() => {
    countedTo.current = Date.now();
  }, [song, reported, plays]);

  const tick = useEffectEvent(() => {
    const now = Date.now();
    const running = clock.running + (now - countedTo.current) / 1000;
    countedTo.current = now;
    setClock((last) => ({ ...last, running }));
    if (dragged !== undefined) return;
    const next = tickResync(resync.current, song, duration > 0 && running >= duration);
    resync.current = next;
    if (next.ask) control.initData(true);
  });

  const ticks = moves && inFront;
  useEffect(() => {
    if (!ticks) return;
    resync.current = { ...resync.current, count: 0 };
    tick();
    const timer = setInterval(() => tick(), 1000);
    return () => clearInterval(timer);
  }, [ticks]);

  return {
    duration,
    elapsed: Math.min(dragged ?? Math.round(clock.running), duration),
    dragging: dragged !== undefined,
    drag: (seconds: number) => setDragged(seconds),
    release: (seconds: number) => {
      setDragged(undefined);
      if (duration === 0) return;
      setClock((last) => ({ ...last, running: seconds }));
      control.seekPosition(seconds, seconds >= duration - 1);
    },
  };
}
