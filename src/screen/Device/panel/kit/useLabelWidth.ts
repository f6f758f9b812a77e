import { wordWidth } from '#/common/display/wordWidth';
import { useTextScale } from '#/platform/textSize';
import { useTheme } from '#/theme/theme';

/** Tells how wide a 24-unit label must about be, in points, so that its lines break only between words. */
export function useLabelWidth() {
  const { size } = useTheme();
  const type = size(24) * useTextScale();
  return (label: string) => 1.06 * type * Math.max(...label.split(/[\s-]/).map(wordWidth));
}
