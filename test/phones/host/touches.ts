import type { PhoneSystem } from '../../../tools/phones';
import type { Fabric } from './fabric';
import { SLOP, type Finger, type Gestures } from './gestures';
import { isList } from './lists';
import type { View } from './views';

/** Moves of a few points at first, because that is when it is decided who gets the finger. */
const movesOf = (length: number) => [...[3, 6, 9, 12, 15].filter((way) => way < length), length / 2, length].sort((a, b) => a - b);

/** A gesture or a list that may take the finger. It hears of each move, with the way from where the finger came down. */
type Rival = {
  isList?: boolean;
  takes: (x: number, y: number) => boolean;
  move: (x: number, y: number, byX: number, byY: number) => void;
  end: (x: number, y: number) => void;
};

/**
 * A finger on the screen. The app's own responders, the gestures and the lists around them compete for it as they do on that system,
 * and the first that takes it keeps it. A list takes it silently on iOS, where the app goes on hearing of touches, and a touch that
 * Android's list takes is cancelled.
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
    if (pointerEvents === 'none' || display === 'none' || (isList(view) && !isHit)) return nothing;
    const parts = pointerEvents === 'box-only' ? [] : [...view.children].reverse();
    const inner = parts.map((part) => heardUnder(part, finger)).find(({ isCovered }) => isCovered) ?? nothing;
    const isOwn = isHit && pointerEvents !== 'box-none';
    const hasGestures = isOwn && gestures.has(view.tag);
    return {
      heard: hasGestures ? [...inner.heard, view] : inner.heard,
      isCovered: inner.isCovered || hasGestures || (isOwn && (hasGround(view) || view.type === 'RCTText')),
    };
  }

  /** Whether a list wants a finger that has gone this way, and the app hasn't forbidden it. */
  function wants(list: View, x: number, y: number) {
    const responder = fabric.responder();
    if (list.props.scrollEnabled === false || (os === 'android' && responder?.blocksNative)) return false;
    // iOS asks only the views around a list.
    if (os === 'ios' && fabric.pathTo(list).some(({ tag }, index) => index > 0 && tag === responder?.tag)) return false;
    const spare = fabric.lists.spareOf(list);
    const isAside = Math.abs(x) > SLOP[os];
    const isAlong = Math.abs(y) > SLOP[os];
    // Android's sideways list never asks whether it has anything to scroll, nor how far the finger has gone up or down.
    if (list.type === 'AndroidHorizontalScrollView') return isAside;
    return (isAlong && spare.y > 0) || (isAside && spare.x > 0);
  }

  function listRival({ tag }: View): Rival {
    // Looked up each time, for its props may change while the finger is down, and it may go.
    const lists = () => [fabric.byTag(tag) ?? []].flat();
    return {
      isList: true,
      takes: (x, y) => lists().some((list) => wants(list, x, y)),
      move: (_x, _y, byX, byY) => lists().forEach((list) => fabric.lists.scroll(list, -byX, -byY)),
      end: () => lists().forEach((list) => fabric.lists.release(list)),
    };
  }

  /**
   * Everyone who may take a finger, in the order in which they are asked at each move. iOS begins with the innermost. Android does so
   * only among what belongs to the gesture library; then it asks its own lists, the outermost first.
   */
  function rivalsFor(path: View[], finger: Finger): Rival[] {
    const heardBelow = os === 'android' ? heardUnder(path.at(-1)!, finger).heard : [];
    const hearing = [...path, ...heardBelow.filter(({ tag }) => !path.some((each) => each.tag === tag))];
    const gesturesOf = (view: View): Rival[] => [
      ...gestures.begin(view.tag, fabric.boxOf(view), finger),
      ...(os === 'android' && gestures.isLibraryList(view.tag) ? [listRival(view)] : []),
    ];
    const lists = path.filter(isList).map(listRival);
    return [...hearing.flatMap(gesturesOf), ...(os === 'android' ? lists.reverse() : lists)];
  }

  /** Touches the middle of a view with the other hand, while a finger is on `held`. Android gives both fingers to what the first is on. */
  function touchBeside(held: View, view: View) {
    const { x, y } = middleOf(view);
    const target = os === 'android' ? held : view;
    for (const name of ['topTouchStart', 'topTouchMove', 'topTouchEnd'] as const) fabric.touch(target, name, x, y, 1);
  }

  /**
   * Plays a drag that begins in the middle of a view, or elsewhere on it. `pause` lets the app answer between two moves.
   * Before the finger is lifted, the other hand touches `beside`.
   */
  async function drag(view: View, right: number, down: number, pause: () => Promise<unknown>, start?: Finger, beside?: View) {
    // No finger is so fast that a view has not yet got its gestures.
    await pause();
    const from = start ?? middleOf(view);
    const target = targetIn(view, from) ?? view;
    const path = fabric.pathTo(target);
    const touch = (name: Parameters<Fabric['touch']>[1], x: number, y: number) => fabric.touch(target, name, from.x + x, from.y + y);
    const rivals = rivalsFor(path, from);
    let taker: Rival | undefined;
    let heard = true;
    let last = 0;
    const length = Math.hypot(right, down);

    touch('topTouchStart', 0, 0);
    for (const way of movesOf(length)) {
      await pause();
      const x = (right * way) / length;
      const y = (down * way) / length;
      const first = taker ? undefined : rivals.find((each) => each.takes(x, y));
      if (first) {
        taker = first;
        for (const each of rivals) if (each !== taker) each.end(x, y);
        if (os === 'android' || !taker.isList) {
          touch('topTouchCancel', x, y);
          heard = false;
        }
      }
      if (heard) touch('topTouchMove', x, y);
      taker?.move(x, y, (right * (way - last)) / length, (down * (way - last)) / length);
      last = way;
    }
    if (beside) touchBeside(target, beside);
    for (const each of rivals) each.end(right, down);
    if (heard) touch('topTouchEnd', right, down);
  }

  return {
    drag,
    /** Touches the middle of a view, or whatever `among` has there. */
    tap(view: View, among = view) {
      const finger = middleOf(view);
      const target = targetIn(among, finger) ?? view;
      for (const name of ['topTouchStart', 'topTouchEnd'] as const) fabric.touch(target, name, finger.x, finger.y);
    },
  };
}
