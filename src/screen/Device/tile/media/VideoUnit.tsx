import { CommonImage } from '#/common/display/CommonImage';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap, useDeviceFunValMap } from '#/core/home/values';
import { playerCommand, playerPlays, type PlayerKey } from '#/device/player';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { useStill } from '../context';
import { Tile } from '../Tile';
import { Amplifier } from './Amplifier';
import { MediaWords } from './MediaWords';
import { Transport } from './Transport';
import { useNowPlaying } from './useNowPlaying';

export function VideoUnit({ device }: { device: DeviceRecord }) {
  const { theme } = useTheme(colors);
  const t = useText();
  const styles = useStyles();
  const still = useStill();
  const plays = playerPlays(useDeviceFunValMap(device.uuid));
  const { name, smallPoster } = useNowPlaying(device);
  const press = (key: PlayerKey) => () => applyWrites(device.uuid, playerCommand(device, getDeviceFunValMap(device.uuid), key));
  const keys = (
    <>
      <Transport of="film" plays={plays} onBack={press('rewind')} onToggle={press('toggle')} onForward={press('forward')} />
      <Amplifier playerId={device.uuid} />
    </>
  );
  return (
    <Tile device={device} shape="wide" halo={{ color: theme.screenGlow, strength: Number(plays) }} buttons={keys}>
      <CommonImage name="deviceunit/videoplayer" uri={smallPoster} fit="cover" style={styles.poster} />
      <MediaWords device={device} playing={name || t('none_song')} width={still ? 470 : 284} />
    </Tile>
  );
}

const useStyles = makeStyles((_, size) => ({
  poster: { position: 'absolute', top: size(26), left: size(30), width: size(80), height: size(90), borderRadius: size(12) },
}));
