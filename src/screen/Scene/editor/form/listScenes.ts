import { readScene } from '#/core/home/readRecords';
import { getSceneList, sceneListCache } from '#/core/home/scenes';
import type { ListEntries } from '#/core/loading/useCreation';
import { required } from '#/core/request/accepted';
import { list } from '#/core/request/readers';
import { ServiceApi } from '#/core/request/ServiceApi';

/** For `useCreation`. */
export const listScenes: ListEntries = async ({ fresh, ...options }) => {
  const isAsked = fresh || !sceneListCache.isComplete();
  const scenes = isAsked ? list(readScene)((await required(ServiceApi.getSceneListReply({}, options))).lstScene) : getSceneList();
  return (scenes ?? []).map(({ uuid, name }) => ({ id: uuid, name }));
};
