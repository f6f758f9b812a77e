import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import type { Tags } from './failure';
import { RowKind, type PickRow } from './options';
import type { Selection } from './selection';
import { SelectListItem } from './SelectListItem';

type Props = {
  type?: number;
  dataList: readonly PickRow[];
  /** When it changes, the list begins at its top. */
  query?: string;
  /** From `useSelection`, as is `onPress`. */
  ids: Selection;
  /** Replace the tags that the rows bring. */
  tags?: Tags;
  singleSelect?: boolean;
  nullText?: string;
  refreshing?: boolean;
  onRefresh: () => void;
  onPress: (id: string) => void;
};

const keyOf = ({ uuid }: PickRow, index: number) => uuid || String(index);

export function DeviceSceneSelectList(props: Props) {
  const { type = RowKind.device, dataList, query, ids, tags, singleSelect, nullText, refreshing, onRefresh, onPress } = props;
  const t = useText();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const isWide = useIsWide();
  const list = useRef<FlashListRef<PickRow>>(null);
  useLayoutEffect(() => list.current?.scrollToTop({ animated: false }), [query]);
  const picture = type === RowKind.device ? 'device' : type === RowKind.scene ? 'scene' : 'common';
  return (
    <PullToRefresh loading={refreshing} onRefresh={async () => onRefresh()}>
      <FlashList
        ref={list}
        data={dataList}
        numColumns={isWide ? 2 : 1}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <SelectListItem
            type={type}
            item={tags?.[item.uuid] ? { ...item, ...tags[item.uuid] } : item}
            ticked={ids.has(item.uuid)}
            single={singleSelect}
            style={isWide && { marginHorizontal: size(10) }}
            onPress={onPress}
          />
        )}
        ListEmptyComponent={<CommonEmptyView type={picture} title={nullText ?? t('no_data')} style={{ height: size(900) }} />}
        contentContainerStyle={{ paddingBottom: bottom, paddingHorizontal: isWide ? size(18) : 0 }}
        maintainVisibleContentPosition={{ disabled: true }}
        // Each row beyond the edge is one more that a search has to draw.
        drawDistance={140}
        keyboardShouldPersistTaps="handled"
      />
    </PullToRefresh>
  );
}
