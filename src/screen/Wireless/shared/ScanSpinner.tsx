import { CommonImage } from '#/common/display/CommonImage';
import { keyframes, MotionView, useReducedMotion } from '#/platform/motion';
import { useTheme } from '#/theme/theme';

const turning = keyframes(
  { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  { duration: 2000, endless: true },
);

export function ScanSpinner({ large = false }: { large?: boolean }) {
  const side = useTheme().size(large ? 560 : 40);
  const calm = useReducedMotion();
  return (
    <MotionView aria-hidden style={calm ? undefined : turning}>
      <CommonImage name="wireless/scan_dark" style={{ width: side, height: side }} />
    </MotionView>
  );
}
