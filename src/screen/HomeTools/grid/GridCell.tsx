import { memo } from 'react';
import { Press } from '#/common/button/Press';
import { ReorderHandle } from '#/common/list/ReorderHandle';
import { easeOut, MotionView } from '#/platform/motion';
import { useTheme } from '#/theme/theme';
import { TickedCard, type CardKind } from './cards';
import { REORDER_MS, type Point } from './createDrag';
import type { Box } from './dragRules';

/** What happens to the cards of a grid, by their keys. */
export type CellEvents = {
  press: (key: string) => void;
  lift: (key: string, finger: Point) => void;
  pressEnded: () => void;
  move: (from: number, to: number) => void;
};

type Props<Item> = Box & {
  kind: CardKind<Item>;
  item: Item;
  index: number;
  count: number;
  ticked: boolean;
  sortable: boolean;
  isLifted: boolean;
  events: CellEvents;
};

const gliding = { transitionProperty: 'transform', transitionDuration: `${REORDER_MS}ms`, transitionTimingFunction: easeOut } as const;

function Cell<Item>({ kind, item, index, count, ticked, sortable, isLifted, events, left, top, w, h }: Props<Item>) {
  const { size } = useTheme();
  const key = kind.keyOf(item);
  const name = kind.nameOf(item);
  const isButton = kind.isButton?.(item);
  const transform = [{ translateX: size(left) }, { translateY: size(top) }];
  return (
    <MotionView style={[{ position: 'absolute', width: size(w), height: size(h), opacity: isLifted ? 0.5 : 1, transform }, gliding]}>
      <Press
        role={isButton ? 'button' : 'checkbox'}
        aria-label={name}
        aria-checked={isButton ? undefined : ticked}
        activeOpacity={sortable ? 1 : undefined}
        style={{ flex: 1 }}
        onPress={() => events.press(key)}
        onLongPress={sortable ? ({ nativeEvent: { pageX, pageY } }) => events.lift(key, { pageX, pageY }) : undefined}
        onPressOut={events.pressEnded}
      >
        <TickedCard kind={kind} item={item} ticked={ticked} />
      </Press>
      {sortable ? <ReorderHandle name={name} index={index} count={count} onMove={(to) => events.move(index, to)} /> : null}
    </MotionView>
  );
}

/** A change of order renders only the cards that move. */
export const GridCell = memo(Cell) as typeof Cell;
