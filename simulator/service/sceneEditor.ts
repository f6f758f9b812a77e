import { removeScene, sceneChanged } from '../changes';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { mayEdit } from '../cloud/records';
import { listOf, managedHome, sceneOf } from '../cloud/things';
import { templateActions } from '../scene/capture';
import { formOf, saveForm } from '../scene/form';
import { SceneType, stopScene } from '../scene/run';
import { kinds } from '../scene/templates';
import type { Scene } from '../world';

/** All of them, or a refusal before anything has changed. */
const scenesOf = (context: Context, ids: readonly string[]) => listOf(ids).map((id) => sceneOf(managedHome(context), id));

function change(context: Context, ids: readonly string[], fields: Partial<Scene>) {
  for (const scene of scenesOf(context, ids)) sceneChanged(context, context.home, Object.assign(scene, fields));
}

function remove(context: Context, ids: readonly string[]) {
  for (const scene of scenesOf(context, ids)) {
    stopScene(context, scene);
    removeScene(context, context.home, scene);
  }
}

export const sceneEditor: Handlers<'ai'> = {
  getSceneAuth: (_, context) => ({ canOperate: mayEdit(context) }),

  getSceneForm({ sceneId, tempId, structId, sceneType, structIds, categoryIds }, { home }) {
    if (sceneId) return formOf(home, sceneOf(home, sceneId));
    const kind = Number(sceneType) || kinds.find((each) => each.tempId === tempId)?.sceneType;
    const resultList = templateActions(home, tempId, structIds, categoryIds);
    return { ...formOf(home, { structId, sceneType: kind ?? SceneType.default, resultList }), tempId };
  },

  saveScene({ body }, context) {
    // A key's own scene is nothing but its actions.
    if (body.sceneType === SceneType.special && !body.resultList?.length) return remove(context, body.sceneId ? [body.sceneId] : []);
    return saveForm(context, managedHome(context), body);
  },

  delScene: ({ sceneId }, context) => remove(context, [sceneId]),
  delSceneBatch: ({ body }, context) => remove(context, body),
  setSceneHideStatusBatch: ({ hideStatus, body }, context) => change(context, body, { hideStatus: Number(flag(hideStatus)) }),
  setSceneForbidVoiceStatus: ({ sceneId, forbidVoiceStatus }, context) =>
    change(context, [sceneId], { forbidVoice: flag(forbidVoiceStatus) }),
  updateSceneTriggerJumpAppUrl: ({ sceneId, url }, context) => change(context, [sceneId], { jumpUrl: url }),
  getSceneVoiceAlias: ({ sceneId }, { home }) => sceneOf(home, sceneId).aliases ?? [],
  setSceneVoiceAlias: ({ sceneId, body }, context) => change(context, [sceneId], { aliases: [...listOf(body)] }),
};
