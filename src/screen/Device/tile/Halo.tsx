import { StyleSheet } from 'react-native';
import { halo } from '#/common/display/halo';
import { MotionView } from '#/platform/motion';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors, yellows } from './colors';
import { filament } from './filament';

/** Radius and centre, in design units. `run` is a scene's while it runs. */
const circles = {
  square: [190, 70, 75],
  wide: [170, 70, 75],
  camera: [170, 70, 75],
  low: [170, 70, 65],
  scene: [120, 60, 65],
  run: [330, 60, 65],
} as const;

/** The light under a tile's glyph. It is as large as the card, so nothing needs clipping. `color` has six digits. */
export function Halo({ shape, color, strength }: { shape: keyof typeof circles; color: string; strength: number }) {
  const styles = useStyles();
  const { theme, scheme, size } = useTheme(colors);
  const warm = yellows.includes(color);
  const [radius, x, y] = circles[shape];
  // Both radii, though they are equal: after a single one React Native takes the centre for a size.
  const rays = halo(warm ? theme.warmHalo : color, `${size(radius)}px ${size(radius)}px at ${size(x)}px ${size(y)}px`);
  const full = (shape === 'run' ? { dark: 0.42, light: 0.34 } : { dark: 0.2, light: warm ? 0.3 : 0.15 })[scheme];
  return <MotionView style={[styles.halo, rays, filament(strength > 0), { opacity: full * strength }]} />;
}

const useStyles = makeStyles((_, size) => ({ halo: { ...StyleSheet.absoluteFill, borderRadius: size(30) } }));
