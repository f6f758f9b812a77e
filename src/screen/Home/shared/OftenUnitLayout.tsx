import type { ReactNode } from 'react';
import { View } from 'react-native';
import { InSight } from '#/common/display/MarqueeText';
import type { MainPageUnit } from '#/service/main';
import { useTheme } from '#/theme/theme';
import { GAP, placeUnits, rowWidth, sizeOf, type Slot } from './layout';
import { useNearSlots, type Sight } from './useSight';

type Props = {
  dataSource: readonly MainPageUnit[] | undefined;
  renderItem: (item: MainPageUnit, index: number) => ReactNode;
  columns?: number;
  /** A card's size, where it isn't that of its kind. */
  measure?: typeof sizeOf;
  /** With it, cards in sight are drawn first, those around them when there is time, and far ones not at all. */
  sight?: Sight;
};

export function OftenUnitLayout({ dataSource, renderItem, columns = 2, measure = sizeOf, sight }: Props) {
  const { size } = useTheme();
  const { slots, height } = placeUnits(dataSource ?? [], measure, columns);
  return (
    <View style={{ width: size(rowWidth(columns) + GAP), height: height && size(height), alignSelf: 'center' }}>
      <NearCards slots={slots} renderItem={renderItem} sight={sight} />
    </View>
  );
}

function NearCards({ slots, renderItem, sight }: Pick<Props, 'renderItem' | 'sight'> & { slots: Slot<MainPageUnit>[] }) {
  const { isSeen, isNear } = useNearSlots(sight);
  return slots.filter(isNear).map((slot) => (
    <InSight key={`${slot.item.type} ${slot.item.uuid}`} value={isSeen(slot)}>
      <Placed slot={slot} renderItem={renderItem} />
    </InSight>
  ));
}

/** A component of its own, so that a card that stays is not drawn again while the grid scrolls. */
function Placed({ slot, renderItem }: Pick<Props, 'renderItem'> & { slot: Slot<MainPageUnit> }) {
  const { size } = useTheme();
  const { item, index, left, top, w, h } = slot;
  return (
    <View style={{ position: 'absolute', left: size(left), top: size(top), width: size(w), height: size(h) }}>
      {renderItem(item, index)}
    </View>
  );
}
