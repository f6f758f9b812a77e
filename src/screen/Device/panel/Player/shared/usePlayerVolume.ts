import { useRef, useState } from 'react';
import { applyWrites } from '#/core/home/control';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { getDeviceFunValMap } from '#/core/home/values';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { hasLevel, volumeKeyWrites, type Speaker } from '#/device/playerVolume';
import type { DeviceRecord } from '#/service/records';

/** Both requests show their own failure. Without an answer the player speaks for itself. */
async function findSpeaker(player: Partial<DeviceRecord>): Promise<Speaker> {
  const info = await ServiceApi.getPlayerExPageInfo({ deviceId: player.uuid ?? '' }).catch(() => undefined);
  const deviceId = info?.ampDeviceId;
  if (!deviceId) return { device: player, isAmplifier: false };
  const found = await ServiceApi.getDeviceDetail({ deviceId }).catch(() => undefined);
  return { device: { ...(found ?? getDeviceCacheByDeviceId(deviceId)), uuid: deviceId }, isAmplifier: true };
}

export type PlayerVolume = ReturnType<typeof usePlayerVolume>;

/** Which device takes a player's volume, found out once for each screen. Keys that are pressed before that wait for it. */
export function usePlayerVolume(player: Partial<DeviceRecord>) {
  const [visible, setVisible] = useState(false);
  const finding = useRef<Promise<Speaker>>(undefined);
  const { data } = useLoad(() => (finding.current = findSpeaker(player)), [player.uuid]);
  // `player` is looked at anew each time: its record may arrive, or change, after the speaker was found.
  const current = (speaker: Speaker) => (speaker.isAmplifier ? speaker : { ...speaker, device: player });
  const speaker = data && current(data);

  return {
    speaker,
    hasVolFunVal: !!speaker && hasLevel(speaker),
    visible,
    setVisible,
    pressKey: async (direction: 1 | -1) => {
      const found = await finding.current;
      const deviceId = found?.device.uuid;
      if (found && deviceId) applyWrites(deviceId, volumeKeyWrites(current(found), getDeviceFunValMap(deviceId), direction));
    },
  };
}
