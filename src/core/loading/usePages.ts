import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Topics } from '#/service/row';
import { changeEvents } from '../events/changes';
import { createPager, noPages, type Page, type PageOptions, type Pages } from './pager';
import { useOnEvents, useQueryKey, type LoadOptions, type Query } from './useLoad';

/**
 * A list in pages: `usePages((pageNo, options) => ask(deviceId, pageNo, options), [deviceId], { pageSize: 20 })`.
 * `loadMore` may be called at any time, and also retries a failed page. A new query or home clears the list,
 * and a change of what it `shows` loads it again.
 */
export function usePages<T>(
  load: (page: number, options: LoadOptions) => Promise<Page<T>>,
  query: Query = [],
  { shows = [], firstPage, pageSize, limit }: PageOptions & { shows?: Topics } = {},
) {
  const key = useQueryKey(query);
  const [shown, setShown] = useState<{ key: string; pages: Pages<T> }>();
  const pager = useRef<ReturnType<typeof createPager<T>>>(undefined);
  const ask = useEffectEvent(load);
  const silent = useRef(false);

  useEffect(() => {
    const own = createPager<T>(
      (page) => ask(page, { silent: silent.current }),
      (pages) => setShown({ key, pages }),
      { firstPage, pageSize, limit },
    );
    pager.current = own;
    silent.current = false;
    void own.reload();
    return own.stop;
  }, [key, firstPage, pageSize, limit]);

  async function reload(isSilent = false) {
    silent.current = isSilent;
    await pager.current?.reload();
  }
  useOnEvents([...changeEvents(shows), 'language_changed'], () => void reload(true));
  useOnEvents(['rights_changed'], () => {
    // Its items may be what the user must no longer see, should the service refuse them now.
    pager.current?.clear();
    void reload(true);
  });

  const pages: Pages<T> = shown?.key === key ? shown.pages : noPages;
  return {
    ...pages,
    reload: () => reload(),
    loadMore: () => {
      silent.current = false;
      void pager.current?.loadMore();
    },
    /** After the service has deleted everything. */
    clear: () => pager.current?.clear(),
    /** Changes the loaded items, as after a deletion. */
    update: (change: (items: readonly T[]) => readonly T[]) => pager.current?.update(change),
  };
}
