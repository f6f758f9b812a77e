// The buttons of the quick-control popup for one device. They send what the device's tile sends.
import { Text } from 'react-native';
import { applyWrites } from '#/core/home/control';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { useFun } from '#/core/home/useFun';
import { getDeviceFunValMap, useDeviceFunValMap } from '#/core/home/values';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { climateState, hasThermostat, shownTemperature, stepTemperature } from '#/device/climate';
import { quickMovesOf } from '#/device/curtain';
import { checkHasFun, checkHasFuns } from '#/device/funs';
import { musicPlays } from '#/device/music';
import { hasVolume } from '#/device/musicVolume';
import { playerCommand, playerPlays, playerVolumeCommand, takesTransportKeys } from '#/device/player';
import { volumeKeyWrites } from '#/device/playerVolume';
import { useText } from '#/locales/text';
import { moveFaces, useCurtainMove } from '#/screen/Device/tile/CurtainUnit';
import { useMusicHost } from '#/screen/Device/tile/media/MusicUnit';
import { GlyphButton, PictureButton } from '#/screen/Device/tile/TileButtons';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { SwitchButton } from './buttons';

type Props = { device: DeviceRecord };

/** `isOn` is for a kind whose switch has more than two states. */
function DeviceSwitch({ device, isOn }: Props & { isOn?: boolean }) {
  const { present, on: switched, send } = useFun(device, 'switch');
  const on = isOn ?? switched;
  return present ? <SwitchButton on={on} onPress={() => send(!on)} /> : null;
}

function VolumeKeys({ onStep }: { onStep: (direction: 1 | -1) => void }) {
  const t = useText();
  return (
    <>
      <GlyphButton label={t('volume_down')} glyph="voice_reduce" onPress={() => onStep(-1)} />
      <GlyphButton label={t('volume_up')} glyph="voice_add" onPress={() => onStep(1)} />
    </>
  );
}

/** For air conditioners and floor heating. */
export function ClimateQuickControl({ device }: Props) {
  const styles = useStyles();
  const t = useText();
  const values = useDeviceFunValMap(device.uuid);
  const { on, active } = climateState(device, values);
  const step = (direction: 1 | -1) => applyWrites(device.uuid, stepTemperature(device, getDeviceFunValMap(device.uuid), direction));
  const power = <DeviceSwitch device={device} isOn={on} />;
  if (!hasThermostat(device)) return power;
  return (
    <>
      <GlyphButton label={t('make_cooler')} glyph="aircon_temp_reduce" disabled={!active} onPress={() => step(-1)} />
      <Text style={[styles.temperature, !active && styles.resting]}>{shownTemperature(device, values)}℃</Text>
      <GlyphButton label={t('make_warmer')} glyph="aircon_temp_add" disabled={!active} onPress={() => step(1)} />
      {power}
    </>
  );
}

const windSpeeds = [
  ['wind_speed_low', 'speed_low'],
  ['wind_speed_mid', 'speed_middle'],
  ['wind_speed_high', 'speed_high'],
] as const;

export function FreshAirQuickControl({ device }: Props) {
  const t = useText();
  const send = (value: number) => applyWrites(device.uuid, [{ funNo: 'windspeed', value, hold: true }]);
  return (
    <>
      <DeviceSwitch device={device} />
      {checkHasFun(device, 'windspeed')
        ? windSpeeds.map(([glyph, label], speed) => <GlyphButton key={glyph} label={t(label)} glyph={glyph} onPress={() => send(speed)} />)
        : null}
    </>
  );
}

export function CurtainQuickControl({ device }: Props) {
  const t = useText();
  const move = useCurtainMove(device);
  return quickMovesOf(device).map((way) => (
    <GlyphButton key={way} glyph={moveFaces[way][0]} label={t(moveFaces[way][1])} onPress={() => move(way)} />
  ));
}

export function MusicQuickControl({ device }: Props) {
  const t = useText();
  const plays = musicPlays(device, useDeviceFunValMap(device.uuid), 'tile');
  const control = useMusicHost(device);
  return (
    <>
      <PictureButton label={t('previous_song')} picture="deviceunit/last" onPress={() => control.prevOrNext('prev')} />
      <PictureButton
        label={t(plays ? 'pause' : 'play')}
        picture={plays ? 'deviceunit/pause' : 'deviceunit/playing'}
        onPress={control.togglePlay}
      />
      <PictureButton label={t('next_song')} picture="deviceunit/next" onPress={() => control.prevOrNext('next')} />
      {hasVolume(device) ? <VolumeKeys onStep={control.stepVolume} /> : null}
    </>
  );
}

export function MovieQuickControl({ device }: Props) {
  const t = useText();
  const deviceId = device.uuid;
  const plays = playerPlays(useDeviceFunValMap(deviceId));
  const amplifierId = useLoad((options) => ServiceApi.getPlayerExPageInfo({ deviceId }, options), [deviceId], { retries: true }).data
    ?.ampDeviceId;
  const controllable = takesTransportKeys(device);

  function stepPlayerVolume(direction: 1 | -1) {
    const amplifier = getDeviceCacheByDeviceId(amplifierId);
    // Some amplifiers take a level in place of steps.
    if (amplifier && checkHasFun(amplifier, 'vol') && !checkHasFuns(amplifier, ['volplus', 'volsub'])) {
      const { uuid } = amplifier;
      applyWrites(uuid, volumeKeyWrites({ device: amplifier, isAmplifier: true }, getDeviceFunValMap(uuid), direction));
      return;
    }
    const command = playerVolumeCommand(device, direction, amplifierId);
    applyWrites(command.deviceId, command.writes);
  }

  return (
    <>
      <GlyphButton
        label={t(plays ? 'pause' : 'play')}
        glyph={plays ? 'list_block_curtain_pause' : 'list_block_monitor_play'}
        disabled={!controllable}
        onPress={() => applyWrites(deviceId, playerCommand(device, getDeviceFunValMap(deviceId), 'toggle'))}
      />
      <VolumeKeys onStep={stepPlayerVolume} />
      {controllable ? <DeviceSwitch device={device} /> : null}
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  temperature: { minWidth: size(160), textAlign: 'center', fontSize: size(50), fontVariant: ['tabular-nums'], color: theme.textDefault },
  resting: { color: theme.text9 },
}));
