import { halo } from '#/common/display/halo';
import { hex2Hsv, hsv2Hex } from '#/core/format/color';
import { MotionView } from '#/platform/motion';
import { useLook } from '#/theme/theme';
import { HEADER_HEIGHT, useScreenScale, useZoom } from '#/theme/useScreenScale';
import { Behind } from '../../page/Behind';
import { filament } from '../../tile/filament';

/** Heights in design units: the lamp at its usual size, and the least that is left of it. */
const [LAMP, LEAST] = [600, 240];

/**
 * Where the lamp is drawn: larger on a tablet held upright, and beside its controls in a window that is wider than high (`lying`). There it
 * leaves room for what stands above and below it, which is so many design units high. `gap` is the space above it all.
 */
export function useStage(others = 0) {
  const { size } = useLook();
  const { screenWidth, screenHeight, safeHeight } = useScreenScale();
  const zoom = useZoom();
  const lying = screenWidth > screenHeight;
  const gap = zoom > 1 ? 120 : 60;
  const room = (safeHeight / size(1000)) * 1000 - HEADER_HEIGHT - gap - others;
  return { lying, zoom: lying ? Math.min(zoom, Math.max(room, LEAST) / LAMP) : zoom, gap };
}

/** `share` is the brightness, from 0 to 1, so the colour counts at full value. `lowered`: by what stands above the lamp. */
type Props = { color: string; share: number; zoom: number; lowered?: number };

/** The light that the lamp throws on the whole page. */
export function LampGlow({ color, share, zoom, lowered = 0 }: Props) {
  const { scheme, size } = useLook();
  const { safeWidth, left, top } = useScreenScale();
  const { lying, gap } = useStage();
  const [width, height] = [size(1100 * zoom), size(1270 * zoom)];
  const middle = { x: left + safeWidth / (lying ? 4 : 2), y: top + size(2 * HEADER_HEIGHT + gap + lowered + (LAMP / 2) * zoom) };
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
