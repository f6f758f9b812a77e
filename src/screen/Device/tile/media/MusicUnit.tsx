import { View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { useFun } from '#/core/home/useFun';
import { useLoad, useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { checkHasFun } from '#/device/funs';
import { hasPowerCorner } from '#/device/music';
import { getVolIconName, hasZones, volumeOf, volumeRange } from '#/device/musicVolume';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { TurningCover } from '../../music/Turning';
import { useMusicInfo, useStartedHost } from '../../music/useMusicHost';
import { colors } from '../colors';
import { useDisabledOperation, useStill } from '../context';
import { Tile } from '../Tile';
import { MediaWords } from './MediaWords';
import { Transport } from './Transport';
import { VolumeBar } from './VolumeBar';

type Props = { device: DeviceRecord };

/** Starts a host, and gives the commands of its tile. `awaitsRange`: the service has yet to say how loud it goes. */
export function useMusicHost(device: DeviceRecord) {
  const control = useStartedHost(device, 'tile', !useStill());
  const deviceId = device.uuid;
  // For zones that stands in the properties, which no list has. The answer goes into the device's record.
  const knowsRange = !hasZones(device) || !!device.properties;
  const load = async () => ServiceApi.getDeviceProperties({ deviceId }, { silent: true });
  const { loading, failed } = useLoad(async () => (knowsRange ? undefined : load()), [deviceId, knowsRange], { retries: true });
  // Another phone may have set how loud it may be.
  useOnEvents(hasZones(device) && knowsRange ? ['pushes_missed'] : [], () => void load().catch(() => {}));
  return { ...control, awaitsRange: !knowsRange && loading && !failed };
}

export function MusicUnit({ device }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme();
  const still = useStill();
  const { values, plays, moves, info } = useMusicInfo(device, 'tile');
  const { title, singer, imgItem } = info;
  const hasVolume = checkHasFun(device, 'vol');
  const hasCorner = hasPowerCorner(device);
  const control = useMusicHost(device);
  const widthBesideKeys = hasCorner ? 234 : 284;

  const keys = (
    <>
      {hasCorner ? <PowerCorner device={device} /> : null}
      <Transport
        of="songs"
        plays={plays}
        style={hasVolume ? hasCorner && styles.besideCorner : styles.atFoot}
        onBack={() => control.prevOrNext('prev')}
        onToggle={control.togglePlay}
        onForward={() => control.prevOrNext('next')}
      />
      {hasVolume ? (
        <VolumeBar
          device={device}
          glyph={getVolIconName(device, values)}
          level={volumeOf(device, values)}
          range={{ ...volumeRange(device), step: 1 }}
          // On the usual range, the middle may be the loudest that the zone goes. It serves only once the service has failed to tell.
          locked={control.awaitsRange}
          onMute={control.toggleMute}
          onSend={(volume) => control.changeVolume(volume)}
        />
      ) : null}
    </>
  );
  return (
    <Tile device={device} shape="wide" halo={{ color: theme.logo, strength: Number(moves) }} buttons={keys}>
      <TurningCover uri={imgItem} diameter={70} turns={moves && !still} style={styles.cover} />
      <MediaWords
        device={device}
        playing={singer && singer !== t('none_song') ? `${title}-${singer}` : title}
        width={hasVolume && !still ? widthBesideKeys : 470}
      />
    </Tile>
  );
}

function PowerCorner({ device }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const inert = useDisabledOperation();
  const { on, send } = useFun(device, 'switch');
  return (
    <Press
      role="switch"
      aria-label={device.name}
      aria-checked={on}
      disabled={inert}
      style={styles.corner}
      onPress={() => send(!on, { hold: true })}
    >
      <View style={[styles.triangle, on ? styles.on : styles.off]}>
        <AppIcon name="tesla_switch" size={size(24)} color={on ? theme.white : theme.text8} />
      </View>
    </Press>
  );
}

const triangle = (color: string) => gradient(`linear-gradient(45deg, ${color}00 49%, ${color} 51%)`);

const useStyles = makeStyles(colors, (theme, size) => ({
  cover: { position: 'absolute', top: size(35), left: size(35) },
  besideCorner: { right: size(66) },
  atFoot: { top: size(112), left: 0, right: 0, justifyContent: 'center', gap: size(22), pointerEvents: 'box-none' },
  corner: { position: 'absolute', top: 0, right: 0, width: size(88), height: size(110), alignItems: 'flex-end' },
  triangle: { width: size(80), height: size(80), alignItems: 'flex-end', padding: size(13), borderTopRightRadius: size(30) },
  on: triangle(theme.logo),
  off: triangle(theme.playerOff),
}));
