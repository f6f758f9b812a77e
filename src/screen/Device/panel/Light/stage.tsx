import { halo } from '#/common/display/halo';
import { COLUMN_HEIGHT } from '#/common/slider/Column';
import { hex2Hsv, hsv2Hex } from '#/core/format/color';
import { MotionView } from '#/platform/motion';
import { useTheme } from '#/theme/theme';
import { HEADER_HEIGHT, useScreenScale, useZoom } from '#/theme/useScreenScale';
import { Behind } from '../../page/Behind';
import { filament } from '../../tile/filament';

/** In design units, what is left of the lamp's height in a very low window. */
const LEAST = 240;

type Room = {
  /** The height of what stands above and below the lamp, in design units. */
  others?: number;
  /** How high the lamp may be, in points. */
  most?: number;
};

/**
 * Where the lamp is drawn: larger on a tablet held upright, and beside its controls in `landscape`. There it
 * leaves room for the `others`. `gap` is the space above it all, in design units, and `height` the lamp's, in points.
 */
export function useStage({ others = 0, most = Infinity }: Room = {}) {
  const { size } = useTheme();
  const { screenWidth, screenHeight, safeHeight } = useScreenScale();
  const usual = useZoom();
  const landscape = screenWidth > screenHeight;
  const gap = usual > 1 ? 120 : 60;
  const room = (safeHeight / size(1000)) * 1000 - HEADER_HEIGHT - gap - others;
  const zoom = landscape ? Math.min(usual, Math.max(room, LEAST) / COLUMN_HEIGHT) : usual;
  return { landscape, zoom, gap, height: Math.min(size(COLUMN_HEIGHT * zoom), most) };
}

/** `share` is the brightness, from 0 to 1; the colour's own doesn't count. `lowered` is the height of what stands above the lamp, and `height` the lamp's own, in points. */
type Props = { color: string; share: number; zoom: number; lowered?: number; height: number };

/** The light that the lamp throws on the whole page. */
export function LampGlow({ color, share, zoom, lowered = 0, height: lamp }: Props) {
  const { scheme, size } = useTheme();
  const { safeWidth, left, top } = useScreenScale();
  const { landscape, gap } = useStage();
  const width = size(1100 * zoom);
  const height = size(1270 * zoom);
  const middle = { x: left + safeWidth / (landscape ? 4 : 2), y: top + size(2 * HEADER_HEIGHT + gap + lowered) + lamp / 2 };
  const place = { position: 'absolute', left: middle.x - width / 2, top: middle.y - height / 2, width, height } as const;
  const { h, s } = hex2Hsv(color);
  // On a white page a pure colour would look like paint.
  const light = hsv2Hex(h, scheme === 'dark' ? s : Math.min(s, 60), 100);
  const opacity = share * (scheme === 'dark' ? 0.45 : 0.8);
  return (
    <Behind>
      <MotionView style={[place, halo(light), filament(share > 0), { opacity }]} />
    </Behind>
  );
}
