import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { keyframes, MotionView, useReducedMotion } from '#/platform/motion';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';

/** Wider than the page by the 40 units that it drifts. */
const WIDTH = 790;
const HEIGHT = 420;
const WAY = (100 * 40) / WIDTH;

const drift = (from: number, to: number) => {
  const at = (share: number) => ({ transform: [{ translateX: `${-share}%` as const }] });
  return keyframes({ '0%': at(from), '50%': at(to), '100%': at(from) }, { duration: 16_000, endless: true });
};

const layers = [
  { edge: 'M0 44C90 6 170 4 270 36S470 104 600 84S740 30 790 18', motion: drift(0, WAY) },
  { edge: 'M0 150C110 196 220 190 340 140S560 70 660 92S760 132 790 146', motion: drift(WAY, 0) },
];

/** Two faint waves over a page's colour. They drift against each other while the device runs. */
export function AirLayers({ moving }: { moving: boolean }) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const id = useId();
  const calm = useReducedMotion();
  const pace = { animationTimingFunction: 'ease-in-out', animationPlayState: moving && !calm ? 'running' : 'paused' } as const;
  return layers.map(({ edge, motion }, index) => (
    <MotionView key={edge} style={[styles.layer, motion, pace]}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`} preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={id + index} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={theme.airWave} stopOpacity={0.07} />
            <Stop offset="1" stopColor={theme.airWave} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Path d={`${edge}V${HEIGHT}H0Z`} fill={`url(#${id + index})`} />
      </Svg>
    </MotionView>
  ));
}

const useStyles = makeStyles((_, size) => ({
  layer: { position: 'absolute', left: 0, top: '45%', width: `${(100 * WIDTH) / 750}%`, height: size(HEIGHT) },
}));
