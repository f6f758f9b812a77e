import { useDeferredValue, type ReactNode } from 'react';
import { View } from 'react-native';
import type { MainPageUnit } from '#/service/main';
import { useLook } from '#/theme/theme';
import { GAP, placeUnits, rowWidth, sizeOf } from './layout';
import type { Sight } from './useSight';

type Props = {
  dataSource: readonly MainPageUnit[] | undefined;
  renderItem: (item: MainPageUnit, index: number) => ReactNode;
  columns?: number;
  /** With it, cards in sight are drawn first, those around them when there is time, and far ones not at all. */
  sight?: Sight;
};

/** How far beyond the sight cards stand ready, in design units: about three screens. */
const AROUND = 4800;

export function OftenUnitLayout({ dataSource = [], renderItem, columns = 2, sight }: Props) {
  const { size } = useLook();
  const { slots, height } = placeUnits(dataSource, sizeOf, columns);
  const settled = useDeferredValue<Sight | null>(sight ?? null, null);
  const drawn = slots.filter(({ top, h }) => {
    const within = ({ from, to }: Sight, reach: number) => size(top + h + reach) > from && size(top - reach) < to;
    return !sight || within(sight, 0) || (settled && within(settled, AROUND));
  });
  return (
    <View style={{ width: size(rowWidth(columns) + GAP), height: height && size(height), alignSelf: 'center' }}>
      {drawn.map(({ item, index, left, top, w, h }) => (
        <View
          key={`${item.type} ${item.uuid}`}
          style={{ position: 'absolute', left: size(left), top: size(top), width: size(w), height: size(h) }}
        >
          {renderItem(item, index)}
        </View>
      ))}
    </View>
  );
}
