import { SceneTypeEnum } from '#/service/kinds';
import type { SceneRecord } from '#/service/records';
import { emitMsg } from '../events/bus';
import { checkParseInt } from '../format/check';
import { getHomeId, useHomeId } from '../account/session';
import { json, loginSetting } from '../storage/setting';
import { useBusValue } from '../events/useBusValue';
import { createHomeStore } from './HomeStore';
import { readScene } from './readRecords';
import { singleKeyStorage } from './listStorage';

const { Default, Loop, Switch, Multi, LogicDistribute } = SceneTypeEnum;
const listedTypes: readonly number[] = [Default, Loop, Switch, Multi, LogicDistribute];

/** The others belong to a key or a timer, and the home's list lacks them. */
export const isListedScene = (scene: SceneRecord | null | undefined) => listedTypes.includes(scene?.sceneType ?? 0);

export const sceneListCache = createHomeStore({
  storage: singleKeyStorage<SceneRecord>('sceneList'),
  read: readScene,
  newAt: 'front',
  recordKey: 'scene_refresh_',
  listKey: 'scene_refresh',
});

export const { load: initSceneListCache, get: getScene, getList: getSceneList, remove: delScene } = sceneListCache;

export function updateSceneCache(given: SceneRecord | null | undefined, notify = false, asOf?: number) {
  const scene = readScene(given);
  if (!scene?.uuid) return;
  sceneListCache.merge(scene, asOf);
  if (notify) emitMsg(`scene_refresh_${scene.uuid}`);
  sceneListCache.save();
}

export function updateScenesCache(scenes: readonly SceneRecord[] | undefined, notify = false, asOf?: number) {
  for (const scene of scenes ?? []) updateSceneCache(scene, notify, asOf);
}

/** Stores the pushed result of a scene's run. */
export function handleSceneResult({ sceneId, funs }: { sceneId?: string | number; funs?: Record<string, unknown> | null }) {
  const scene = getScene(sceneId);
  if (!scene || funs?.result === undefined) return;
  const status = checkParseInt(funs.result);
  if (status !== scene.status) updateSceneCache({ uuid: scene.uuid, status }, true);
}

/**
 * The newest version of a scene that came with some answer, or undefined if it was deleted since. Scenes that the home's list lacks by
 * their kind are taken as deleted only if this phone has got the push about the deletion.
 */
export const currentOf = (scene: SceneRecord) =>
  getScene(scene.uuid) ?? (isListedScene(scene) || sceneListCache.isRemoved(scene.uuid) ? undefined : scene);

const NO_SCENE: Partial<SceneRecord> = Object.freeze({});

/** `given` is the record that the caller has loaded, if any. */
export const useScene = (sceneId: string | undefined, given?: SceneRecord): Partial<SceneRecord> =>
  useBusValue([`scene_refresh_${sceneId}`], () => (given ? currentOf(given) : getScene(sceneId)) ?? NO_SCENE);

/** The scenes of an answer that still exist. */
export function useExistingScenes(scenes: readonly SceneRecord[]) {
  // One text, because a bus value must not be a new object each time.
  const marks = useBusValue(['scene_refresh'], () => scenes.map((scene) => (currentOf(scene) ? '+' : '-')).join(''));
  return scenes.filter((_, index) => marks[index] === '+');
}

export const useSceneList = () => useBusValue(['scene_refresh'], getSceneList);

type SceneListFlags = {
  canOperate: boolean;
  showLoopSceneTemp: boolean;
  /** The login that they apply to. */
  login: number;
  /** The last answer to the request for this right alone. */
  asked?: boolean;
};

/** The flags that came with the last scene list. Stored, because an unchanged list isn't downloaded again. */
export const sceneListFlags = loginSetting(
  (homeId: string) => `sceneListFlags_${homeId}`,
  json<SceneListFlags>({ canOperate: false, showLoopSceneTemp: false, login: -1 }),
);

export const getSceneListFlags = () => sceneListFlags.get(getHomeId());
const { use: useFlagsOf } = sceneListFlags;
export const useSceneListFlags = () => useFlagsOf(useHomeId());
