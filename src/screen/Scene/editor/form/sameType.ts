import type { TextKey } from '#/locales/text';
import type { SceneForm, SceneResultItem } from '#/service/ai.types';
import { ResultTypeEnum } from './enums';
import { sceneKindOf } from './sceneKinds';

/** The actions that can take over the value of `source`, or the message that says why there are none. */
export function sameTypeActions(
  { sceneType, resultList }: Pick<SceneForm, 'sceneType' | 'resultList'>,
  source: SceneResultItem,
  pageTypeOf: (deviceId: string) => string | undefined,
): SceneResultItem[] | TextKey {
  if (!source.funNo) return 'please_select_function_value';
  if (sceneKindOf(sceneType).subStates) return 'multi_state_scene_sync_not_supported';
  const typeOf = ({ resultType, resultId }: SceneResultItem) => (resultType === ResultTypeEnum.Device ? pageTypeOf(resultId) : undefined);
  const pageType = typeOf(source);
  const others = pageType ? resultList.filter((action) => action.resultId !== source.resultId && typeOf(action) === pageType) : [];
  return others.length > 0 ? others : 'no_same_type_devices_detected';
}

export const valueFieldsOf = ({ funNo, funNoName, funVal, funValName, funShowType, nameI18nKey, valI18nKey }: SceneResultItem) => ({
  funNo,
  funNoName,
  funVal,
  funValName,
  funShowType,
  nameI18nKey,
  valI18nKey,
});
