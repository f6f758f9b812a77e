import { readScene } from '#/core/home/readRecords';
import type { ListEntries } from '#/core/loading/useCreation';
import { list } from '#/core/request/readers';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { SceneForm } from '#/service/ai.types';
import { sceneKindOf } from './sceneKinds';

/** For `useCreation`. */
export const listScenes: ListEntries = async (options) => {
  const reply = await ServiceApi.getSceneListReply({}, options);
  if (reply.code !== '200') throw reply;
  return (list(readScene)(reply.obj?.lstScene) ?? []).map(({ uuid, name }) => ({ id: uuid, name }));
};

/** The home's list lacks the scene of a remote's key, which has no name. The key tells which it is. */
export const listScenesLike = ({ sceneType, triggerList: [key] }: SceneForm): ListEntries =>
  sceneKindOf(sceneType).named || !key
    ? listScenes
    : async (options) => {
        const { conditionId: deviceId, funNo, funVal } = key;
        const { list: bindings = [] } = await ServiceApi.getCommonRemoteKeyHasBindDTO({ deviceId, funNo, funVal }, options);
        return bindings.flatMap(({ sceneId }) => (sceneId ? { id: sceneId } : []));
      };
