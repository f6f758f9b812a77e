import { isHorizontal } from '#/device/curtainDrawing';
import type { DeviceRecord } from '#/service/records';
import { useTheme } from '#/theme/theme';
import type { DiscLook, MoveGlyphs } from '../kit/MoveButtons';
import { colors } from './colors';

export const glyphsOf = (device: DeviceRecord): MoveGlyphs => [
  ['open', isHorizontal(device) ? 'window_open' : 'window_up'],
  ['pause', 'window_pause'],
  ['close', isHorizontal(device) ? 'window_close' : 'window_down'],
];

export function useDisc(diameter: number): DiscLook {
  const { theme } = useTheme(colors);
  return { diameter, glyphSize: 80, ink: theme.textDefault, fill: theme.circleBgColor, shadow: theme.circleShadow };
}
