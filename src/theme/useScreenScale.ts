import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useWindow } from '#/platform/window';
import { useLook } from './theme';

/** In design units, without the status bar. */
export const HEADER_HEIGHT = 88;

/** The window's measures in points. `safeHeight` is what a page has for its content between header and home indicator. */
export function useScreenScale() {
  const { size } = useLook();
  const { width, height } = useWindow();
  const { top, bottom } = useSafeAreaInsets();
  return { screenWidth: width, screenHeight: height, top, bottom, safeHeight: height - size(HEADER_HEIGHT) - top - bottom };
}
