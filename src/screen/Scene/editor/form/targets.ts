// The devices and scenes that a scene's rows are about.
import { getHomeId, getMemberId } from '#/core/account/session';
import { addListener } from '#/core/events/bus';
import { delDevice, deviceListCache } from '#/core/home/devices';
import { delScene, sceneListCache } from '#/core/home/scenes';
import type { Reply } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { SceneForm, SceneSubState } from '#/service/ai.types';
import { ResultTypeEnum, VARIABLE_KEY } from './enums';
import { listScenes } from './listScenes';

type Target = { kind: number | undefined; id: string };

/** Conditions and actions number devices and scenes alike. */
const stores = new Map<number | undefined, Pick<typeof deviceListCache | typeof sceneListCache, 'get' | 'isComplete' | 'isRemoved'>>([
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

/** A guest is no member, and is refused whatever isn't shared. A member sees all of the home. */
async function isMember() {
  const { members } = await ServiceApi.getHomeForm({ homeId: getHomeId() }, { silent: true });
  return members.some(({ memberId }) => memberId === getMemberId());
}

const isListed = async (id: string) => (await listScenes({ silent: true, fresh: true })).some((scene) => scene.id === id);

/** Whether a refusal means that it was deleted. While the service is in trouble, it refuses these questions, too. */
const isDeleted = async ({ kind, id }: Target) =>
  isMember()
    .then(async (seesAll) => seesAll && !(kind === ResultTypeEnum.Scene && (await isListed(id))))
    .catch(() => false);

/** Asks the service whether it still has a device or scene. If not, the home's lists drop it, and `isGone` says so. */
async function lookFor({ kind, id }: Target) {
  const isScene = kind === ResultTypeEnum.Scene;
  const request = isScene
    ? ServiceApi.getSceneDetail({ sceneId: id }, { silent: true })
    : ServiceApi.getDeviceDetail({ deviceId: id }, { silent: true });
  await request.catch(async ({ fault }: Reply) => {
    if (!fault && (await isDeleted({ kind, id }))) (isScene ? delScene : delDevice)(id);
  });
}

/**
 * What the home's lists lack may have been deleted before the app started. The service knows, and then the rows say so.
 * At the start the lists are still loading, so this waits for each. Gives a function that ends the wait.
 */
export function askAboutUnknown(form: SceneForm) {
  const targets = new Map(targetsOf(form).map((target) => [target.id, target]));
  function ask() {
    for (const [id, target] of targets) {
      const store = stores.get(target.kind);
      if (!store?.isComplete()) continue;
      targets.delete(id);
      if (!store.get(id)) void lookFor(target);
    }
  }
  const listeners = (['devices_refresh', 'scene_refresh'] as const).map((key) => addListener(key, ask));
  ask();
  return () => listeners.forEach(({ remove }) => remove());
}

/** Whether a scene was deleted, also if this phone hasn't heard of it. */
export async function isSceneGone(id: string) {
  const scene = { kind: ResultTypeEnum.Scene, id };
  await lookFor(scene);
  return isGone(scene);
}
