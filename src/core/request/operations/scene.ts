import { ai } from '#/service/ai';
import type { FieldsOf, ResultOf } from '#/service/row';
import { call, type CallOptions } from '../call';
import { isListedScene, updateSceneCache } from '../../home/scenes';
import { nextTimestamp } from '../../home/values';

type Catalogue = typeof ai.getConActSelectList | typeof ai.getConFunInfo | typeof ai.getActFunInfo;

/** Some kinds, such as notices, have nothing to choose from, so no request is sent. */
const catalogue =
  <R extends Catalogue>(row: R) =>
  async (fields: Omit<FieldsOf<R>, 'type'> & { kind: number | string }, options?: CallOptions) =>
    fields.kind in row.paths ? call(row, { ...fields, type: fields.kind } as unknown as FieldsOf<R>, options) : ({} as ResultOf<R>);

/** With `notify`, the scene's own refresh event is emitted too. */
function getSceneDetail({ sceneId, notify }: { sceneId: string; notify?: boolean }, options?: CallOptions) {
  const asOf = nextTimestamp();
  return call(ai.getSceneDetail, { sceneId }, options, (scene) => isListedScene(scene) && updateSceneCache(scene, notify, asOf));
}

export const sceneOperations = {
  getSceneDetail,
  getConActSelectList: catalogue(ai.getConActSelectList),
  getConFunInfo: catalogue(ai.getConFunInfo),
  getActFunInfo: catalogue(ai.getActFunInfo),
};
