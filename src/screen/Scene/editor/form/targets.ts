// The devices and scenes that a scene's rows are about.
import { delDevice, deviceListCache } from '#/core/home/devices';
import { delScene, sceneListCache } from '#/core/home/scenes';
import type { Reply } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { SceneForm, SceneSubState } from '#/service/ai.types';
import { ResultTypeEnum, VARIABLE_KEY } from './enums';

type Target = { kind: number; id: string };

/** Conditions and actions number devices and scenes alike. */
const stores = new Map<number, { get: (id: string) => unknown; isRemoved: (id: string) => boolean }>([
  [ResultTypeEnum.Device, deviceListCache],
  [ResultTypeEnum.Scene, sceneListCache],
]);

/** Whether the device or scene was deleted. */
export const isGone = ({ kind, id }: Target) => stores.get(kind)?.isRemoved(id) ?? false;

function targetsOf(form: SceneForm): Target[] {
  const states: SceneSubState[] = [form, ...form.children];
  const conditions = [...form.triggerList, ...states.flatMap(({ statusList }) => statusList)];
  return [
    ...conditions.map(({ conditionType, conditionId, conditionKey }) => ({ kind: conditionType, id: conditionId, key: conditionKey })),
    ...states.flatMap(({ resultList }) => resultList).map((item) => ({ kind: item.resultType, id: item.resultId, key: item.resultKey })),
  ].filter(({ kind, key }) => stores.has(kind) && key !== VARIABLE_KEY);
}

/** A scene with such a row would never start, or do less than it says. */
export const hasDeletedRow = (form: SceneForm) => targetsOf(form).some(isGone);

/** What the home's lists lack may have been deleted before the app started. The service knows, and then the rows say so. */
export function askAboutUnknown(form: SceneForm) {
  const unknown = new Map(targetsOf(form).flatMap((target) => (stores.get(target.kind)?.get(target.id) ? [] : [[target.id, target]])));
  for (const { kind, id } of unknown.values()) {
    const isScene = kind === ResultTypeEnum.Scene;
    if (!(isScene ? sceneListCache : deviceListCache).isComplete()) continue;
    const answer = isScene
      ? ServiceApi.getSceneDetail({ sceneId: id }, { silent: true })
      : ServiceApi.getDeviceDetail({ deviceId: id }, { silent: true });
    answer.catch(({ fault }: Reply) => {
      if (!fault) (isScene ? delScene : delDevice)(id);
    });
  }
}
