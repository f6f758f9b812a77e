import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue, useEffect, useState, useSyncExternalStore } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useWindow } from '#/platform/window';
import { useLook } from '#/theme/theme';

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

const SLIDE_MS = 500;

/** Whether the screen is in front, and the one that lay over it has slid away. */
function useUncovered() {
  const inFront = useIsFocused();
  const [uncovered, setUncovered] = useState(inFront);
  if (uncovered && !inFront) setUncovered(false);
  useEffect(() => {
    if (!inFront) return undefined;
    const timer = setTimeout(() => setUncovered(true), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [inFront]);
  return uncovered;
}

/** Where a grid stands in its scroll view. It is no state of the screen, so scrolling redraws the grid alone. */
export type Sight = { scroll: ReturnType<typeof createScroll>; above: number; uncovered: boolean };

/** For a grid that begins about so many points below the top of its scroll view, which gets `onScroll`. A miss is drawn a moment later. */
export function useSight(above: number) {
  const [scroll] = useState(createScroll);
  const uncovered = useUncovered();
  return { sight: { scroll, above, uncovered }, onScroll: scroll.onScroll };
}

/** In points from the grid's top. */
type Stretch = { from: number; to: number };

const unscrolled = createScroll();

/** What can be seen of the grid: without a sight, all. */
function useSeen(sight: Sight | undefined): Stretch {
  const { height } = useWindow();
  const { follow, read } = sight?.scroll ?? unscrolled;
  const scrolled = useSyncExternalStore(follow, read);
  return sight ? { from: scrolled - STEP - sight.above, to: scrolled + height - sight.above } : { from: -Infinity, to: Infinity };
}

/**
 * `seen` as soon as there was time to draw by it. It stands still while the screen is covered: React holds back
 * ordinary updates until deferred drawing is done, and in the browser those move the screen that slides in or out.
 */
function useSettled(seen: Stretch, sight: Sight | undefined) {
  const [last, setLast] = useState<Stretch | null>(null);
  const settled = useDeferredValue(sight?.uncovered ? seen : last, null);
  if (settled?.from !== last?.from || settled?.to !== last?.to) setLast(settled);
  return settled;
}

/** How far beyond the sight cards stand ready, in design units: about three screens. */
const AROUND = 4800;

type Span = { top: number; h: number };

/** Which slots of a grid can be seen, and which are to be drawn: those, and the ones around them as soon as there is time. */
export function useNearSlots(sight: Sight | undefined) {
  const { size } = useLook();
  const seen = useSeen(sight);
  const settled = useSettled(seen, sight);
  const within = ({ top, h }: Span, { from, to }: Stretch, reach = 0) => size(top + h + reach) > from && size(top - reach) < to;
  return {
    isSeen: (slot: Span) => within(slot, seen),
    isNear: (slot: Span) => within(slot, seen) || (!!settled && within(slot, settled, AROUND)),
  };
}
