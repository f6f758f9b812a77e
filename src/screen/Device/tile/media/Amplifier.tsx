import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDevice } from '#/core/home/useDevice';
import { applyWrites } from '#/core/home/control';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useFun } from '#/core/home/useFun';
import { checkHasFun, checkHasFuns, getDeviceFunConfig, getDeviceFunMaxVal } from '#/device/funs';
import { checkParseFloat } from '#/core/format/check';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { useDisabledOperation } from '../context';
import { GlyphButton } from '../TileButtons';
import { VolumeBar } from './VolumeBar';

async function findAmplifier(deviceId: string) {
  const info = await ServiceApi.getPlayerExPageInfo({ deviceId });
  if (!info.showAmp || !info.ampDeviceId) return undefined;
  return ServiceApi.getDeviceDetail({ deviceId: info.ampDeviceId });
}

/** It is bound on another screen, so it is asked for whenever ours comes to the front, and when the player's record changes. */
function useAmplifier(playerId: string) {
  const focused = useIsFocused();
  const onlyShown = useDisabledOperation();
  const player = useDevice(playerId);
  const [amplifier, setAmplifier] = useState<DeviceRecord>();
  useEffect(() => {
    if (!focused || onlyShown) return;
    let wanted = true;
    findAmplifier(playerId).then(
      (found) => wanted && setAmplifier(found),
      // The request shows its own failure.
      () => {},
    );
    return () => void (wanted = false);
  }, [playerId, player, focused, onlyShown]);
  return amplifier;
}

/** The volume of the amplifier that a player sounds through, if there is one. */
export function Amplifier({ playerId }: { playerId: string }) {
  const t = useText();
  const styles = useStyles();
  const amplifier = useAmplifier(playerId);
  const vol = useFun(amplifier, 'vol');
  const mute = useFun(amplifier, 'mute');
  if (!amplifier) return null;

  const send = (funNo: FunKey, value: number | true) => applyWrites(amplifier.uuid, [{ funNo, value, hold: true }]);
  if (checkHasFun(amplifier, 'vol'))
    return (
      <VolumeBar
        device={amplifier}
        glyph={mute.on ? 'list_block_music_vol_mute' : 'list_block_music_vol_add'}
        level={vol.number}
        range={{
          min: vol.minimum,
          max: getDeviceFunMaxVal(amplifier, 'vol', 100),
          step: checkParseFloat(getDeviceFunConfig(amplifier, 'vol')?.step ?? 1, 0.5),
        }}
        locked={mute.on}
        onMute={() => mute.send(!mute.on)}
        onSend={(volume) => send('vol', volume)}
      />
    );
  return checkHasFuns(amplifier, ['volplus', 'volsub']) ? (
    <>
      <GlyphButton label={t('volume_down')} glyph="video_volume_minus" quiet style={styles.down} onPress={() => send('volsub', true)} />
      <GlyphButton label={t('volume_up')} glyph="video_volume_add" quiet style={styles.up} onPress={() => send('volplus', true)} />
    </>
  ) : null;
}

const useStyles = makeStyles((_, size) => ({
  down: { position: 'absolute', bottom: 0, left: size(26) },
  up: { position: 'absolute', bottom: 0, right: size(16) },
}));
