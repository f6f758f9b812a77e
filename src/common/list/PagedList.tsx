import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { ActivityIndicator, ScrollView, Text, View, type NativeScrollEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Pages } from '#/core/loading/pager';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { Button } from '../button/Button';
import { CommonListLoading } from '../page/CommonListLoading';
import { LoadFailed } from '../page/LoadFailed';
import { PullToRefresh } from '../page/PullToRefresh';

type Props<Item> = Omit<FlashListProps<Item>, 'ListHeaderComponent'> & {
  /** What `usePages` returns. */
  pages: Omit<Pages<unknown>, 'items'> & { reload: (how?: { silent?: boolean }) => Promise<unknown>; loadMore: () => void };
  /** Shown when the list has loaded and is empty. */
  empty: ReactElement;
  /** Scrolls away with the rows, or with what stands in their place. It stays the same when they come: what is unfolded or typed there is kept. */
  above?: ReactElement;
  /** How near the end the next page is requested, as a share of the list's height. */
  threshold?: number;
  ref?: Ref<FlashListRef<Item>>;
};

/** A list in pages with all its states: loading, failed, empty, pull to refresh, and a footer for the next page. */
export function PagedList<Item>({ pages, empty, above, threshold = 0.1, onScroll, ...list }: Props<Item>) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { loading, loadingMore, failed, more, reload, loadMore } = pages;

  // Only scrolling loads the next page, so that neither a short list nor a failure leads to one request after another. For both there is a
  // button in the footer.
  function loadNear({ contentOffset, contentSize, layoutMeasurement: { height } }: NativeScrollEvent) {
    if (!failed && contentSize.height - contentOffset.y - height < height * threshold) loadMore();
  }

  const hasRows = !!list.data?.length;
  const state = loading ? <CommonListLoading /> : failed ? <LoadFailed retry={(how) => void reload(how)} /> : empty;
  if (!hasRows && !above) {
    if (loading || failed) return state;
    return (
      <PullToRefresh onRefresh={reload}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.empty}>
          {state}
        </ScrollView>
      </PullToRefresh>
    );
  }

  const footer = loadingMore ? (
    <>
      <ActivityIndicator aria-label={t('loading_tip')} color={theme.logo} />
      <Text aria-hidden style={styles.loading}>
        {t('loading_tip')}
      </Text>
    </>
  ) : failed || more ? (
    <Button small kind="quiet" label={t(failed ? '重试' : 'next_page')} onPress={loadMore} />
  ) : null;
  // Clear of the phone's own buttons. Where a bar stands below the list, that is merely a little more than it needs.
  const marginBottom = Math.max(size(60), bottom + size(20));
  return (
    <PullToRefresh loading={loading && hasRows} onRefresh={reload}>
      <FlashList
        role="list"
        keyboardShouldPersistTaps="handled"
        // New rows appear at the top, and the user should see them.
        maintainVisibleContentPosition={{ disabled: true }}
        ListHeaderComponent={above}
        onScroll={(event) => {
          loadNear(event.nativeEvent);
          onScroll?.(event);
        }}
        ListFooterComponent={<View style={[styles.footer, { marginBottom }]}>{footer}</View>}
        {...list}
        {...(!hasRows && {
          contentContainerStyle: styles.empty,
          ListEmptyComponent: <View style={styles.state}>{state}</View>,
          ListFooterComponent: null,
        })}
      />
    </PullToRefresh>
  );
}

const useStyles = makeStyles((theme, size) => ({
  empty: { flexGrow: 1 },
  // In a low window its picture gives way, but words and button stay whole.
  state: { flexGrow: 1, flexBasis: 0, minHeight: size(280) },
  footer: {
    height: size(80),
    marginTop: size(20),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(16),
  },
  loading: { fontSize: size(24), color: theme.listTextSub },
}));
