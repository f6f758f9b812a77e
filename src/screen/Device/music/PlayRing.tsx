import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { usePlayback } from './usePlayback';

/** Around the play button, 60 units wide. */
const SIDE = 68;
const STROKE = 3;
const RADIUS = (SIDE - STROKE) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

/** How much of the song has played, as a ring around the play button. It renders every second. */
export function PlayRing({ device, plays }: { device: DeviceRecord; plays: boolean }) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const { elapsed, duration } = usePlayback(device);
  const circle = { cx: SIDE / 2, cy: SIDE / 2, r: RADIUS, strokeWidth: STROKE, fill: 'none' };
  return (
    <View aria-hidden style={styles.ring}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${SIDE} ${SIDE}`}>
        <Circle {...circle} stroke={theme.progressRest} />
        {plays && duration > 0 && elapsed > 0 ? (
          <Circle
            {...circle}
            stroke={theme.logo}
            strokeLinecap="round"
            strokeDasharray={LENGTH}
            strokeDashoffset={(1 - elapsed / duration) * LENGTH}
            transform={`rotate(-90 ${SIDE / 2} ${SIDE / 2})`}
          />
        ) : null}
      </Svg>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  ring: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: size(SIDE),
    height: size(SIDE),
    margin: -size(SIDE / 2),
    pointerEvents: 'none',
  },
}));
