import { use, useEffect, useEffectEvent, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useWindow } from '#/platform/window';
import { LIFT_MS } from '../rows/ItemRow';
import { Scroller } from './EditorScroll';

/** Within so many points of the window's top or bottom, a lifted row scrolls the page by `STEP` each frame. */
const EDGE = 120;
const STEP = 8;

type Drag = { from: number; startY: number; fingerY: number; startOffset: number; offset: number };

/** One gesture for a list of equally high rows: a long press lifts a row, which then follows the finger. */
export function useRowDrag(count: number, rowHeight: number, onMove: (from: number, to: number) => void) {
  const scroller = use(Scroller);
  const { height } = useWindow();
  const [drag, setDrag] = useState<Drag>();

  const wanted = drag ? drag.fingerY - drag.startY + drag.offset - drag.startOffset : 0;
  const from = drag?.from ?? 0;
  const shift = Math.max(-from * rowHeight, Math.min((count - 1 - from) * rowHeight, wanted));
  const to = from + Math.round(shift / rowHeight);

  const scrollAtEdge = useEffectEvent(() => {
    if (!drag) return;
    const offset = scroller.offset();
    const up = drag.fingerY < EDGE && wanted >= shift;
    const down = drag.fingerY > height - EDGE && wanted <= shift;
    if (up || down) scroller.scrollTo(Math.max(0, offset + (up ? -STEP : STEP)));
    if (offset !== drag.offset) setDrag((now) => now && { ...now, offset });
  });
  const isDragging = drag !== undefined;
  useEffect(() => {
    if (!isDragging) return;
    scroller.setEnabled(false);
    const timer = setInterval(() => scrollAtEdge(), 16);
    return () => {
      clearInterval(timer);
      scroller.setEnabled(true);
    };
  }, [isDragging, scroller]);

  const gesture = Gesture.Pan()
    .runOnJS(true)
    .enabled(count > 1)
    .activateAfterLongPress(LIFT_MS)
    .onStart(({ y, absoluteY }) => {
      const offset = scroller.offset();
      const row = Math.max(0, Math.min(count - 1, Math.floor(y / rowHeight)));
      setDrag({ from: row, startY: absoluteY, fingerY: absoluteY, startOffset: offset, offset });
    })
    .onUpdate(({ absoluteY }) => setDrag((now) => now && { ...now, fingerY: absoluteY }))
    .onEnd((_, released) => {
      if (released && to !== from) onMove(from, to);
    })
    .onFinalize(() => setDrag(undefined));

  /** How far a row is from its place: the lifted one follows the finger, and those that it has passed make room. */
  function shiftOf(index: number) {
    if (index === from) return shift;
    if (index > from && index <= to) return -rowHeight;
    return index < from && index >= to ? rowHeight : 0;
  }

  return { gesture, lifted: drag?.from, shiftOf };
}
