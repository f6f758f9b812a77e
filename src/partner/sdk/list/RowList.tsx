import { useRef, type ReactElement, type Ref } from 'react';
import { ActivityIndicator, FlatList, Text, View, type FlatListProps, type ViewStyle } from 'react-native';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { scaleSize, scaleText } from '../screen';
import type { Rows } from './pagedRows';

/** What both list views take. */
export type ListProps<Row> = {
  renderItem: (row: Row, index: number) => ReactElement | null;
  /** Applied over the list's own properties. */
  props?: Partial<FlatListProps<Row>>;
  eventType?: string;
  /** Milliseconds until an indicator is lowered, whatever the source does. */
  timeout?: number;
  pageSize?: number;
  supportLoadMore?: boolean;
};

type Props<Row> = Pick<ListProps<Row>, 'renderItem' | 'props'> &
  Omit<Rows<Row>, 'loaded'> & {
    listRef?: Ref<FlatList<Row>>;
    empty: ReactElement | null;
    footer: ReactElement | null;
    onRefresh?: () => void;
    onLoadMore?: () => void;
  };

export function RowList<Row>(given: Props<Row>) {
  const { rows, refreshing, loadingMore, listRef, empty, footer, renderItem, props, onRefresh, onLoadMore } = given;
  // A list that is shorter than its view is always at its end. Without this it would load page after page.
  const wasDragged = useRef(false);
  const noteDrag = () => void (wasDragged.current = true);

  async function refresh() {
    wasDragged.current = false;
    if (!refreshing) onRefresh?.();
  }

  function reachEnd() {
    if (!wasDragged.current || loadingMore) return;
    wasDragged.current = false;
    onLoadMore?.();
  }

  return (
    <PullToRefresh loading={refreshing} disabled={!onRefresh} onRefresh={refresh}>
      <FlatList
        ref={listRef}
        data={rows}
        renderItem={({ item, index }) => renderItem(item, index)}
        keyExtractor={(_, index) => String(index)}
        showsVerticalScrollIndicator={false}
        onEndReachedThreshold={0.1}
        onEndReached={reachEnd}
        onTouchMove={noteDrag}
        onScrollBeginDrag={noteDrag}
        onScrollEndDrag={noteDrag}
        onMomentumScrollBegin={noteDrag}
        ListEmptyComponent={empty}
        ListFooterComponent={loadingMore ? footer : null}
        {...props}
      />
    </PullToRefresh>
  );
}

export const LoadingFooter = ({ style }: { style: ViewStyle }) => (
  <View style={[{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center' }, style]}>
    <ActivityIndicator size="small" color="#fff" />
    <Text style={{ color: '#fff', fontSize: scaleText(10), marginLeft: scaleSize(10) }}>Loading...</Text>
  </View>
);
