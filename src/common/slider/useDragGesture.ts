import { useEffect, useEffectEvent, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { usePagerLock } from './pagerLock';
import type { Point } from './shapes';

/** Which way a control slides. A list around an `x` one still scrolls up and down. */
export type Along = 'x' | 'y' | 'both';

/** What every control takes that a finger drags. */
export type Tracked<Value> = {
  /** Takes no new touch and no key. A drag that has begun still ends, for its previews must not stay unsent. */
  disabled?: boolean;
  /** While the finger moves, whenever the value changes. */
  onPreview?: (value: Value) => void;
  /** Once for a drag or a tap. */
  onSend: (value: Value) => void;
};

type Track<Position, Value> = Tracked<Value> & {
  /** The position of the owner's value. The control goes there whenever no finger holds it. */
  rest: Position;
  /** Worklets: the position under a finger, and the value at a position. `from` is where the control stands. */
  at: (point: Point, from: Position) => Position;
  read: (position: Position) => Value;
  along: Along;
  /** A worklet: whether a finger that comes down there takes hold. Else anywhere. */
  takes?: (point: Point, from: Position) => boolean;
  /** The finger pushes the control on from where it stands, wherever it comes down, and a tap sends `value` as it is. */
  pushed?: { point: (position: Position) => Point; value: Value };
  /** A drag counts only once it has moved the control: not while the finger pushes it against its end. */
  onceMoved?: boolean;
};

const alike = (one: unknown, other: unknown) => {
  'worklet';
  return JSON.stringify(one) === JSON.stringify(other);
};

/**
 * One finger on a control. Draw `position`, which follows it without the JavaScript thread, inside `<GestureDetector {...detector}>`.
 */
export function useDragGesture<Position, Value extends string | number | object>(track: Track<Position, Value>) {
  const { rest, at, read, along, takes, pushed, onceMoved, disabled, onPreview, onSend } = track;
  const lockPager = usePagerLock();
  const position = useSharedValue(rest);
  /** The last value of a drag that was reported to JavaScript; null between drags. */
  const reported = useSharedValue<Value | null>(null);
  /** From the finger to the point that it moves; null for a finger that took no hold. */
  const grip = useSharedValue<Point | null>(null);
  const [dragging, setDragging] = useState(false);
  const [releases, setReleases] = useState(0);

  // Also after a release: the finger stops between two steps, or the new value is refused.
  const settle = useEffectEvent((to: Position) => {
    if (reported.get() !== null) return;
    if (typeof to === 'number') position.set(withTiming(to, { duration: 150 }) as Position);
    // On a plane many positions stand for the same value. The finger has chosen one of them, which is kept.
    else if (!alike(read(to), read(position.get()))) position.set(to);
  });
  useEffect(() => settle(rest), [rest, releases]);

  const leave = useEffectEvent(() => {
    const value = reported.get();
    if (value === null) return;
    reported.set(null);
    lockPager(false);
    onSend(value);
  });
  useEffect(() => () => leave(), []);

  const moved = (value: Value) => {
    setDragging(true);
    onPreview?.(value);
  };
  const released = (value: Value) => {
    onSend(value);
    setDragging(false);
    setReleases((count) => count + 1);
  };

  const follow = ({ x, y }: Point) => {
    'worklet';
    const by = grip.get();
    if (!by) return;
    const next = at({ x: x + by.x, y: y + by.y }, position.get());
    if (onceMoved && reported.get() === null && alike(next, position.get())) return;
    const value = read(next);
    position.set(next);
    if (alike(value, reported.get())) return;
    reported.set(value);
    scheduleOnRN(moved, value);
  };

  const enabled = !disabled || dragging;
  const pan = Gesture.Pan()
    .enabled(enabled)
    .maxPointers(1)
    .onBegin((finger) => {
      'worklet';
      const held = pushed ? pushed.point(position.get()) : finger;
      grip.set(takes && !takes(finger, position.get()) ? null : { x: held.x - finger.x, y: held.y - finger.y });
      scheduleOnRN(lockPager, true);
    })
    .onStart(follow)
    .onUpdate(follow)
    .onFinalize(() => {
      'worklet';
      const value = reported.get();
      reported.set(null);
      scheduleOnRN(lockPager, false);
      if (value !== null) scheduleOnRN(released, value);
    });
  // Alike, so that the finger's way decides: a thumb that scrolls the page moves sideways, too.
  if (along === 'x') pan.activeOffsetX([-8, 8]).failOffsetY([-8, 8]);
  else if (along === 'y') pan.activeOffsetY([-4, 4]);
  else pan.minDistance(0);

  const tap = Gesture.Tap()
    .enabled(enabled)
    .maxDistance(12)
    .onEnd((point, tapped) => {
      'worklet';
      if (!tapped || (takes && !takes(point, position.get()))) return;
      const next = at(point, position.get());
      if (!pushed) position.set(next);
      scheduleOnRN(released, pushed ? pushed.value : read(next));
    });

  const touchAction = along === 'x' || disabled ? 'pan-y' : 'none';
  return { position, detector: { gesture: Gesture.Exclusive(pan, tap), touchAction } as const };
}
