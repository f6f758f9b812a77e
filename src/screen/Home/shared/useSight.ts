import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue, useEffect, useState, useSyncExternalStore } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useWindow } from '#/platform/window';
import { useTheme } from '#/theme/theme';

/** Scrolling redraws the grid only after every so many points. */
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

/** Whether the screen is in front, and the one that covered it has slid away. */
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

/**
 * `above` is about how far the grid begins below the top of its scroll view, in points. The scroll view gets `onScroll`. If `above` is not
 * exact, some cards are drawn a moment late.
 */
export function useSight(above: number) {
  const [scroll] = useState(createScroll);
  const uncovered = useUncovered();
  return { sight: { scroll, above, uncovered }, onScroll: scroll.onScroll };
}

/** A part of the grid, in points from its top. */
type Stretch = { from: number; to: number };

const unscrolled = createScroll();

/** The visible part of the grid. Without a `sight` it is all of it. */
function useSeen(sight: Sight | undefined): Stretch {
  const { height } = useWindow();
  const { follow, read } = sight?.scroll ?? unscrolled;
  const scrolled = useSyncExternalStore(follow, read);
  return sight ? { from: scrolled - STEP - sight.above, to: scrolled + height - sight.above } : { from: -Infinity, to: Infinity };
}

/**
 * `seen`, but delayed until there was time to draw for it. It doesn't change while the screen is covered: React holds back ordinary updates
 * until deferred drawing is done, and in the browser those move the screen that slides in or out.
 */
function useSettled(seen: Stretch, sight: Sight | undefined) {
  const [last, setLast] = useState<Stretch | null>(null);
  const settled = useDeferredValue(sight?.uncovered ? seen : last, null);
  if (settled?.from !== last?.from || settled?.to !== last?.to) setLast(settled);
  return settled;
}

/** How far beyond the visible part cards are kept ready, in design units: about three screens. */
const AROUND = 4800;

type Span = { top: number; h: number };

/** Which slots of a grid are visible, and which are to be drawn: the visible ones, and those around them as soon as there is time. */
export function useNearSlots(sight: Sight | undefined) {
  const { size } = useTheme();
  const seen = useSeen(sight);
  const settled = useSettled(seen, sight);
  const within = ({ top, h }: Span, { from, to }: Stretch, reach = 0) => size(top + h + reach) > from && size(top - reach) < to;
  return {
    isSeen: (slot: Span) => within(slot, seen),
    isNear: (slot: Span) => within(slot, seen) || (!!settled && within(slot, settled, AROUND)),
  };
}
