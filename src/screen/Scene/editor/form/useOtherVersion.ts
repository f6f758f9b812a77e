import { useRef } from 'react';
import { useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { SceneForm } from '#/service/ai.types';
import type { Opening } from './load';

/** The service words these anew each time. A renamed device changes no scene. */
const worded = ['name', 'desc', 'structName', 'netDeviceName'];

const contentOf = (form: object) => JSON.stringify(form, (key, value: unknown) => (worded.includes(key) ? undefined : value));

/** Tells whether the service has another version of a scene than the one that was loaded, as when another phone has saved it since. */
export function useOtherVersion({ sceneId, tempId, structId, sceneType, isCopy }: Opening, loaded: Partial<SceneForm> | undefined) {
  // A scene is also reported when it runs, so a report only gives reason to look.
  const isReported = useRef(false);
  useOnEvents(sceneId && !isCopy ? [`scene_refresh_${sceneId}`] : [], () => (isReported.current = true));

  return async () => {
    if (!isReported.current || !loaded) return false;
    const stored = await ServiceApi.getSceneForm({ sceneId, tempId, structId, sceneType }, { silent: true }).catch(() => loaded);
    return contentOf(stored) !== contentOf(loaded);
  };
}
