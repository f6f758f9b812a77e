// Not `DragSortGrid`: that has equal cells and draws all of them.
import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, ScrollView, View } from 'react-native';
import { InSight } from '#/common/display/MarqueeText';
import { moved } from '#/common/list/moved';
import { useTouchHold } from '#/platform/touchHold';
import { GAP, placeUnits, rowWidth, type Slot } from '#/screen/Home/shared/layout';
import { useNearSlots, useSight, type Sight } from '#/screen/Home/shared/useSight';
import { useTheme } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { TickedCard, type CardKind } from './cards';
import { GridCell, type CellEvents } from './GridCell';
import { useGridDrag } from './useGridDrag';

type Props<Item> = {
  kind: CardKind<Item>;
  dataSource: readonly Item[];
  /** The keys of the ticked items. */
  ticks: readonly string[];
  onClickItem: (item: Item) => void;
  /** All items in their new order, after every drag. Without it nothing can be dragged. */
  onDragEnd?: (items: Item[]) => void;
  /** Points kept free below the cards. */
  below?: number;
};

/** Cards of mixed sizes with check boxes. A tap ticks one; a long press lifts it, to be dragged into another place. */
export function MasonryDragSortGrid<Item>({ kind, dataSource, ticks, onClickItem, onDragEnd, below = 0 }: Props<Item>) {
  const { size } = useTheme();
  const columns = useIsWide() ? 4 : 2;
  const above = size(GAP);
  const { sight, onScroll } = useSight(above);
  const frame = useRef<View>(null);
  const list = useRef<ScrollView>(null);
  const view = useRef({ offset: 0, visibleHeight: 0 });

  const items = new Map(dataSource.map((item) => [kind.keyOf(item), item]));
  const keys = [...items.keys()];
  const itemsOf = (order: readonly string[]) => order.flatMap((key) => items.get(key) ?? []);
  const layOut = (order: readonly string[]) => {
    const { slots, height } = placeUnits(itemsOf(order), kind.sizeOf, columns);
    return { slots: slots.map((slot) => ({ ...slot, key: kind.keyOf(slot.item) })), height };
  };
  const { drag, order, lift, pressEnded, responder } = useGridDrag(keys, (dropped) => onDragEnd?.(itemsOf(dropped)));
  useTouchHold(frame, !!drag);

  const { slots, height } = layOut(order);
  // The area doesn't shrink during a drag, which would scroll the list under the finger.
  const areaHeight = size(Math.max(height, drag ? layOut(keys).height : 0));
  const width = size(rowWidth(columns) + GAP);

  const events = useStableEvents({
    press: (key) => itemsOf([key]).forEach(onClickItem),
    pressEnded,
    move: (from, to) => onDragEnd?.(moved(dataSource, from, to)),
    lift: (key, finger) =>
      lift({
        key,
        finger,
        place: (next) => layOut(next).slots,
        unit: size(100_000) / 100_000,
        list: { ...view.current, above, contentHeight: above + areaHeight + below },
        scrollTo: (y) => list.current?.scrollTo({ y, animated: false }),
      }),
  });

  // Cells keep the owner's order while they are dragged about: a view that changes its place among its siblings would not glide.
  const places = new Map(slots.map((slot) => [slot.key, slot]));
  const cell = ({ key, item, left, top, w, h }: KeyedSlot<Item>, index: number) => (
    <GridCell
      key={key}
      {...{ kind, item, index, left, top, w, h, events }}
      count={keys.length}
      ticked={ticks.includes(key)}
      sortable={!!onDragEnd}
      isLifted={key === drag?.key}
    />
  );
  const floating = drag && items.get(drag.key);

  return (
    <InSight value={false}>
      <View ref={frame} style={{ flex: 1, overflow: 'hidden' }} {...responder}>
        <ScrollView
          ref={list}
          bounces={false}
          scrollEnabled={!drag}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: above, paddingBottom: below }}
          onLayout={({ nativeEvent }) => (view.current.visibleHeight = nativeEvent.layout.height)}
          onScroll={(event) => {
            view.current.offset = event.nativeEvent.contentOffset.y;
            onScroll(event);
          }}
        >
          <View style={{ width, height: areaHeight, alignSelf: 'center' }}>
            <NearCells slots={keys.flatMap((key) => places.get(key) ?? [])} sight={sight} held={drag?.key} cell={cell} />
          </View>
        </ScrollView>
        {floating ? (
          <View style={{ position: 'absolute', top: 0, width, alignSelf: 'center', pointerEvents: 'none' }}>
            <Animated.View style={{ width: size(drag.origin.w), height: size(drag.origin.h), transform: drag.transform }}>
              <TickedCard kind={kind} item={floating} ticked={ticks.includes(drag.key)} />
            </Animated.View>
          </View>
        ) : null}
      </View>
    </InSight>
  );
}

type KeyedSlot<Item> = Slot<Item> & { key: string };
type NearProps<Item> = { slots: KeyedSlot<Item>[]; sight: Sight; held?: string; cell: (slot: KeyedSlot<Item>, index: number) => ReactNode };

/** Scrolling renders only this. The card under the finger stays however far away it is, or its touch would end. */
function NearCells<Item>({ slots, sight, held, cell }: NearProps<Item>) {
  const { isNear } = useNearSlots(sight);
  return slots.map((slot, index) => (isNear(slot) || slot.key === held ? cell(slot, index) : null));
}

/** The same object in every render, which calls the latest handlers. */
function useStableEvents(events: CellEvents): CellEvents {
  const latest = useRef(events);
  useLayoutEffect(() => void (latest.current = events));
  const [stable] = useState((): CellEvents => ({
    press: (key) => latest.current.press(key),
    lift: (key, finger) => latest.current.lift(key, finger),
    pressEnded: () => latest.current.pressEnded(),
    move: (from, to) => latest.current.move(from, to),
  }));
  return stable;
}
