import { applyWrites } from '#/core/home/control';
import { useDeviceFunValMap } from '#/core/home/values';
import { getVolIconName } from '#/device/musicVolume';
import { isMuted, levelOf, levelRange, levelWrites, muteWrites, type Speaker } from '#/device/playerVolume';
import { VolumeSheet } from '../../kit/VolumeSheet';
import type { PlayerVolume } from './usePlayerVolume';

const unknown: Speaker = { device: {}, isAmplifier: false };

/** The volume sheet of a player's screens. Each has one, for the phone's volume keys. It stays hidden for a device that only takes steps. */
export function VideoVolumeModal({ volume }: { volume: PlayerVolume }) {
  const { speaker = unknown, hasVolFunVal, visible, setVisible, pressKey } = volume;
  const { device } = speaker;
  const deviceId = device.uuid ?? '';
  const values = useDeviceFunValMap(deviceId);
  const muted = isMuted(speaker, values);
  const canMute = muteWrites(speaker, true).length > 0;
  return (
    <VolumeSheet
      visible={visible && hasVolFunVal}
      onVisible={setVisible}
      label={device.desc}
      level={levelOf(speaker, values)}
      range={levelRange(speaker)}
      glyph={muted ? 'list_block_music_vol_mute' : getVolIconName({}, {}, levelOf(speaker, values))}
      mute={canMute ? { on: muted, toggle: () => applyWrites(deviceId, muteWrites(speaker, !muted)) } : undefined}
      onLevel={(level) => applyWrites(deviceId, levelWrites(speaker, values, level))}
      onKey={(direction) => void pressKey(direction)}
    />
  );
}
