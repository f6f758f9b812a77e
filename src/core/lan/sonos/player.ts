// A Sonos player on the home network, with the store following what it confirms and reports. Loaded by `localSonos`.
import type { FunKey } from '#/service/funKey';
import { applyWrites, type FunVal } from '../../home/control';
import { getCurFunVal } from '../../home/values';
import type { LanDevice } from '../lanRequest';
import { sonosClient } from './client';

export type SonosPlayer = ReturnType<typeof sonosPlayer>;

/** By device: the number of its latest track refresh. */
const trackRefreshes = new Map<string, number>();

export function sonosPlayer(deviceId: string, address: LanDevice) {
  const client = sonosClient(address);
  const store = (funNo: FunKey, value: FunVal, hold = true) => applyWrites(deviceId, [{ funNo, value, hold, storeOnly: true }]);

  /** A reading is dropped if the value has changed while it was on its way. */
  async function refresh(funNo: FunKey, read: () => Promise<FunVal | undefined>) {
    const before = getCurFunVal(deviceId, funNo);
    const value = await read();
    if (value !== undefined && getCurFunVal(deviceId, funNo) === before) store(funNo, value);
  }

  /** Resolves to whether the player answered. */
  async function refreshTrack() {
    const refresh = (trackRefreshes.get(deviceId) ?? 0) + 1;
    trackRefreshes.set(deviceId, refresh);
    const position = getCurFunVal(deviceId, 'timeposition');
    const info = await client.getCurrentMusicInfo();
    if (info && trackRefreshes.get(deviceId) === refresh) {
      store('musicinfo', JSON.stringify(info), false);
      if (getCurFunVal(deviceId, 'timeposition') === position) store('timeposition', info.relTime * 1000);
    }
    return !!info;
  }

  const refreshPlayState = () => refresh('playstatus', client.getPlayState);

  return {
    ...client,
    refreshTrack,
    refreshPlayState,
    initSonosLocalData: () =>
      Promise.all([
        refreshTrack(),
        refreshPlayState(),
        refresh('vol', client.getVolume),
        refresh('mute', client.getMute),
        refresh('playmode', client.getPlayMode),
      ]),

    /** Plays an entry of the queue, counted from 1. */
    async seekQueue(track: number) {
      if (!(await client.seekTrack(track))) return false;
      await refreshTrack();
      const plays = await client.play();
      if (plays) store('playstatus', true);
      return plays;
    },

    async playEntry(uri: string, metadata = '') {
      if (!(await client.playMusic(uri, metadata))) return false;
      store('playstatus', true);
      await refreshTrack();
      return true;
    },
  };
}
