import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Topics } from '#/service/row';
import { outdatingEvents } from '../events/changes';
import { createPager, noPages, type Page, type PageOptions, type Pages } from './pager';
import { useScreenHome } from './screenHome';
import { retryAfterTokenChange, useOnEvents, useQueryKey, type LoadOptions, type Query } from './useLoad';

/**
 * A list in pages: `usePages((pageNo, options) => ask(deviceId, pageNo, options), [deviceId], { pageSize: 20 })`.
 * `loadMore` may be called at any time, and also retries a failed page. A new query or home clears the list.
 * After a change of what it `shows`, all pages that are shown are loaded again and replaced at once, so that the list stays where it is.
 */
export function usePages<T>(
  load: (page: number, options: LoadOptions) => Promise<Page<T>>,
  query: Query = [],
  { shows = [], firstPage, pageSize, timeout }: PageOptions & { shows?: Topics } = {},
) {
  const key = useQueryKey(query);
  const home = useScreenHome();
  const [shown, setShown] = useState<{ key: string; pages: Pages<T> }>();
  const pager = useRef<ReturnType<typeof createPager<T>>>(undefined);
  const request = useEffectEvent(load);

  useEffect(() => {
    const created = createPager<T>(
      async (page, silent) => retryAfterTokenChange(home, async () => request(page, { silent })),
      (pages) => setShown({ key, pages }),
      { firstPage, pageSize, timeout },
    );
    pager.current = created;
    void created.reload();
    return () => {
      created.stop();
      // Otherwise a deletion that ends after the screen has closed would start to reload its list, and repeat that until it succeeds.
      if (pager.current === created) pager.current = undefined;
    };
  }, [key, home, firstPage, pageSize, timeout]);

  const follow = async () => pager.current?.follow();
  useOnEvents(outdatingEvents(shows), () => void follow());
  useOnEvents(['language_changed'], () => void pager.current?.reload(true));
  useOnEvents(['rights_changed'], () => {
    // The user may no longer be allowed to see its items.
    pager.current?.clear();
    void pager.current?.reload(true);
  });

  const pages: Pages<T> = shown?.key === key ? shown.pages : noPages;
  return {
    ...pages,
    /** When the user asks for it: begins again with the first page. */
    reload: async ({ silent = false }: { silent?: boolean } = {}) => pager.current?.reload(silent),
    /** After a change: reloads all pages that are shown, and keeps the place in the list. */
    reloadSilently: () => void follow(),
    /** The same. Resolves to false if that failed: the list is then still as it was. */
    renew: follow,
    loadMore: () => void pager.current?.loadMore(),
    /** After the service has deleted everything. */
    clear: () => pager.current?.clear(),
    /** Takes out an item that was deleted. */
    remove: (item: unknown) => void pager.current?.remove(item),
  };
}
