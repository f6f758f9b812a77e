import { useRef } from 'react';
import { useOnEvents } from '#/core/loading/useLoad';
import { lookAfterLoss } from '#/core/request/lookAfterLoss';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { SceneForm } from '#/service/ai.types';
import type { Opening } from './load';

/** The service words these anew each time, and gives ids to new rows. A renamed device changes no scene. */
const given = ['name', 'desc', 'structName', 'netDeviceName', 'uuid', 'randomId'];

/** What is empty may also be left out. */
function plain(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(plain);
  if (typeof value !== 'object' || !value) return value;
  const fields = Object.entries(value).filter(([key, each]) => !given.includes(key) && each && !(Array.isArray(each) && !each.length));
  return Object.fromEntries(fields.sort(([one], [other]) => (one < other ? -1 : 1)).map(([key, each]) => [key, plain(each)]));
}

const isSame = (one: object, other: object) => JSON.stringify(plain(one)) === JSON.stringify(plain(other));

/** For a stored scene that is edited: saves it, and tells whether somebody else has saved it since it was loaded. */
export function useStoredScene({ sceneId, tempId, structId, sceneType, isCopy }: Opening, loaded: Partial<SceneForm> | undefined) {
  // A scene is also reported when it runs, so a report only gives reason to look.
  const isReported = useRef(false);
  useOnEvents(sceneId && !isCopy ? [`scene_refresh_${sceneId}`] : [], () => (isReported.current = true));
  /** What this editor has sent. Its answer may have been lost. */
  const sent = useRef<SceneForm>(undefined);
  const load = async () => ServiceApi.getSceneForm({ sceneId, tempId, structId, sceneType }, { silent: true });

  return {
    async hasOtherVersion() {
      if (!isReported.current || !loaded) return false;
      const stored = await load().catch(() => loaded);
      return !isSame(stored, loaded) && !(sent.current && isSame(stored, sent.current));
    },
    async save(body: SceneForm) {
      sent.current = body;
      const ifLost = lookAfterLoss(async () => (isSame(await load(), body) ? {} : undefined));
      return ServiceApi.saveScene({ body }, { ifLost });
    },
  };
}
