import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useWindow } from '#/platform/window';

/** The stretch of a grid that can be seen, in points from its top. */
export type Sight = { from: number; to: number };

/** Scrolling redraws only once in so many points. */
const STEP = 100;

/** For a grid that begins between `least` and `most` points below the top of its scroll view, which gets `onScroll`. */
export function useSight(least: number, most: number) {
  const { height } = useWindow();
  const [scrolled, setScrolled] = useState(0);
  return {
    sight: { from: scrolled - STEP - most, to: scrolled + height - least },
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => setScrolled(Math.ceil(event.nativeEvent.contentOffset.y / STEP) * STEP),
  };
}
