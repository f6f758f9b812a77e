// Where a dragged card belongs. Measures are design units, from the top left of the cards' area.

export type Box = { left: number; top: number; w: number; h: number };
export type KeyedBox = Box & { key: string };

/** The way the finger last went: up, not yet anywhere, down. */
export type Heading = -1 | 0 | 1;

/** The share of the smaller card that has to be covered. */
const OVERLAP = 0.55;
/** Both cards count as so much smaller on each side. */
const TRIM = 10;

function covers(card: Box, other: Box) {
  const width = Math.min(card.left + card.w, other.left + other.w) - Math.max(card.left, other.left) - 2 * TRIM;
  const height = Math.min(card.top + card.h, other.top + other.h) - Math.max(card.top, other.top) - 2 * TRIM;
  return width > 0 && height > 0 && width * height >= OVERLAP * Math.min(card.w * card.h, other.w * other.h);
}

/**
 * The index that the dragged card takes, if any. Cards of different sizes can still overlap after they changed places, and would
 * swap back and forth: so the last target counts again in another row only while the finger goes towards it.
 */
export function targetOf(slots: readonly KeyedBox[], dragged: KeyedBox, heading: Heading, lastTarget?: string) {
  const from = slots.findIndex(({ key }) => key === dragged.key);
  const to = slots.findIndex((slot) => slot.key !== dragged.key && covers(dragged, slot));
  const moved = slots[from];
  const target = slots[to];
  if (!moved || !target) return undefined;
  if (target.key === lastTarget && target.top !== moved.top && Math.sign(to - from) !== heading) return undefined;
  return { from, to, key: target.key };
}

/** The list scrolls while the card reaches over the edge that the finger went towards. `top` is measured in the visible area. */
export function scrollDirection(top: number, height: number, visibleHeight: number, heading: Heading): Heading {
  if (heading > 0 && top + height > visibleHeight) return 1;
  return heading < 0 && top < 0 ? -1 : 0;
}
