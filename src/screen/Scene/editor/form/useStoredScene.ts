import { useRef } from 'react';
import { isInternetSucc } from '#/core/globals';
import { useOnEvents } from '#/core/loading/useLoad';
import type { Reply } from '#/core/request/client';
import { findOutcome } from '#/core/request/findOutcome';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { SceneForm } from '#/service/ai.types';
import { isSameForm } from './isSameForm';
import type { Opening } from './load';

/** For a stored scene that is edited: saves it, and tells whether somebody else has saved it since it was loaded. */
export function useStoredScene(opening: Opening, loaded: Partial<SceneForm> | undefined) {
  const { sceneId, tempId, structId, sceneType, isCopy } = opening;
  // A scene is also reported when it runs, so a report only gives reason to look. So does a gap, in which nothing is reported.
  const isStored = !!sceneId && !isCopy;
  const mayHaveChanged = useRef(false);
  useOnEvents(isStored ? [`scene_refresh_${sceneId}`, 'cloud_registered'] : [], () => (mayHaveChanged.current = true));
  /** What this editor has sent. The answers may have been lost, and any of them be stored. */
  const sent = useRef<SceneForm[]>([]);
  const load = async (silent: boolean) => ServiceApi.getSceneForm({ sceneId, tempId, structId, sceneType }, { silent });

  return {
    /** Rejects if there is no answer: then nothing may be saved. */
    async hasOtherVersion() {
      if (!loaded || !isStored || (!mayHaveChanged.current && isInternetSucc)) return false;
      // A refusal may mean that the scene is gone, which the save finds out.
      const stored = await load(false).catch((reason: Reply) => (reason.fault ? Promise.reject(reason) : loaded));
      return !isSameForm(opening, stored, loaded) && !sent.current.some((form) => isSameForm(opening, stored, form));
    },
    async save(body: SceneForm) {
      sent.current.push(body);
      const ifLost = findOutcome(async () => (isSameForm(opening, await load(true), body) ? {} : undefined));
      return ServiceApi.saveScene({ body }, { ifLost });
    },
  };
}
