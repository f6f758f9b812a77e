import { useState } from 'react';
import { toggled } from '#/common/input/toggled';
import type { CardKind } from '../grid/cards';
import { arranged } from './arrange';

/** The user's order, ticks and removals, laid over a list that may change meanwhile. `save` resolves with whether it was accepted. */
export function useEditedList<Item>(source: readonly Item[], kind: CardKind<Item>, save: (items: Item[]) => Promise<boolean>) {
  const { keyOf } = kind;
  const [order, setOrder] = useState<readonly string[]>([]);
  const [removed, setRemoved] = useState<readonly string[]>([]);
  const [ticks, setTicks] = useState<readonly string[]>([]);

  const items = arranged(
    source.filter((item) => !removed.includes(keyOf(item))),
    keyOf,
    order,
  );
  const isTicked = (item: Item) => ticks.includes(keyOf(item));
  const tickedInList = items.filter(isTicked);

  function reorder(next: Item[]) {
    setOrder(next.map(keyOf));
    return save(next);
  }

  function untick(done: readonly Item[]) {
    const keys = done.map(keyOf);
    setTicks((now) => now.filter((key) => !keys.includes(key)));
  }

  return {
    kind,
    items,
    ticks,
    /** In the order of ticking. */
    ticked: arranged(tickedInList, keyOf, ticks),
    tickedInList,
    toggle: (item: Item) => setTicks((now) => toggled(now, keyOf(item))),
    untick,
    reorder,
    moveTickedToTop: () => reorder([...tickedInList, ...items.filter((item) => !isTicked(item))]),
    remove(gone: readonly Item[]) {
      setRemoved((now) => [...now, ...gone.map(keyOf)]);
      untick(gone);
    },
  };
}

export type EditedList<Item> = ReturnType<typeof useEditedList<Item>>;
