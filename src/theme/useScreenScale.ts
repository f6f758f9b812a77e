import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useWindow } from '#/platform/window';
import { useTheme } from './theme';

/** In design units, without the status bar. */
export const HEADER_HEIGHT = 88;

/** The window's measures in points. `safeWidth` and `safeHeight` are what a page has for its content, below the header and inside the safe areas. */
export function useScreenScale() {
  const { size } = useTheme();
  const { width, height } = useWindow();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const safeHeight = height - size(HEADER_HEIGHT) - top - bottom;
  return { screenWidth: width, screenHeight: height, top, bottom, left, right, safeWidth: width - left - right, safeHeight };
}

/** Whether the window shows the design that is 1500 units wide: on a tablet, or on a phone held sideways. */
export function useIsWide() {
  const { size } = useTheme();
  return useWindow().width > size(1000);
}

/** Whether this is a tablet or a phone held sideways, where the free spaces of a panel must shrink to keep its buttons in sight. */
export function useIsLow() {
  const { size } = useTheme();
  const { height } = useWindow();
  return useIsWide() && height < size(1200);
}

/** Whether this is a phone held sideways, which has room for a few rows only, and beside a keyboard for little more than one. */
export function useIsVeryLow() {
  const { size } = useTheme();
  const { height } = useWindow();
  return useIsWide() && height < size(900);
}

/** How much larger the main control of a page is drawn. Only a tablet held upright has the room for more than 1, and a phone held sideways has less. */
export function useZoom() {
  const { size } = useTheme();
  const { height } = useWindow();
  const isWide = useIsWide();
  if (useIsVeryLow()) return 0.75;
  return isWide && height > size(1900) ? 1.6 : 1;
}
