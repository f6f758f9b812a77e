import { UnitType } from '#/service/main';
import { sceneChanged } from '../changes';
import { favour, unfavour } from '../cloud/favourites';
import { flag, type Handlers } from '../cloud/handler';
import { mayEdit, sceneRecord } from '../cloud/records';
import { managedHome, sceneOf } from '../cloud/things';
import type { Context } from '../cloud/context';
import { SceneType } from '../scene/run';
import type { Scene } from '../world';

const listOf = (context: Context, scenes: Scene[]) => ({
  lstScene: scenes.map((scene) => sceneRecord(context, scene)),
  canOperate: mayEdit(context),
  showLoopSceneTemp: true,
});

export const sceneList: Handlers<'ai'> = {
  getSceneListReply: (_, context) =>
    listOf(
      context,
      // The scene of a key is found by the key.
      context.home.scenes.filter(({ sceneType }) => sceneType !== SceneType.special),
    ),
  getClickSceneList: (_, context) =>
    listOf(
      context,
      context.home.scenes.filter(({ clientClick }) => clientClick === 1),
    ),
  getSceneDetail: ({ sceneId }, context) => sceneRecord(context, sceneOf(context.home, sceneId)),

  setSceneHideStatus({ sceneId, hideStatus }, context) {
    const home = managedHome(context);
    sceneChanged(context, home, Object.assign(sceneOf(home, sceneId), { hideStatus: Number(flag(hideStatus)) }));
  },

  favScene: ({ ids }, context) =>
    favour(
      context,
      UnitType.scene,
      ids.map((id) => sceneOf(context.home, id).sceneId),
    ),
  unFavScene: ({ ids }, context) => unfavour(context, UnitType.scene, ids),
};
