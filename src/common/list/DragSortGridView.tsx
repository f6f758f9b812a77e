import { useState, type ReactElement, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { useTheme } from '#/theme/theme';
import { PullToRefresh } from '../page/PullToRefresh';
import { moved } from './moved';
import { ReorderHandle } from './ReorderHandle';

export type Props<Item> = {
  dataSource: readonly Item[];
  keyExtractor: (item: Item) => string;
  /** What a screen reader calls an item. */
  nameOf: (item: Item) => string;
  renderItem: (item: Item, index: number) => ReactNode;
  /** All items in their new order. */
  onDataChange: (items: Item[]) => void;
  columns?: number;
  /** Between cells, in design units. */
  gap?: number;
  sortable?: boolean;
  /** Milliseconds until a finger lifts a cell; before that it scrolls. */
  delayLongPress?: number;
  /** With it the list can be pulled down. */
  onRefresh?: () => Promise<unknown>;
  header?: ReactElement;
  contentStyle?: StyleProp<ViewStyle>;
};

export default function DragSortGridView<Item>(props: Props<Item>) {
  const {
    dataSource,
    keyExtractor,
    nameOf,
    renderItem,
    onDataChange,
    columns = 1,
    gap = 20,
    sortable = true,
    delayLongPress = 200,
  } = props;
  const { size } = useTheme();
  const [lifted, setLifted] = useState(false);
  const list = useAnimatedRef<Animated.ScrollView>();

  const cell = ({ item, index }: { item: Item; index: number }) => (
    <View>
      {renderItem(item, index)}
      {sortable ? (
        <ReorderHandle
          name={nameOf(item)}
          index={index}
          count={dataSource.length}
          onMove={(to) => onDataChange(moved(dataSource, index, to))}
        />
      ) : null}
    </View>
  );

  const grid = (
    <Animated.ScrollView ref={list} contentContainerStyle={props.contentStyle}>
      {props.header}
      <Sortable.Grid
        data={[...dataSource]}
        keyExtractor={keyExtractor}
        renderItem={cell}
        columns={columns}
        rowGap={size(gap)}
        columnGap={size(gap)}
        sortEnabled={sortable}
        dragActivationDelay={delayLongPress}
        activeItemScale={1.03}
        scrollableRef={list}
        onDragStart={() => setLifted(true)}
        onDragEnd={({ data, fromIndex, toIndex }) => {
          setLifted(false);
          if (fromIndex !== toIndex) onDataChange(data);
        }}
      />
    </Animated.ScrollView>
  );
  return props.onRefresh ? (
    <PullToRefresh disabled={lifted} onRefresh={props.onRefresh}>
      {grid}
    </PullToRefresh>
  ) : (
    grid
  );
}
