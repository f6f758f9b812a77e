// The state of both list views: the app's pager, with a time limit on every wait.
import { createPager, noPages, type Page, type Pages } from '#/core/loading/pager';

export type LoadKind = 'start' | 'refresh' | 'more';

export type Rows<Row> = {
  rows: readonly Row[];
  /** The first load has ended, with or without rows. */
  loaded: boolean;
  refreshing: boolean;
  loadingMore: boolean;
};

export const noRows: Rows<never> = { rows: [], loaded: false, refreshing: false, loadingMore: false };

export type RowSource<Row> = {
  load: (page: number, shown: readonly Row[]) => Promise<Page<Row>>;
  timeout: number;
  onFailure: (kind: LoadKind) => void;
  /** The end was reached, and there is nothing more. */
  onEnd: () => void;
  onPage?: (rows: readonly Row[]) => void;
  supportLoadMore: boolean;
};

/** `source` is asked each time, so that it can follow a component's properties. */
export function createPagedRows<Row>(source: () => RowSource<Row>, show: (rows: Rows<Row>) => void) {
  let pages: Pages<Row> = noPages;
  let kind: LoadKind = 'start';
  let loaded = false;
  let timedOut = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function publish() {
    const waits = (pages.loading || pages.loadingMore) && !timedOut;
    loaded ||= !waits;
    show({ rows: pages.items, loaded, refreshing: waits && kind === 'refresh', loadingMore: waits && kind === 'more' });
  }

  function giveUp() {
    timedOut = true;
    publish();
  }

  const pager = createPager<Row>(
    (page) => source().load(page, pages.items),
    (next) => {
      pages = next;
      timedOut = false;
      clearTimeout(timer);
      publish();
      if (next.loading || next.loadingMore) timer = setTimeout(giveUp, source().timeout);
      else if (next.failed) source().onFailure(kind);
      else source().onPage?.(next.items);
    },
  );

  function reload(as: LoadKind) {
    kind = as;
    void pager.reload();
  }

  return {
    start: () => reload('start'),
    refresh: () => reload('refresh'),
    loadMore: () => {
      if ((pages.loading || pages.loadingMore) && !timedOut) return;
      if (timedOut || !(pages.more || pages.failed) || !source().supportLoadMore) return source().onEnd();
      kind = 'more';
      void pager.loadMore();
    },
    stop: () => {
      clearTimeout(timer);
      pager.stop();
    },
  };
}
