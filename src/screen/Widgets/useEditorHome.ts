import { useEffect, useEffectEvent, useState } from 'react';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { WidgetConfig } from './config';
import { homesOf, startHome, type WidgetHome } from './homes';

type Loaded = { config: WidgetConfig; homes: WidgetHome[]; home?: WidgetHome };

/**
 * The home that an editor shows. The app's current home is left alone: the main window may be running in the same process,
 * with open forms, live channels and the intercom's account. Not `useLoad`, which starts again when that window switches homes.
 */
export function useEditorHome(readConfig: () => WidgetConfig | Promise<WidgetConfig>) {
  const [loaded, setLoaded] = useState<Loaded>();
  const [failed, setFailed] = useState(false);
  const load = useEffectEvent(() => Promise.all([readConfig(), ServiceApi.getMainPage({}, { loading: true })]));

  useEffect(() => {
    if (failed) return;
    let wanted = true;
    load()
      .then(([config, page]) => wanted && setLoaded({ config, homes: homesOf(page), home: startHome(config, page) }))
      .catch(() => wanted && setFailed(true));
    return () => void (wanted = false);
  }, [failed]);

  return {
    ...loaded,
    failed,
    reload: () => setFailed(false),
    changeHome: (home: WidgetHome) => setLoaded((last) => last && { ...last, home }),
  };
}

export type EditorHome = ReturnType<typeof useEditorHome>;
