import { Animated } from 'react-native';
import { moved } from '#/common/list/moved';
import { vibrate } from '#/platform/vibrate';
import { scrollDirection, targetOf, type Heading, type KeyedBox } from './dragRules';

/** Points that the list scrolls in a millisecond. */
const SCROLL_SPEED = 0.2;
/** The pause between two changes of order, in milliseconds. */
export const REORDER_MS = 300;
/** A finger that moves fewer points than this only trembles, and keeps its heading. */
const TREMBLE = 4;

export type Point = { pageX: number; pageY: number };

export type DragSetup = {
  key: string;
  /** The keys of all cards. */
  order: readonly string[];
  finger: Point;
  place: (order: readonly string[]) => KeyedBox[];
  /** Points in a design unit. */
  unit: number;
  /** In points: the cards' distance from the top of the scrolling content, and the list's state when the card is lifted. */
  list: { above: number; offset: number; visibleHeight: number; contentHeight: number };
  scrollTo: (offset: number) => void;
  onReorder: (order: readonly string[]) => void;
};

/** One drag, from the lift until `stop`. It moves the floating card and the list itself; React hears only of a new order. */
export function createDrag({ key, order: given, finger, place, unit, list, scrollTo, onReorder }: DragSetup) {
  let order = given;
  let slots = place(order);
  const origin = slots.find((slot) => slot.key === key)!;
  const start = { x: origin.left * unit, y: origin.top * unit + list.above - list.offset };
  const position = new Animated.ValueXY(start);
  const scale = new Animated.Value(1);

  let at = start;
  let { offset } = list;
  let heading: Heading = 0;
  let headingFrom = finger.pageY;
  let hasMoved = false;
  let last: { key: string; time: number } | undefined;
  let lastFrame: number | undefined;

  function scroll(elapsed: number) {
    const direction = scrollDirection(at.y, origin.h * unit, list.visibleHeight, heading);
    const next = Math.max(0, Math.min(list.contentHeight - list.visibleHeight, offset + direction * SCROLL_SPEED * elapsed));
    if (!direction || next === offset) return;
    offset = next;
    scrollTo(offset);
    hasMoved = true;
  }

  function reorder(time: number) {
    if (!hasMoved || (last && time - last.time < REORDER_MS)) return;
    hasMoved = false;
    const target = targetOf(slots, { ...origin, left: at.x / unit, top: (at.y + offset - list.above) / unit }, heading, last?.key);
    if (!target) return;
    last = { key: target.key, time };
    order = moved(order, target.from, target.to);
    slots = place(order);
    onReorder(order);
  }

  let frame = requestAnimationFrame(function step(time) {
    frame = requestAnimationFrame(step);
    // After a long frame the list must not jump.
    scroll(Math.min(50, time - (lastFrame ?? time)));
    lastFrame = time;
    reorder(time);
  });

  const scaleTo = (toValue: number, duration: number) => Animated.timing(scale, { toValue, duration, useNativeDriver: false });
  scaleTo(0.95, 300).start(({ finished }) => {
    if (!finished) return;
    vibrate(5);
    scaleTo(1, 100).start();
  });

  return {
    key,
    origin,
    transform: [...position.getTranslateTransform(), { scale }],
    move({ pageX, pageY }: Point) {
      at = { x: start.x + pageX - finger.pageX, y: start.y + pageY - finger.pageY };
      position.setValue(at);
      hasMoved = true;
      if (Math.abs(pageY - headingFrom) < TREMBLE) return;
      heading = pageY > headingFrom ? 1 : -1;
      headingFrom = pageY;
    },
    /** Returns the order that was reached. */
    stop() {
      cancelAnimationFrame(frame);
      scale.stopAnimation();
      return order;
    },
  };
}

export type Drag = ReturnType<typeof createDrag>;
