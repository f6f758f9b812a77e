import { useEffect, useEffectEvent, useState } from 'react';
import { borrowHome, getHomeId, returnHome } from '#/core/account/session';
import { getAndRefreshRoomList } from '#/core/request/operations/room';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { WidgetConfig } from './config';
import { homesOf, startHome, type WidgetHome } from './homes';

type Loaded = { config: WidgetConfig; homes: WidgetHome[]; home?: WidgetHome };

/** The lists' room filter shows the rooms of the app's current home. */
function borrow({ homeId }: WidgetHome) {
  if (homeId === getHomeId()) return;
  borrowHome(homeId);
  // After a failure the filter offers the stored rooms.
  getAndRefreshRoomList({ silent: true }).catch(() => {});
}

/**
 * The home that an editor shows, which is the app's current one until the editor closes. The list of homes is requested
 * before anything is borrowed, so that a widget of a home that the user has left can still be moved to another.
 * Not `useLoad`, which starts again whenever the current home changes.
 */
export function useBorrowedHome(readConfig: () => WidgetConfig | Promise<WidgetConfig>) {
  const [loaded, setLoaded] = useState<Loaded>();
  const [failed, setFailed] = useState(false);
  const load = useEffectEvent(() => Promise.all([readConfig(), ServiceApi.getMainPage({}, { loading: true })]));

  useEffect(() => {
    if (failed) return;
    let wanted = true;
    load()
      .then(([config, page]) => {
        if (!wanted) return;
        const [homes, home] = [homesOf(page), startHome(config, page)];
        if (home && homes.some(({ homeId }) => homeId === home.homeId)) borrow(home);
        setLoaded({ config, homes, home });
      })
      .catch(() => wanted && setFailed(true));
    return () => void (wanted = false);
  }, [failed]);
  useEffect(() => returnHome, []);

  return {
    ...loaded,
    failed,
    reload: () => setFailed(false),
    changeHome(home: WidgetHome) {
      borrow(home);
      setLoaded((last) => last && { ...last, home });
    },
  };
}

export type BorrowedHome = ReturnType<typeof useBorrowedHome>;
