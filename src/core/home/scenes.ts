import type { SceneRecord } from '#/service/records';
import { emitMsg } from '../events/bus';
import { checkParseInt } from '../format/check';
import { getHomeId, useHomeId } from '../account/session';
import { json, loginSetting } from '../storage/setting';
import { useBusValue } from '../events/useBusValue';
import { createHomeStore } from './HomeStore';
import { singleKeyStorage } from './listStorage';

export const sceneListCache = createHomeStore({
  storage: singleKeyStorage<SceneRecord>('sceneList'),
  newAt: 'front',
  recordKey: 'scene_refresh_',
  listKey: 'scene_refresh',
});

export const { load: initSceneListCache, get: getScene, getList: getSceneList, remove: delScene } = sceneListCache;

export function updateSceneCache(scene: SceneRecord | null | undefined, notify = false, asOf?: number) {
  if (!scene?.uuid) return;
  sceneListCache.merge(scene, asOf);
  if (notify) emitMsg(`scene_refresh_${scene.uuid}`);
  sceneListCache.save();
}

export function updateScenesCache(scenes: readonly SceneRecord[] | undefined, notify = false, asOf?: number) {
  for (const scene of scenes ?? []) updateSceneCache(scene, notify, asOf);
}

/** Stores the pushed result of a scene's run. */
export function exSocketSceneFunChangeData({ sceneId, funs }: { sceneId?: string | number; funs?: Record<string, unknown> | null }) {
  const scene = getScene(sceneId);
  if (!scene || funs?.result === undefined) return;
  const status = checkParseInt(funs.result);
  if (status !== scene.status) updateSceneCache({ uuid: scene.uuid, status }, true);
}

const NO_SCENE: Partial<SceneRecord> = Object.freeze({});

export const useScene = (sceneId: string | undefined): Partial<SceneRecord> =>
  useBusValue([`scene_refresh_${sceneId}`], () => getScene(sceneId) ?? NO_SCENE);

export const useSceneList = () => useBusValue(['scene_refresh'], getSceneList);

/** The flags that came with the last scene list, and the login they apply to. Stored, because an unchanged list isn't downloaded again. */
export const sceneListFlags = loginSetting(
  (homeId: string) => `sceneListFlags_${homeId}`,
  json({ canOperate: false, showLoopSceneTemp: false, login: -1 }),
);

export const getSceneListFlags = () => sceneListFlags.get(getHomeId());
export const useSceneListFlags = () => sceneListFlags.use(useHomeId());
