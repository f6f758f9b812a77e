import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Topics } from '#/service/row';
import { changeEvents } from '../events/changes';
import { createPager, noPages, type Page, type PageOptions, type Pages } from './pager';
import { useOnEvents, useQueryKey, type Query } from './useLoad';

/**
 * A list in pages: `usePages((pageNo) => ask(deviceId, pageNo), [deviceId], { pageSize: 20 })`.
 * `loadMore` may be called at any time, and also retries a failed page. A new query or home clears the list,
 * and a change of what it `shows` loads it again.
 */
export function usePages<T>(
  load: (page: number) => Promise<Page<T>>,
  query: Query = [],
  { shows = [], firstPage, pageSize, limit }: PageOptions & { shows?: Topics } = {},
) {
  const key = useQueryKey(query);
  const [shown, setShown] = useState<{ key: string; pages: Pages<T> }>();
  const pager = useRef<ReturnType<typeof createPager<T>>>(undefined);
  const ask = useEffectEvent(load);

  useEffect(() => {
    const own = createPager<T>(
      (page) => ask(page),
      (pages) => setShown({ key, pages }),
      { firstPage, pageSize, limit },
    );
    pager.current = own;
    void own.reload();
    return own.stop;
  }, [key, firstPage, pageSize, limit]);

  const reload = async () => pager.current?.reload();
  useOnEvents([...changeEvents(shows), 'language_changed'], () => void reload());
  useOnEvents(['rights_changed'], () => {
    // Its items may be what the user must no longer see, should the service refuse them now.
    pager.current?.clear();
    void reload();
  });

  const pages: Pages<T> = shown?.key === key ? shown.pages : noPages;
  return {
    ...pages,
    reload,
    loadMore: () => void pager.current?.loadMore(),
    /** After the service has deleted everything. */
    clear: () => pager.current?.clear(),
    /** Changes the loaded items, as after a deletion. */
    update: (change: (items: readonly T[]) => readonly T[]) => pager.current?.update(change),
  };
}
