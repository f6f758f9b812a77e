import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useWindow } from '#/platform/window';

/** The stretch of a grid that can be seen, in points from its top. */
export type Sight = { from: number; to: number };

/** Scrolling redraws only once in so many points. */
const STEP = 100;

/** For a grid that begins about so many points below the top of its scroll view, which gets `onScroll`. A miss is drawn a moment later. */
export function useSight(above: number) {
  const { height } = useWindow();
  const [scrolled, setScrolled] = useState(0);
  return {
    sight: { from: scrolled - STEP - above, to: scrolled + height - above },
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => setScrolled(Math.ceil(event.nativeEvent.contentOffset.y / STEP) * STEP),
  };
}
