import { View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { CommonImage } from '#/common/display/CommonImage';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { Handle, usePull } from './Handle';

const TRAVEL = 362;
const TOP = 22;

/** A light and a dark shade in one window, each with its handle at one side. */
export function DayNightCurtainDrawing() {
  const styles = useStyles();
  const { size } = useTheme();
  const day = usePull('down', size(TRAVEL), 'day_position', '日帘位置');
  const night = usePull('down', size(TRAVEL), 'night_position', '夜帘位置');
  return (
    <View style={styles.frame}>
      <CommonImage name="panel/curtain/daynightBg" fit="fill" style={styles.window} />
      <Sheet layer="day" closed={day.position} />
      <Sheet layer="night" closed={night.position} />
      <Handle pull={night} start={size(32)} picture="panel/curtain/night_opt" style={styles.nightHandle} />
      <Handle pull={day} start={size(32)} picture="panel/curtain/day_opt" style={styles.dayHandle} />
    </View>
  );
}

function Sheet({ layer, closed }: { layer: 'day' | 'night'; closed: SharedValue<number> }) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const travel = size(TRAVEL);
  const cloth = useAnimatedStyle(() => ({ transform: [{ scaleY: closed.get() }] }));
  const bar = useAnimatedStyle(() => ({ transform: [{ translateY: (closed.get() - 1) * travel }] }));
  return (
    <View style={[styles.sheet, layer === 'night' && styles.night]}>
      <Animated.View style={[styles.cloth, gradient(theme[`${layer}Sheet`]), cloth]} />
      <Animated.View style={[styles.bar, gradient(theme[`${layer}Bar`]), bar]} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  // Wide enough for the handles: Android delivers no touch to what lies outside its parent.
  frame: { width: size(640), height: size(500), marginTop: size(70), alignItems: 'center' },
  window: { width: size(500), height: size(412) },
  sheet: { position: 'absolute', top: size(TOP), width: size(440) },
  night: { opacity: 0.9 },
  cloth: { height: size(TRAVEL), transformOrigin: 'top' },
  bar: { height: size(18) },
  nightHandle: { left: 0, width: size(100) },
  dayHandle: { right: 0, width: size(100) },
}));
