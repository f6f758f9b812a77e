import type { ReactNode } from 'react';
import { View } from 'react-native';
import { InSight } from '#/common/display/RunningText';
import type { MainPageUnit } from '#/service/main';
import { useLook } from '#/theme/theme';
import { GAP, placeUnits, rowWidth, sizeOf, type Slot } from './layout';
import { useSeen, useSettled, type Sight, type Stretch } from './useSight';

type Props = {
  dataSource: readonly MainPageUnit[] | undefined;
  renderItem: (item: MainPageUnit, index: number) => ReactNode;
  columns?: number;
  /** With it, cards in sight are drawn first, those around them when there is time, and far ones not at all. */
  sight?: Sight;
};

/** How far beyond the sight cards stand ready, in design units: about three screens. */
const AROUND = 4800;

export function OftenUnitLayout({ dataSource, renderItem, columns = 2, sight }: Props) {
  const { size } = useLook();
  const { slots, height } = placeUnits(dataSource ?? [], sizeOf, columns);
  return (
    <View style={{ width: size(rowWidth(columns) + GAP), height: height && size(height), alignSelf: 'center' }}>
      <NearCards slots={slots} renderItem={renderItem} sight={sight} />
    </View>
  );
}

function NearCards({ slots, renderItem, sight }: Pick<Props, 'renderItem' | 'sight'> & { slots: Slot<MainPageUnit>[] }) {
  const { size } = useLook();
  const seen = useSeen(sight);
  const settled = useSettled(seen, sight);
  const within = ({ top, h }: Slot<MainPageUnit>, { from, to }: Stretch, reach = 0) =>
    size(top + h + reach) > from && size(top - reach) < to;
  const drawn = slots.filter((slot) => within(slot, seen) || (settled && within(slot, settled, AROUND)));
  return drawn.map((slot) => (
    <InSight key={`${slot.item.type} ${slot.item.uuid}`} value={within(slot, seen)}>
      <Placed slot={slot} renderItem={renderItem} />
    </InSight>
  ));
}

/** A component of its own, so that a card that stays is not drawn again while the grid scrolls. */
function Placed({ slot, renderItem }: Pick<Props, 'renderItem'> & { slot: Slot<MainPageUnit> }) {
  const { size } = useLook();
  const { item, index, left, top, w, h } = slot;
  return (
    <View style={{ position: 'absolute', left: size(left), top: size(top), width: size(w), height: size(h) }}>
      {renderItem(item, index)}
    </View>
  );
}
