import { use, useEffect, useEffectEvent, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { HoldContext } from './hold';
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

type Track<Place, Value> = Tracked<Value> & {
  /** The place of the owner's value. The control goes there whenever no finger holds it. */
  rest: Place;
  /** Worklets: the place under a finger, and what a place means. */
  at: (point: Point) => Place;
  read: (place: Place) => Value;
  along: Along;
};

/**
 * One finger on a control. Draw `place`, which follows it without the JavaScript thread, inside `<GestureDetector {...detector}>`.
 */
export function useTrack<Place, Value extends string | number>({
  rest,
  at,
  read,
  along,
  disabled,
  onPreview,
  onSend,
}: Track<Place, Value>) {
  const hold = use(HoldContext);
  const place = useSharedValue(rest);
  /** What JavaScript last heard of a drag; null between drags. */
  const heard = useSharedValue<Value | null>(null);
  const [dragging, setDragging] = useState(false);
  const [releases, setReleases] = useState(0);

  // Also after a release: the finger stops between two steps, or the new value is refused.
  useEffect(() => {
    if (heard.get() !== null) return;
    place.set(typeof rest === 'number' ? (withTiming(rest, { duration: 150 }) as Place) : rest);
  }, [heard, place, rest, releases]);

  const leave = useEffectEvent(() => {
    const value = heard.get();
    if (value === null) return;
    heard.set(null);
    hold(false);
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

  const follow = (point: Point) => {
    'worklet';
    const next = at(point);
    const value = read(next);
    place.set(next);
    if (value === heard.get()) return;
    heard.set(value);
    scheduleOnRN(moved, value);
  };

  const enabled = !disabled || dragging;
  const pan = Gesture.Pan()
    .enabled(enabled)
    .maxPointers(1)
    .onBegin(() => {
      'worklet';
      scheduleOnRN(hold, true);
    })
    .onStart(follow)
    .onUpdate(follow)
    .onFinalize(() => {
      'worklet';
      const value = heard.get();
      heard.set(null);
      scheduleOnRN(hold, false);
      if (value !== null) scheduleOnRN(released, value);
    });
  if (along === 'x') pan.activeOffsetX([-4, 4]).failOffsetY([-12, 12]);
  else if (along === 'y') pan.activeOffsetY([-4, 4]);
  else pan.minDistance(0);

  const tap = Gesture.Tap()
    .enabled(enabled)
    .maxDistance(12)
    .onEnd((point, tapped) => {
      'worklet';
      if (!tapped) return;
      place.set(at(point));
      scheduleOnRN(released, read(at(point)));
    });

  const touchAction = along === 'x' || disabled ? 'pan-y' : 'none';
  return { place, detector: { gesture: Gesture.Exclusive(pan, tap), touchAction } as const };
}
