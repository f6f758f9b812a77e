import { StyleSheet } from 'react-native';
import { gradient } from '#/platform/gradient';
import { MotionView } from '#/platform/motion';
import { makeStyles, useLook } from '#/theme/theme';
import { filament } from './filament';
import type { Shape } from './Tile';

const yellows = ['#FFDB0F', '#FEDC08'];
const AMBER = '#FFA928';

/** The light under a tile's glyph. It is as large as the card, so nothing needs clipping. `color` has six digits. */
export function Halo({ shape, color, strength }: { shape: Shape; color: string; strength: number }) {
  const styles = useStyles();
  const { scheme, size } = useLook();
  const warm = yellows.includes(color);
  const light = warm ? AMBER : color;
  const circle = `circle ${size(shape === 'square' ? 190 : 170)}px at ${size(70)}px ${size(shape === 'low' ? 65 : 75)}px`;
  const rays = gradient(`radial-gradient(${circle}, ${light}, ${light}73 40%, ${light}1F 70%, ${light}00)`);
  const full = scheme === 'dark' ? 0.2 : warm ? 0.3 : 0.15;
  return <MotionView style={[styles.halo, rays, filament(strength > 0), { opacity: full * strength }]} />;
}

const useStyles = makeStyles((_, size) => ({ halo: { ...StyleSheet.absoluteFill, borderRadius: size(30) } }));
