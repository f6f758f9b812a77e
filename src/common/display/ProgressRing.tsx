import { Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';

const RADIUS = 46;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;

/** A percentage as a ring around its number. */
export function ProgressRing({ name, percent, color }: { name: string; percent: number; /** Mint unless given. */ color?: string }) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const circle = { cx: 50, cy: 50, r: RADIUS, strokeWidth: 8, fill: 'none' };
  const arc = [(CIRCUMFERENCE * percent) / 100, CIRCUMFERENCE];
  return (
    <View role="progressbar" aria-label={name} aria-valuenow={percent} style={styles.ring}>
      <View style={styles.fromTop}>
        <Svg width="100%" height="100%" viewBox="0 0 100 100">
          <Circle {...circle} stroke={theme.ringTrack} />
          {percent > 0 ? <Circle {...circle} stroke={color ?? theme.logo} strokeLinecap="round" strokeDasharray={arc} /> : null}
        </Svg>
      </View>
      <Text aria-hidden style={styles.percent}>
        {`${percent}%`}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  ring: { width: size(100), height: size(100), alignItems: 'center', justifyContent: 'center' },
  fromTop: { position: 'absolute', inset: 0, transform: [{ rotate: '-90deg' }] },
  percent: { fontSize: size(24), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.titleTextColor },
}));
