import type { PhoneSystem } from '../../../tools/phones';
import type { Fabric } from './fabric';
import type { Gestures } from './gestures';
import type { View } from './views';

/** So many points a finger travels before a list takes it. */
const SLOP = { android: 8, ios: 10 };

/** Moves of a few points at first, because that is when it is decided who gets the finger. */
const movesOf = (length: number) => [...[3, 6, 9, 12, 15].filter((way) => way < length), length / 2, length].sort((a, b) => a - b);

/**
 * A finger on the screen. The app's own responders, the gestures and the lists around them compete for it as they do on that system:
 * a list takes it silently on iOS, where the app goes on hearing of touches, and a touch that Android's list takes is cancelled.
 */
export function createTouches(os: PhoneSystem, fabric: Fabric, gestures: Gestures) {
  /** The innermost list that would scroll this way, unless the app has forbidden it. */
  function listUnder(path: View[], right: number, down: number) {
    const responder = path.findIndex((view) => view.tag === fabric.responder()?.tag);
    if (os === 'android' && fabric.responder()?.blocksNative) return undefined;
    return path.find((view, index) => {
      // iOS asks only the views around a list.
      if (os === 'ios' && responder > index) return false;
      const { x, y } = fabric.spareOf(view);
      return view.props.scrollEnabled !== false && (Math.abs(down) > Math.abs(right) ? y : x) > 0;
    });
  }

  /** Plays a drag that begins in the middle of a view. `pause` lets the app answer between two moves. */
  async function drag(view: View, right: number, down: number, pause: () => Promise<unknown>) {
    const path = fabric.pathTo(view);
    const pans = path.flatMap((each) => gestures.begin(each.tag, fabric.boxOf(each)));
    let pan: (typeof pans)[number] | undefined;
    let list: View | undefined;
    let heard = true;
    let last = 0;
    const length = Math.hypot(right, down);

    fabric.touch(view, 'topTouchStart', 0, 0);
    for (const way of movesOf(length)) {
      await pause();
      const [x, y] = [(right * way) / length, (down * way) / length];
      if (!pan && !list) {
        pan = pans.find((each) => each.takes(x, y));
        if (!pan && way > SLOP[os]) list = listUnder(fabric.pathTo(view), x, y);
        if (heard && (pan || (list && os === 'android'))) {
          fabric.touch(view, 'topTouchCancel', x, y);
          heard = false;
        }
      }
      if (heard) fabric.touch(view, 'topTouchMove', x, y);
      pan?.move(x, y);
      if (list) fabric.scroll(list, (right * (last - way)) / length, (down * (last - way)) / length);
      last = way;
    }
    for (const each of pans) each.end(right, down);
    if (heard) fabric.touch(view, 'topTouchEnd', right, down);
  }

  return {
    drag,
    tap(view: View) {
      fabric.touch(view, 'topTouchStart', 0, 0);
      fabric.touch(view, 'topTouchEnd', 0, 0);
    },
  };
}
