import type { PhoneSystem } from '../../../tools/phones';
import type { Fabric } from './fabric';
import type { Finger, Gestures } from './gestures';
import type { View } from './views';

/** How far a finger travels before a list takes it, in points. */
const SLOP = { android: 8, ios: 10 };

/** Moves of a few points at first, because that is when it is decided who gets the finger. */
const movesOf = (length: number) => [...[3, 6, 9, 12, 15].filter((way) => way < length), length / 2, length].sort((a, b) => a - b);

/**
 * A finger on the screen. The app's own responders, the gestures and the lists around them compete for it as they do on that system:
 * a list takes it silently on iOS, where the app goes on hearing of touches, and a touch that Android's list takes is cancelled.
 */
export function createTouches(os: PhoneSystem, fabric: Fabric, gestures: Gestures) {
  const middleOf = (view: View) => {
    const { pageX, pageY, width, height } = fabric.boxOf(view);
    return { x: pageX + width / 2, y: pageY + height / 2 };
  };

  function isInside(view: View, { x, y }: Finger) {
    const { pageX, pageY, width, height } = fabric.boxOf(view);
    return x >= pageX && x <= pageX + width && y >= pageY && y <= pageY + height;
  }

  /** The innermost part of a view that takes a finger there. */
  function targetIn(view: View, finger: Finger): View | undefined {
    if (!isInside(view, finger) || view.type === 'RCTRawText' || view.props.pointerEvents === 'none') return undefined;
    const parts = view.props.pointerEvents === 'box-only' ? [] : [...view.children].reverse();
    for (const part of parts) {
      const target = targetIn(part, finger);
      if (target) return target;
    }
    return view.props.pointerEvents === 'box-none' ? undefined : view;
  }

  const hasGround = ({ props }: View) =>
    Boolean(props.backgroundColor) || Object.entries(props).some(([name, value]) => /^(border|outline)/.test(name) && value != null);

  /**
   * The views under a finger whose gestures hear of it on Android. The gesture library looks for them by itself, and looks through a
   * view without a ground, whatever the touch reaches.
   */
  function heardUnder(view: View, finger: Finger): { heard: View[]; isCovered: boolean } {
    const { pointerEvents, display } = view.props;
    const nothing = { heard: [], isCovered: false };
    const isHit = isInside(view, finger);
    if (pointerEvents === 'none' || display === 'none' || (view.type.endsWith('ScrollView') && !isHit)) return nothing;
    const parts = pointerEvents === 'box-only' ? [] : [...view.children].reverse();
    const inner = parts.map((part) => heardUnder(part, finger)).find(({ isCovered }) => isCovered) ?? nothing;
    const isOwn = isHit && pointerEvents !== 'box-none';
    const hasGestures = isOwn && gestures.has(view.tag);
    return {
      heard: hasGestures ? [...inner.heard, view] : inner.heard,
      isCovered: inner.isCovered || hasGestures || (isOwn && (hasGround(view) || view.type === 'RCTText')),
    };
  }

  /** The innermost list that would scroll this way, unless the app has forbidden it. */
  function listUnder(path: View[], right: number, down: number) {
    const responder = path.findIndex((view) => view.tag === fabric.responder()?.tag);
    if (os === 'android' && fabric.responder()?.blocksNative) return undefined;
    return path.find((view, index) => {
      // iOS asks only the views around a list.
      if (os === 'ios' && responder > index) return false;
      const { x, y } = fabric.spareOf(view);
      const scrolls = (y > 0 && Math.abs(down) > SLOP[os]) || (x > 0 && Math.abs(right) > SLOP[os]);
      return scrolls && view.props.scrollEnabled !== false;
    });
  }

  /** Plays a drag that begins in the middle of a view, or elsewhere on it. `pause` lets the app answer between two moves. */
  async function drag(view: View, right: number, down: number, pause: () => Promise<unknown>, start?: Finger) {
    // No finger is so fast that a view has not yet got its gestures.
    await pause();
    const from = start ?? middleOf(view);
    const target = targetIn(view, from) ?? view;
    const path = fabric.pathTo(target);
    const touch = (name: Parameters<Fabric['touch']>[1], x: number, y: number) => fabric.touch(target, name, from.x + x, from.y + y);
    const heardBelow = os === 'android' ? heardUnder(path.at(-1)!, from).heard : [];
    const hearing = [...path, ...heardBelow.filter(({ tag }) => !path.some((each) => each.tag === tag))];
    const pans = hearing.flatMap((each) => gestures.begin(each.tag, fabric.boxOf(each), from));
    let pan: (typeof pans)[number] | undefined;
    let list: View | undefined;
    let heard = true;
    let last = 0;
    const length = Math.hypot(right, down);

    touch('topTouchStart', 0, 0);
    for (const way of movesOf(length)) {
      await pause();
      const [x, y] = [(right * way) / length, (down * way) / length];
      if (!pan && !list) {
        pan = pans.find((each) => each.takes(x, y));
        if (!pan) list = listUnder(fabric.pathTo(target), x, y);
        if (heard && (pan || (list && os === 'android'))) {
          touch('topTouchCancel', x, y);
          heard = false;
        }
      }
      if (heard) touch('topTouchMove', x, y);
      pan?.move(x, y);
      if (list) fabric.scroll(list, (right * (last - way)) / length, (down * (last - way)) / length);
      last = way;
    }
    for (const each of pans) each.end(right, down);
    if (heard) touch('topTouchEnd', right, down);
  }

  return {
    drag,
    tap(view: View) {
      const finger = middleOf(view);
      const target = targetIn(view, finger) ?? view;
      for (const name of ['topTouchStart', 'topTouchEnd'] as const) fabric.touch(target, name, finger.x, finger.y);
    },
  };
}
