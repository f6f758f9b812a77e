import { useEffect } from 'react';
import { View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { toast } from '#/common/ask/toast';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap, useDeviceFunValMap } from '#/core/home/values';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useFun } from '#/core/home/useFun';
import { checkHasFun } from '#/device/funs';
import {
  changeVolume,
  getVolIconName,
  hasPowerCorner,
  musicFamily,
  musicPlays,
  prevOrNext,
  togglePlay,
  type MusicCommand,
} from '#/device/music';
import { musicInfo } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { keyframes, MotionView, useReducedMotion } from '#/platform/motion';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from '../colors';
import { useDisabledOperation, useStill } from '../context';
import { Tile } from '../Tile';
import { MediaWords } from './MediaWords';
import { Transport } from './Transport';
import { VolumeBar } from './VolumeBar';

type Props = { device: DeviceRecord };

const turning = keyframes(
  { '0%': { transform: [{ rotate: '0deg' }] }, '100%': { transform: [{ rotate: '360deg' }] } },
  { duration: 20_000, endless: true },
);

const paused = { animationPlayState: 'paused' } as const;

/** Has a host report where it is. Nobody has asked for that, so a failure is not told. */
async function initData(deviceId: string, withRecord: boolean) {
  if (withRecord) await ServiceApi.getDeviceDetail({ deviceId }, { silent: true });
  await ServiceApi.syncPosition({ deviceId }, { silent: true });
}

/** Starts a host. `run` carries out a command, and `now` gives its values at the time of a tap. */
export function useMusicHost(device: DeviceRecord) {
  const t = useText();
  const [deviceId, family] = [device.uuid, musicFamily(device)];
  const still = useStill();
  useEffect(() => {
    if (!still) initData(deviceId, family !== 'yodar').catch(() => {});
  }, [deviceId, family, still]);
  return {
    now: () => getDeviceFunValMap(deviceId),
    run: (command: MusicCommand) => (Array.isArray(command) ? applyWrites(deviceId, command) : toast(t(command), 'center')),
  };
}

export function MusicUnit({ device }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useLook();
  const still = useStill();
  const calm = useReducedMotion();
  const values = useDeviceFunValMap(device.uuid);
  const mute = useFun(device, 'mute');
  const { title, singer, imgItem } = musicInfo(device, values, t);
  const plays = musicPlays(device, values);
  const heard = plays && device.online !== false;
  const [hasVolume, hasCorner] = [checkHasFun(device, 'vol'), hasPowerCorner(device)];
  const { now, run } = useMusicHost(device);

  const keys = (
    <>
      {hasCorner ? <PowerCorner device={device} /> : null}
      <Transport
        of="songs"
        plays={plays}
        style={hasVolume ? hasCorner && styles.besideCorner : styles.atFoot}
        onBack={() => run(prevOrNext(device, now(), 'prev'))}
        onToggle={() => run(togglePlay(device, now()))}
        onForward={() => run(prevOrNext(device, now(), 'next'))}
      />
      {hasVolume ? (
        <VolumeBar
          device={device}
          glyph={getVolIconName(device, values)}
          step={1}
          onMute={() => mute.send(!mute.on, { hold: true })}
          onSend={(volume) => run(changeVolume(device, volume))}
        />
      ) : null}
    </>
  );
  return (
    <Tile device={device} shape="wide" halo={{ color: theme.logo, strength: Number(heard) }} keys={keys}>
      <MotionView style={[styles.cover, turning, heard && !calm && !still ? undefined : paused]}>
        <CommonImage name="deviceunit/player" uri={imgItem} fills />
      </MotionView>
      <MediaWords
        device={device}
        playing={singer && singer !== t('none_song') ? `${title}-${singer}` : title}
        width={hasVolume && !still ? (hasCorner ? 234 : 284) : 470}
      />
    </Tile>
  );
}

function PowerCorner({ device }: Props) {
  const styles = useStyles();
  const { theme, size } = useLook();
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
        <AppIcon name="tesla_switch" size={size(24)} color={on ? theme.btnFontColor : theme.text8} />
      </View>
    </Press>
  );
}

const triangle = (color: string) => gradient(`linear-gradient(45deg, ${color}00 49%, ${color} 51%)`);

const useStyles = makeStyles(colors, (theme, size) => ({
  cover: {
    position: 'absolute',
    top: size(35),
    left: size(35),
    width: size(70),
    height: size(70),
    overflow: 'hidden',
    borderRadius: size(35),
  },
  besideCorner: { right: size(66) },
  atFoot: { top: size(112), left: 0, right: 0, justifyContent: 'center', gap: size(22), pointerEvents: 'box-none' },
  corner: { position: 'absolute', top: 0, right: 0, width: size(88), height: size(110), alignItems: 'flex-end' },
  triangle: { width: size(80), height: size(80), alignItems: 'flex-end', padding: size(13), borderTopRightRadius: size(30) },
  on: triangle(theme.logo),
  off: triangle(theme.playerOff),
}));
