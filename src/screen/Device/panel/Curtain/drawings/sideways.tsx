// Curtains that hang from a rail and close sideways.
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { CommonImage } from '#/common/display/CommonImage';
import { makeStyles, useTheme } from '#/theme/theme';
import { Handle, usePull } from './Handle';
import { shownOfPiece } from './rail';

type Side = 'left' | 'right';

/** Folds across the whole rail, and the width of one. */
const FOLDS = 14;
const FOLD = 30;

type Props = { /** Where its panels are fixed. */ sides: readonly Side[]; angle?: number };

export function PanelCurtainDrawing({ sides, angle }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const pull = usePull(sides[0] === 'left' ? 'right' : 'left', (size(FOLD) * FOLDS) / sides.length);
  return (
    <Panels sides={sides} angle={angle} closed={pull.position}>
      <Handle pull={pull} start={(size(460) - size(FOLD) * FOLDS) / 2} style={styles.handle} />
    </Panels>
  );
}

export function Panels({ sides, angle = 0, closed, children }: Props & { closed: SharedValue<number>; children?: ReactNode }) {
  const styles = useStyles();
  const count = FOLDS / sides.length;
  return (
    <View style={styles.frame}>
      <View style={styles.folds}>
        {sides.flatMap((side) =>
          Array.from({ length: count }, (_, index) => <Fold key={`${side}${index}`} {...{ side, index, count, closed, angle }} />),
        )}
      </View>
      <CommonImage name="panel/curtain/hor_bar" fit="fill" style={styles.rail} />
      {children}
    </View>
  );
}

type FoldProps = { side: Side; index: number; count: number; closed: SharedValue<number>; angle: number };

function Fold({ side, index, count, closed, angle }: FoldProps) {
  const styles = useStyles();
  const { size } = useTheme();
  const width = size(FOLD);
  const overlap = size(4);
  // An open curtain keeps a sliver of its first fold.
  const least = index === 0 ? size(2) : 0;
  const gathered = useAnimatedStyle(() => {
    const shown = Math.max(least, width * shownOfPiece(closed.get(), count, index));
    return { opacity: shown > 0 ? 1 : 0, transform: [{ scaleX: (shown + overlap) / (width + overlap) }] };
  });
  return (
    <Animated.View style={[styles.fold, { [side]: index * width, width: width + overlap, transformOrigin: side }, gathered]}>
      <CommonImage name="panel/curtain/hor_unit" fills fit="fill" style={{ transform: [{ rotateY: `${angle}deg` }] }} />
    </Animated.View>
  );
}

const useStyles = makeStyles((_, size) => ({
  frame: { width: size(460), height: size(340), alignItems: 'center' },
  rail: { position: 'absolute', width: size(460), height: size(20) },
  // The folds begin under the rail, so that no gap shows between them.
  folds: { width: size(FOLD) * FOLDS, marginTop: size(16) },
  fold: { position: 'absolute', height: size(318) },
  handle: { top: size(20), height: size(340) },
}));
