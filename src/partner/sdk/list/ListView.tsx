import { useState } from 'react';
import { textNow, type TextKey } from '#/locales/text';
import { NativeModule } from '../../loader/native';
import { createEmitter } from '../emitter';
import { useTimeout } from '../hooks';
import { scaleSize } from '../screen';
import { NoData, type NoDataProps } from '../view/NoData';
import { LoadingFooter, RowList, type ListProps } from './RowList';
import { usePagedRows } from './usePagedRows';

export const ListViewEmitter = createEmitter();

type Props<Row> = ListProps<Row> & {
  /** Pages count from 1. */
  getList?: (page: number, pageSize: number) => Promise<readonly Row[] | undefined>;
  nodataProps?: NoDataProps;
  /** The caller owns the rows, with the properties below. */
  isOutControlData?: boolean;
  currentData?: readonly Row[];
  /** The first load is done, so an empty list shows the empty view. */
  isInitList?: boolean;
  /** A true result ends the refresh; otherwise the timeout does. */
  onListRefresh?: () => unknown;
  onListLoadMore?: () => unknown;
};

const toast = (key: TextKey) => NativeModule.showShortToast?.(textNow(key));

/** A flag that is raised while `work` runs, for `timeout` milliseconds at most. It stays raised if `work` gives nothing. */
function useBusy(timeout: number, failure: TextKey) {
  const [busy, setBusy] = useState(false);
  useTimeout(() => setBusy(false), busy ? timeout : undefined);
  function run(work: () => Promise<unknown>) {
    setBusy(true);
    work().then(
      (isDone) => isDone && setBusy(false),
      () => {
        toast(failure);
        setBusy(false);
      },
    );
  }
  return [busy, run] as const;
}

function useCallersRows<Row>({ currentData = [], isInitList = false, onListRefresh, onListLoadMore }: Props<Row>, timeout: number) {
  const [refreshing, refresh] = useBusy(timeout, 'refreshFailed');
  const [loadingMore, loadMore] = useBusy(timeout, 'loadFailed');
  const onRefresh = onListRefresh && (() => refresh(async () => onListRefresh()));
  const onLoadMore = onListLoadMore && (() => loadMore(async () => (await onListLoadMore()) || true));
  return { rows: currentData, loaded: isInitList, refreshing, loadingMore, onRefresh, onLoadMore };
}

/** A list whose pages come from a function of the panel, or whose rows the panel owns. */
export function ListView<Row>(given: Props<Row>) {
  const { getList, isOutControlData, eventType, timeout = 10_000, pageSize = 20, supportLoadMore = true } = given;
  const callers = useCallersRows(given, timeout);
  const pagedRows = usePagedRows<Row>(
    {
      async load(page, shown) {
        const items = await getList?.(page, pageSize);
        // A refresh that brings no list leaves the rows as they are.
        return { items: items ?? (page === 1 ? shown : []), more: items?.length === pageSize };
      },
      timeout,
      supportLoadMore,
      onFailure: (kind) => kind !== 'start' && toast(kind === 'more' ? 'loadFailed' : 'refreshFailed'),
      onEnd: () => toast('noMoreData'),
    },
    { enabled: !isOutControlData && !!getList, emitter: ListViewEmitter, eventType },
  );
  const { loaded, ...list } = isOutControlData ? callers : pagedRows;
  return (
    <RowList
      {...list}
      renderItem={given.renderItem}
      props={given.props}
      empty={loaded ? <NoData emptyType="data" {...given.nodataProps} /> : null}
      footer={<LoadingFooter style={{ paddingBottom: scaleSize(15) }} />}
    />
  );
}
