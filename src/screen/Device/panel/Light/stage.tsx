import { halo } from '#/common/display/halo';
import { hex2Hsv, hsv2Hex } from '#/core/format/color';
import { MotionView } from '#/platform/motion';
import { useLook } from '#/theme/theme';
import { HEADER_HEIGHT, useScreenScale, useZoom } from '#/theme/useScreenScale';
import { Behind } from '../../page/Behind';
import { filament } from '../../tile/filament';

/**
 * Where the lamp is drawn: larger on a tablet held upright, and beside its controls in a window that is wider than high (`lying`). `gap` is
 * the space above it, in design units.
 */
export function useStage() {
  const { screenWidth, screenHeight } = useScreenScale();
  const zoom = useZoom();
  return { lying: screenWidth > screenHeight, zoom, gap: zoom > 1 ? 120 : 60 };
}

/** `share` is the brightness, from 0 to 1, so the colour counts at full value. `lowered`: by what stands above the lamp. */
type Props = { color: string; share: number; lowered?: number };

/** The light that the lamp throws on the whole page. */
export function LampGlow({ color, share, lowered = 0 }: Props) {
  const { scheme, size } = useLook();
  const { safeWidth, left, top } = useScreenScale();
  const { lying, zoom, gap } = useStage();
  const [width, height] = [size(1100 * zoom), size(1270 * zoom)];
  const middle = { x: left + safeWidth / (lying ? 4 : 2), y: top + size(2 * HEADER_HEIGHT + gap + lowered + 300 * zoom) };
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
