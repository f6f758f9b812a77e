import { StyleSheet, Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';
import { useStill } from './context';
import { Tile } from './Tile';

/** A camera's last picture. */
export function CameraUnit({ device }: { device: DeviceRecord }) {
  const t = useText();
  const styles = useStyles();
  const picture = useFun(device, 'snap_cover').value;
  const still = useStill();
  const offline = device.online === false;
  return (
    <Tile device={device} shape="camera">
      <View style={styles.view}>
        <CommonImage name="common/camera_default" uri={picture} fills />
        <View style={[styles.veil, offline && styles.dark]} />
        <Text numberOfLines={1} style={[styles.name, still && styles.besideTick]}>
          {device.name}
        </Text>
        {offline ? <Text style={styles.offline}>{t('offline')}</Text> : null}
        {offline || still ? null : <CommonImage name="common/camera_play" style={styles.play} />}
      </View>
    </Tile>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: size(30) },
  // The name must be readable on a white wall.
  veil: { ...StyleSheet.absoluteFill, ...gradient(theme.cameraShade) },
  dark: { backgroundColor: theme.cameraDimmed },
  name: {
    position: 'absolute',
    top: size(20),
    left: size(30),
    right: size(20),
    textAlign: 'right',
    fontSize: size(24),
    lineHeight: size(60),
    color: theme.white,
    opacity: 0.8,
  },
  besideTick: { top: size(10), right: size(80) },
  offline: { fontSize: size(28), color: theme.white },
  play: { width: size(100), height: size(100) },
}));
