import { useIsFocused } from '@react-navigation/native';
import { startTransition, use, useEffect, useState, type RefObject } from 'react';
import type { View } from 'react-native';
import { useWindow } from '#/platform/window';
import type { Keyed } from '../form/lists';
import { Scroller } from './EditorScroll';

/** As many rows as are in sight when the page opens, below the scene's other cards. */
const FIRST_ROWS = 6;
const BATCH = 4;

/**
 * Tells which rows of a long list render in full: the first at once, the others in batches, beginning with those on screen.
 * A batch costs several frames, so none starts while the page scrolls or another screen covers it.
 */
export function useFullRows(items: readonly Keyed[], list: RefObject<View | null>, rowHeight: number) {
  const scroller = use(Scroller);
  const isFocused = useIsFocused();
  const { height } = useWindow();
  const [full, setFull] = useState(() => new Set(items.slice(0, FIRST_ROWS).map(({ randomId }) => randomId)));

  useEffect(() => {
    const waiting = items.map(({ randomId }, index) => ({ randomId, index })).filter(({ randomId }) => !full.has(randomId));
    if (!isFocused || waiting.length === 0) return;

    function addBatch(listTop: number) {
      const middle = (height / 2 - listTop) / rowHeight;
      const nearest = waiting.sort((a, b) => Math.abs(a.index - middle) - Math.abs(b.index - middle)).slice(0, BATCH);
      startTransition(() => setFull((before) => new Set([...before, ...nearest.map(({ randomId }) => randomId)])));
    }
    let frame = requestAnimationFrame(function whenAtRest() {
      if (scroller.isMoving()) frame = requestAnimationFrame(whenAtRest);
      else list.current?.measureInWindow((_, top) => addBatch(top));
    });
    return () => cancelAnimationFrame(frame);
  }, [items, full, isFocused, scroller, list, height, rowHeight]);

  return ({ randomId }: Keyed, index: number) => index < FIRST_ROWS || full.has(randomId);
}
