import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useWindow } from '#/platform/window';
import { useLook } from './theme';

/** In design units, without the status bar. */
export const HEADER_HEIGHT = 88;

/** The window's measures in points. `safeWidth` and `safeHeight` are what a page has for its content, below the header and inside the safe areas. */
export function useScreenScale() {
  const { size } = useLook();
  const { width, height } = useWindow();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const safeHeight = height - size(HEADER_HEIGHT) - top - bottom;
  return { screenWidth: width, screenHeight: height, top, bottom, left, right, safeWidth: width - left - right, safeHeight };
}

/** A tablet or a lying window, which is 1500 units wide. */
export function useIsWide() {
  const { size } = useLook();
  return useWindow().width > size(1000);
}

/** A lying tablet, where a panel's free spaces must shrink to keep its keys in sight. */
export function useIsLow() {
  const { size } = useLook();
  const { height } = useWindow();
  return useIsWide() && height < size(1200);
}

/** How much larger the one thing of a page is. Only an upright tablet has the room. */
export function useZoom() {
  const { size } = useLook();
  const { height } = useWindow();
  return useIsWide() && height > size(1900) ? 1.6 : 1;
}
