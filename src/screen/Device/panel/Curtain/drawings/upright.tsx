// Blinds and shades that come down in front of a window.
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { CommonImage } from '#/common/display/CommonImage';
import type { PictureName } from '#/img/picture';
import { makeStyles, useTheme } from '#/theme/theme';
import { Handle, usePull } from './Handle';
import { shownOfPiece } from './rail';

const SLATS = 10;
/** Each slat covers the foot of the one above. Their pictures have some air, through which the moon would shine into a closed blind. */
const OVERLAP = 6;
const DROP = 360;
const TRAVEL = DROP - 2;
const TOP = 22;

type Closed = { closed: SharedValue<number> };

export function SlatBlindDrawing({ angle }: { angle: number }) {
  const styles = useStyles();
  const { size } = useTheme();
  const pull = usePull('down', size(TRAVEL));
  return (
    <WindowFrame>
      {Array.from({ length: SLATS }, (_, index) => (
        <Slat key={index} index={index} closed={pull.position} angle={angle} />
      ))}
      <Handle pull={pull} start={size(TOP)} style={styles.blindHandle} />
    </WindowFrame>
  );
}

export function RollerShadeDrawing() {
  const styles = useStyles();
  const { size } = useTheme();
  const pull = usePull('down', size(TRAVEL));
  return (
    <WindowFrame>
      <Shade closed={pull.position} picture="panel/curtain/ver2_unit" />
      <Handle pull={pull} start={size(TOP)} style={styles.shadeHandle} />
    </WindowFrame>
  );
}

export function WindowFrame({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.frame}>
      <CommonImage name="panel/curtain/ver_bg" fit="fill" style={styles.window} />
      {children}
    </View>
  );
}

function Slat({ index, closed, angle }: Closed & { index: number; angle: number }) {
  const styles = useStyles();
  const { size } = useTheme();
  const height = size(DROP) / SLATS;
  const overlap = index > 0 ? size(OVERLAP) : 0;
  const place = { top: size(TOP) + index * height - overlap, height: height + overlap };
  const lowered = useAnimatedStyle(() => ({ transform: [{ scaleY: shownOfPiece(closed.get(), SLATS, index) }] }));
  return (
    <Animated.View style={[styles.cloth, place, lowered]}>
      <CommonImage name="panel/curtain/ver1_unit" fills fit="fill" style={{ transform: [{ rotateX: `${angle}deg` }] }} />
    </Animated.View>
  );
}

/** It unrolls: its lower edge comes down, and what is still rolled up is hidden. */
export function Shade({ closed, picture }: Closed & { picture: PictureName }) {
  const styles = useStyles();
  const travel = useTheme().size(TRAVEL);
  const lowered = useAnimatedStyle(() => ({ transform: [{ translateY: (closed.get() - 1) * travel }] }));
  return (
    <View style={[styles.cloth, styles.shade]}>
      <Animated.View style={[styles.unrolled, lowered]}>
        <CommonImage name={picture} fills fit="fill" />
      </Animated.View>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  frame: { width: size(380), height: size(380), alignItems: 'center' },
  // As high as the cloth comes down: the view is hidden only when the blind is closed.
  window: { width: size(380), height: size(380) },
  cloth: { position: 'absolute', width: size(340), transformOrigin: 'top' },
  shade: { top: size(TOP), height: size(DROP), overflow: 'hidden' },
  unrolled: { flex: 1 },
  blindHandle: { width: size(380) },
  shadeHandle: { width: size(320) },
}));
