import { isStale } from '../request/client';

/**
 * A page's items. Without `more` or `total`, a page that is empty or shorter than `pageSize` is the last.
 * With `total` the list ends at so many items or at an empty page, and `answered` is the number that the service gives this page.
 */
export type Page<T> = readonly T[] | { items: readonly T[]; more: boolean } | { items: readonly T[]; total: number; answered?: number };

export type PageOptions = {
  firstPage?: number;
  pageSize?: number;
  /** After so many ms a page counts as failed. It is still shown if it arrives before the next request. */
  limit?: number;
};

export type Pages<T> = {
  items: readonly T[];
  /** The first page is loading; `loadingMore` is for later pages. */
  loading: boolean;
  loadingMore: boolean;
  failed: boolean;
  more: boolean;
};

/** A service that always promises more, and never brings any, is asked no further. */
const MOST_EMPTY_PAGES = 10;

export const noPages: Pages<never> = { items: [], loading: true, loadingMore: false, failed: false, more: false };

/** The pages of one query. */
export function createPager<T>(
  load: (page: number) => Promise<Page<T>>,
  show: (pages: Pages<T>) => void,
  { firstPage = 1, pageSize = 1, limit }: PageOptions = {},
) {
  let pages: Pages<T> = noPages;
  /** Advances only when a page has loaded, so that a failed page is requested again. */
  let next = firstPage;
  let asked = 0;
  /** The next items replace those that are shown. */
  let isAnew = true;

  const set = (change: Partial<Pages<T>>) => show((pages = { ...pages, ...change }));

  async function ask(emptyPages = 0): Promise<void> {
    const own = ++asked;
    set({ loading: isAnew, loadingMore: !isAnew, failed: false });
    const fail = () => own === asked && set({ failed: true, loading: false, loadingMore: false });
    const timer = limit === undefined ? undefined : setTimeout(fail, limit);
    try {
      const page = await load(next);
      if (own !== asked) return;
      const got = 'items' in page ? page : { items: page, more: page.length >= pageSize };
      const items = isAnew ? got.items : [...pages.items, ...got.items];
      const more = 'more' in got ? got.more : got.items.length > 0 && items.length < got.total;
      next = Math.max(next, ('answered' in got && got.answered) || 0) + 1;
      // It may have held only what isn't listed, such as folders, or songs that the account may not play.
      if (got.items.length === 0 && more && emptyPages + 1 < MOST_EMPTY_PAGES) return await ask(emptyPages + 1);
      isAnew = false;
      set({ items, more, loading: false, loadingMore: false, failed: false });
    } catch (reason) {
      if (!isStale(reason)) fail();
    } finally {
      clearTimeout(timer);
    }
  }

  return {
    reload() {
      next = firstPage;
      isAnew = true;
      return ask();
    },
    async loadMore() {
      if (!pages.loading && !pages.loadingMore && (pages.more || pages.failed)) await ask();
    },
    update: (change: (items: readonly T[]) => readonly T[]) => set({ items: change(pages.items) }),
    /** Empties the list and drops a page that is still on its way. */
    clear() {
      asked += 1;
      set({ ...noPages, loading: false });
    },
    stop: () => void (asked += 1),
  };
}
