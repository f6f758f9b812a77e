import { halo } from '#/common/display/halo';
import { MotionView } from '#/platform/motion';
import { useTheme } from '#/theme/theme';
import { HEADER_HEIGHT, useIsLow, useScreenScale, useZoom } from '#/theme/useScreenScale';
import { Behind } from '../../page/Behind';
import { filament } from '../../tile/filament';
import { colors } from './colors';

/** The light that comes through the window. `open` is a share from 0 to 1; `middle` is in design units below the tabs. */
export function Daylight({ open, middle }: { open: number; middle: number }) {
  const { theme, scheme, size } = useTheme(colors);
  const { safeWidth, left, top } = useScreenScale();
  const zoom = useZoom();
  const width = size(1100 * zoom);
  const height = size(1000 * zoom);
  // In a low window the page's picture stands in the left half.
  const centre = safeWidth / (useIsLow() ? 4 : 2);
  const place = { left: left + centre - width / 2, top: top + size(2 * HEADER_HEIGHT + middle * zoom) - height / 2, width, height };
  const opacity = open * (scheme === 'dark' ? 0.38 : 0.52);
  return (
    <Behind>
      <MotionView style={[{ position: 'absolute', opacity }, place, halo(theme.daylight), filament(open > 0)]} />
    </Behind>
  );
}
