import { useEffect } from 'react';
import { pollUntil } from '#/core/loading/pollUntil';
import { ServiceApi } from '#/core/request/ServiceApi';

const syncFun = (deviceId: string, funNo: string) => ServiceApi.syncFun({ deviceId, funNo });

/** Has the player report what it plays when its page opens, and where that stands each time it begins to run. */
export function useFilmSync(deviceId: string | undefined, runs: boolean, duration: number) {
  useEffect(() => {
    if (deviceId) void syncFun(deviceId, 'playinfo');
  }, [deviceId]);
  useEffect(() => {
    if (!deviceId || !runs) return;
    const leaving = new AbortController();
    void pollUntil({
      ask: () => syncFun(deviceId, 'playpos'),
      every: 1000,
      until: ({ code }) => code === '200' || undefined,
      onFailure: 'ignore',
      signal: leaving.signal,
    });
    return () => leaving.abort();
  }, [deviceId, runs, duration]);
}
