import { isPutOff, isStale, type Reply } from '../request/client';
import { createRetry } from './createRetry';

/**
 * A page's items. Without `more` or `total`, a page that is empty or shorter than `pageSize` is the last.
 * With `total` the list ends at so many items or at an empty page, and `answered` is the number that the service gives this page.
 */
export type Page<T> = readonly T[] | { items: readonly T[]; more: boolean } | { items: readonly T[]; total: number; answered?: number };

export type PageOptions = {
  firstPage?: number;
  pageSize?: number;
  /** After so many ms a page counts as failed. It is still shown if it arrives before the next request. */
  timeout?: number;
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
const MAX_EMPTY_PAGES = 10;

export const noPages: Pages<never> = { items: [], loading: true, loadingMore: false, failed: false, more: false };

/** The pages of one query. */
export function createPager<T>(
  /** `silent` when nobody waits for the answer. */
  load: (page: number, silent: boolean) => Promise<Page<T>>,
  show: (pages: Pages<T>) => void,
  { firstPage = 1, pageSize = 1, timeout }: PageOptions = {},
) {
  let pages: Pages<T> = noPages;
  /** Advances only when a page has loaded, so that a failed page is requested again. */
  let next = firstPage;
  /** The page after the last one that is shown. */
  let end = firstPage;
  /** The number of the latest request. The answer to an older one is ignored. */
  let latest = 0;
  /** The next page replaces what is shown. */
  let isAnew = true;
  /** Something has changed since the pages were requested. */
  let isOutdated = false;
  const again = createRetry();

  function set(change: Partial<Pages<T>>) {
    pages = { ...pages, ...change };
    show(pages);
  }

  /** The items before a page and its own, whether more follow, and the number of the next page. */
  function join(before: readonly T[], page: Page<T>, at: number) {
    const got = 'items' in page ? page : { items: page, more: page.length >= pageSize };
    const items = [...before, ...got.items];
    const more = 'more' in got ? got.more : got.items.length > 0 && items.length < got.total;
    return { items, more, isEmpty: got.items.length === 0, next: Math.max(at, ('answered' in got && got.answered) || 0) + 1 };
  }

  async function requestPage(silent = false, emptyPages = 0): Promise<void> {
    const request = ++latest;
    set({ loading: isAnew, loadingMore: !isAnew, failed: false });
    const fail = () => request === latest && set({ failed: true, loading: false, loadingMore: false });
    const timer = timeout === undefined ? undefined : setTimeout(fail, timeout);
    try {
      const page = await load(next, silent);
      if (request !== latest) return;
      const joined = join(isAnew ? [] : pages.items, page, next);
      const { items, more, isEmpty } = joined;
      next = joined.next;
      // It may have held only what isn't listed, such as folders, or songs that the account may not play.
      if (isEmpty && more && emptyPages + 1 < MAX_EMPTY_PAGES) return await requestPage(silent, emptyPages + 1);
      isAnew = false;
      end = next;
      set({ items, more, loading: false, loadingMore: false, failed: false });
      if (isOutdated) void renew();
      else again.cancel();
    } catch (reason) {
      if (!isStale(reason)) fail();
      if (request === latest && isOutdated) renewLater(reason);
    } finally {
      clearTimeout(timer);
    }
  }

  function reload(silent = false) {
    next = firstPage;
    isAnew = true;
    isOutdated = false;
    return requestPage(silent);
  }

  /** After a renewal without an answer: repeats it until there is one. While no page is shown, there is a retry button instead. */
  function renewLater(reason: unknown) {
    if (end !== firstPage && isPutOff(Object(reason) as Reply)) again.schedule(() => void follow());
  }

  /** Reloads what is shown after a change, without moving the list. A page that the user is loading comes first. */
  async function follow() {
    isOutdated = true;
    return pages.loading || pages.loadingMore || renew();
  }

  /**
   * Requests all pages that are shown, and replaces them at once. Until then, and if one fails, they stay. Resolves to whether none failed.
   */
  async function renew() {
    if (end === firstPage) return reload(true).then(() => !pages.failed);
    const request = ++latest;
    let anew = { items: [] as readonly T[], more: true, next: firstPage };
    while (anew.more && anew.next < end) {
      const page = await load(anew.next, true).catch((reason: unknown) => ({ reason }));
      if (request !== latest) return true;
      if ('reason' in page) {
        renewLater(page.reason);
        return false;
      }
      anew = join(anew.items, page, anew.next);
    }
    if (anew.items.length === 0 && anew.more) return reload(true).then(() => !pages.failed);
    isAnew = false;
    isOutdated = false;
    again.cancel();
    again.reset();
    next = end = anew.next;
    set({ items: anew.items, more: anew.more, failed: false });
    return true;
  }

  return {
    reload,
    follow,
    async loadMore() {
      if (!pages.loading && !pages.loadingMore && (pages.more || pages.failed)) await requestPage();
    },
    /** Takes out what was deleted. The next page then begins one item earlier, so all are loaded again after it. */
    async remove(item: unknown) {
      isOutdated = true;
      set({ items: pages.items.filter((each) => each !== item) });
      if (pages.items.length === 0 && pages.more) await reload(true);
    },
    /** Empties the list and drops a page that is still on its way. */
    clear() {
      latest += 1;
      again.cancel();
      set({ ...noPages, loading: false });
    },
    stop: () => {
      latest += 1;
      again.cancel();
    },
  };
}
