import { useState, useSyncExternalStore } from 'react';
import { checkValMapEmpty } from '#/core/format/check';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { createFormStore } from './lists';
import { keepEdits, prepareForm, type Opening } from './load';

/** A new scene is `ready` at once. An existing one only when it has loaded: saving the defaults would overwrite or delete it. */
export function useSceneForm(opening: Opening) {
  const [start] = useState(() => prepareForm(opening));
  const [store] = useState(() => createFormStore(start));
  const form = useSyncExternalStore(store.subscribe, store.get);
  const { sceneId, tempId, structId, sceneType } = opening;

  const { data, failed, reload } = useLoad(async () => {
    const response = await ServiceApi.getSceneForm({ sceneId, tempId, structId, sceneType });
    if (typeof response !== 'object' || checkValMapEmpty(response)) throw new Error('The response holds no scene.');
    store.set(keepEdits(prepareForm(opening, response), start, store.get()));
    return response;
  });

  return { form, store, loaded: data, ready: !sceneId || !!data, failed, reload };
}
