// The commands of every music host. A Sonos player gets them directly where it can, and through the cloud if it doesn't confirm.
import { app } from '#/core/app';
import { checkParseInt, isRecent } from '#/core/format/check';
import { applyWrites, type Write } from '#/core/home/control';
import { getDeviceFunValMap } from '#/core/home/values';
import type { SonosPlayer } from '#/core/lan/sonos/player';
import { checkSonosLocal, localSonos, searchSonos } from '#/core/lan/sonosDiscovery';
import { ServiceApi } from '#/core/request/ServiceApi';
import { musicPlays, prevOrNext, refusalOf, seekPosition, togglePlay, togglePlayMode, type MusicCommand } from '#/device/music';
import { musicKind, type MusicPlace } from '#/device/musicKinds';
import { changeVolume, isMuted, stepVolume } from '#/device/musicVolume';
import type { DeviceRecord } from '#/service/records';

/** A player answers or is given up sooner. If more time has passed, the phone has slept meanwhile, and nobody expects music any more. */
const COMMAND_LIFETIME_MS = 15_000;

/** Nobody has asked for a refresh, so its failure is not shown. */
const silent = { silent: true };
const ignore = () => {};

export function musicControl(device: DeviceRecord, place: MusicPlace = 'page') {
  const deviceId = device.uuid;
  const kind = musicKind(device, place);
  const values = () => getDeviceFunValMap(deviceId);
  const show = (writes: Write[]) =>
    applyWrites(
      deviceId,
      writes.filter(({ sendOnly }) => !sendOnly).map((write) => ({ ...write, storeOnly: true })),
    );

  /** `direct` is the same command for a Sonos player, which may take seconds. With `changesTrack`, the track is read again after it. */
  function run(command: MusicCommand, direct: (player: SonosPlayer) => Promise<boolean>, changesTrack = false) {
    if (!Array.isArray(command)) return app.toast(app.text(command), 'center');
    if (!checkSonosLocal(deviceId)) return applyWrites(deviceId, command);
    show(command);
    const askedAt = Date.now();
    void localSonos(deviceId).then(async (player) => {
      if (!player || !(await direct(player))) {
        const writes = command.filter(({ storeOnly }) => !storeOnly);
        return isRecent(askedAt, COMMAND_LIFETIME_MS) && applyWrites(deviceId, writes);
      }
      if (changesTrack) await player.refreshTrack();
    });
  }

  async function syncTime() {
    if (kind.sync === 'select') return applyWrites(deviceId, [{ funNo: 'musicselect', value: '-17' }], silent);
    if (kind.sync === 'wise') return ServiceApi.wiseSyncPosition({ deviceId }).then(ignore);
    if (kind.sync === 'service') return ServiceApi.syncPosition({ deviceId }, silent).then(ignore);
    if (await (await localSonos(deviceId))?.refreshTrack()) return;
    const before = values().timeposition;
    const value = await ServiceApi.getSonosCurrentTimePosition({ deviceId }, silent);
    if ((value || value === 0) && values().timeposition === before) show([{ funNo: 'timeposition', value, hold: true }]);
  }

  async function initData(useLocal: boolean) {
    if (kind.sync === 'sonos' && device.cloudId) {
      const player = useLocal ? await localSonos(deviceId) : undefined;
      return player ? player.initSonosLocalData().then(ignore) : searchSonos(deviceId, device.cloudId);
    }
    if (!kind.syncOnly) await ServiceApi.getDeviceDetail({ deviceId }, silent);
    await ServiceApi.syncPosition({ deviceId }, silent);
  }

  const setVolume = (volume: number, zone?: number) =>
    run(changeVolume(device, values(), volume, zone), (player) => player.setVolume(volume));
  const changeMute = (mute: boolean) => run([{ funNo: 'mute', value: mute, hold: true }], (player) => player.setMute(mute));

  return {
    /** Has the host report its state. A Sonos player is searched for, unless `useLocal` is set and its address is known. */
    initData: (useLocal = false) => void initData(useLocal).catch(ignore),
    /** Has the host report its position. */
    syncTime: () => void syncTime().catch(ignore),
    togglePlay: () => {
      const plays = musicPlays(device, values(), place);
      run(togglePlay(device, values(), place), (player) => (plays ? player.pause() : player.play()), !plays);
    },
    prevOrNext: (direction: 'prev' | 'next') => run(prevOrNext(device, values(), direction, place), (player) => player[direction](), true),
    seekPosition: (seconds: number, toEnd = false) => run(seekPosition(device, seconds, toEnd), (player) => player.seek(seconds)),
    togglePlayMode: () => {
      const refusal = refusalOf(device, values(), place);
      if (refusal) return app.toast(app.text(refusal), 'center');
      const writes = togglePlayMode(device, values());
      if (writes.length > 0) run(writes, (player) => player.setPlayMode(checkParseInt(writes[0]?.value)));
    },
    changeVolume: setVolume,
    stepVolume: (direction: 1 | -1) => setVolume(stepVolume(device, values(), direction)),
    changeMute,
    toggleMute: () => changeMute(!isMuted(device, values())),
  };
}
