// Where the cards of a list stand. All measures are design units.
import { kindOf, unitSizes } from '#/device/kinds';
import { UnitType, type MainPageUnit } from '#/service/main';

export type Size = { w: number; h: number };
export type Slot<Item> = Size & { item: Item; index: number; left: number; top: number };

export const GAP = 20;

/** With a gap before each column, and none after the last. */
export const rowWidth = (columns: number) => columns * (GAP + unitSizes.square.w);

/** Nothing for a type that a newer service may bring. */
export function sizeOf(item: MainPageUnit): Size | undefined {
  switch (item.type) {
    case UnitType.device:
      return unitSizes[kindOf(item.unit.pageType).size];
    case UnitType.scene:
      return unitSizes.scene;
    case UnitType.room:
    case UnitType.category:
      return unitSizes.square;
  }
}

const isHalf = ({ w, h }: Size) => w === unitSizes.scene.w && h === unitSizes.scene.h;

/** Fills rows in the list's order, each as tall as its tallest card. Two scenes in turn share a column beside a card that is tall enough. */
export function placeUnits<Item>(items: readonly Item[], measure: (item: Item) => Size | undefined, columns = 2) {
  const slots: Slot<Item>[] = [];
  let row = { top: 0, height: 0, end: 0 };
  const bottom = () => (slots.length ? row.top + row.height + GAP : 0);

  items.forEach((item, index) => {
    const size = measure(item);
    if (!size) return;
    const { w, h } = size;
    const last = slots.at(-1);
    if (last && isHalf(last) && isHalf(size) && last.top === row.top && row.height >= 2 * h + GAP) {
      slots.push({ item, index, w, h, left: last.left, top: row.top + h + GAP });
      return;
    }
    if (row.end + GAP + w > rowWidth(columns)) row = { top: bottom(), height: 0, end: 0 };
    slots.push({ item, index, w, h, left: row.end + GAP, top: row.top });
    row.end += GAP + w;
    row.height = Math.max(row.height, h);
  });
  return { slots, height: bottom() };
}
