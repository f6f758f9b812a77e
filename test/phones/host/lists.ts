import type { PhoneSystem } from '../../../tools/phones';
import type { Box } from './layout';
import type { Timers } from './timers';
import type { View } from './views';

type Place = { x: number; y: number };
type Sizes = { frame: Box; content: Box };
type Send = (list: View, name: string, event: object) => void;

export const isList = ({ type }: View) => type.endsWith('ScrollView');

const clamp = (value: number, most: number) => Math.max(0, Math.min(value, most));

/** The native lists, and how far each is scrolled. `onMove` hears when that has moved views. */
export function createLists(os: PhoneSystem, timers: Timers, boxOf: (view: View) => Box, send: Send, onMove: () => void) {
  const offsets = new Map<number, Place>();
  /** The sizes with which Android has last drawn each list. */
  const drawn = new Map<number, Sizes>();
  /** Where lists go as soon as they are drawn for the first time. */
  const awaited = new Map<number, Place>();
  let frame = 0;

  const offsetOf = ({ tag }: View) => offsets.get(tag) ?? { x: 0, y: 0 };
  const sizesOf = (list: View): Sizes => ({ frame: boxOf(list), content: boxOf(list.children.at(-1) ?? list) });
  const spareIn = ({ frame, content }: Sizes) => ({
    x: Math.max(0, content.width - frame.width),
    y: Math.max(0, content.height - frame.height),
  });

  function moveTo(list: View, { x, y }: Place, sizes = sizesOf(list)) {
    const from = offsetOf(list);
    const spare = spareIn(sizes);
    const to = { x: clamp(x, spare.x), y: clamp(y, spare.y) };
    if (to.x === from.x && to.y === from.y) return;
    offsets.set(list.tag, to);
    onMove();
    const { frame, content } = sizes;
    const event = {
      contentOffset: to,
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width: frame.width, height: frame.height },
      responderIgnoreScroll: os === 'android',
    };
    timers.after(() => send(list, 'topScroll', event));
  }

  function draw(lists: View[]) {
    for (const list of lists) {
      drawn.set(list.tag, sizesOf(list));
      // A list whose content has shrunk stays inside it.
      moveTo(list, awaited.get(list.tag) ?? offsetOf(list));
      awaited.delete(list.tag);
    }
  }

  return {
    offsets,
    /** By how much a list's content is larger than the list. */
    spareOf: (list: View) => spareIn(sizesOf(list)),
    scroll: (list: View, right: number, down: number) => moveTo(list, { x: offsetOf(list).x + right, y: offsetOf(list).y + down }),
    /** The finger has left. A list in pages comes to rest at the nearest one. */
    release(list: View) {
      const { width } = boxOf(list);
      if (list.props.pagingEnabled) moveTo(list, { x: Math.round(offsetOf(list).x / width) * width, y: 0 });
    },
    /** Something has been rendered. Android draws it with the next frame. */
    onCommit(find: () => View[]) {
      if (os === 'android') frame ||= timers.frame(() => ((frame = 0), draw(find())));
    },
    /** What the app tells a list to do. Android carries it out before it draws what was rendered at the same time. */
    command(list: View, name: string, [x, y]: number[]) {
      if (name !== 'scrollTo') return;
      const to = { x: x!, y: y! };
      const known = drawn.get(list.tag);
      if (os === 'ios') moveTo(list, to);
      else if (known) moveTo(list, to, known);
      else awaited.set(list.tag, to);
    },
  };
}
