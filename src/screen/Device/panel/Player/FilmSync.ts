import { useEffect } from 'react';
import { useDeviceFunValMap } from '#/core/home/values';
import { pollUntil } from '#/core/loading/pollUntil';
import { useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { filmOf } from '#/device/playerFilm';
import type { FunKey } from '#/service/funKey';
import { usePageDevice } from '../../page/context';

const syncFun = (deviceId: string, funNo: FunKey) => ServiceApi.syncFun({ deviceId, funNo });

/** Has the player report what it plays when its page opens, and where that stands each time it begins to run. Draws nothing. */
export function FilmSync() {
  const device = usePageDevice();
  const deviceId = device.uuid;
  const { runs = false, duration, id } = filmOf(device, useDeviceFunValMap(deviceId)) ?? {};
  useEffect(() => {
    if (deviceId) void syncFun(deviceId, 'playinfo');
  }, [deviceId]);
  useEffect(() => {
    if (!deviceId || !runs) return;
    const leaving = new AbortController();
    void pollUntil({
      request: () => syncFun(deviceId, 'playpos'),
      every: 1000,
      until: ({ code }) => code === '200' || undefined,
      onFailure: 'ignore',
      signal: leaving.signal,
    });
    return () => leaving.abort();
  }, [deviceId, runs, duration, id]);
  // After a sleep of the phone, a position that was reported before it may come last.
  useOnEvents(['cloud_registered'], () => {
    if (deviceId && runs) void syncFun(deviceId, 'playpos');
  });
  return null;
}
