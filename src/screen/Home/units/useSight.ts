import { useState, useSyncExternalStore } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useWindow } from '#/platform/window';

/** Scrolling redraws only once in so many points. */
const STEP = 100;

function createScroll() {
  const followers = new Set<() => void>();
  let scrolled = 0;
  return {
    read: () => scrolled,
    follow: (wake: () => void) => {
      followers.add(wake);
      return () => void followers.delete(wake);
    },
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      scrolled = Math.ceil(event.nativeEvent.contentOffset.y / STEP) * STEP;
      for (const wake of followers) wake();
    },
  };
}

/** Where a grid stands in its scroll view. It is no state of the screen, so scrolling redraws the grid alone. */
export type Sight = { scroll: ReturnType<typeof createScroll>; above: number };

/** For a grid that begins about so many points below the top of its scroll view, which gets `onScroll`. A miss is drawn a moment later. */
export function useSight(above: number) {
  const [scroll] = useState(createScroll);
  return { sight: { scroll, above }, onScroll: scroll.onScroll };
}

/** In points from the grid's top. */
export type Stretch = { from: number; to: number };

const unscrolled = createScroll();

/** What can be seen of the grid: without a sight, all. */
export function useSeen(sight: Sight | undefined): Stretch {
  const { height } = useWindow();
  const { follow, read } = sight?.scroll ?? unscrolled;
  const scrolled = useSyncExternalStore(follow, read);
  return sight ? { from: scrolled - STEP - sight.above, to: scrolled + height - sight.above } : { from: -Infinity, to: Infinity };
}
