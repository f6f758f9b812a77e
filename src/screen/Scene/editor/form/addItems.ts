import { getHomeId } from '#/core/account/session';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { goBack, goTo } from '#/navigation/goTo';
import type { SceneResultItem, SceneTarget, SceneVariable } from '#/service/ai.types';
import { FromType, ResultTypeEnum } from './enums';
import type { FormStore, Target } from './lists';
import type { Opening } from './load';
import * as items from './newItems';
import { sceneKindOf } from './sceneKinds';

export const listTitles = { 1: 'trigger_conditions', 2: 'additional_condition', 3: 'execute_action' } as const;

export type From = keyof typeof listTitles;

/** Opens the type picker, with callbacks that put whatever is picked into the scene or one of its sub-states. */
export function clickAddItem(store: FormStore, opening: Opening, fromType: From, target?: Target) {
  const { structId, sceneType, netDeviceId } = store.get();
  const conditions = store.list(fromType === FromType.Condition ? 'statusList' : 'triggerList', target);
  const actions = store.list('resultList', target);

  function saveFunc(kind: number, targets: SceneTarget[]) {
    if (fromType !== FromType.Action) return conditions.add(() => targets.map((each) => items.newCondition(kind, each)));
    const fixed = kind === ResultTypeEnum.Scene && sceneKindOf(sceneType).fixedSteps ? items.runsScene() : undefined;
    actions.add((position) => targets.map((each, index) => ({ ...items.newAction(kind, each, position + index), ...fixed })));
  }

  const addMessage = (kind: items.MessageKind) => (item: Partial<SceneResultItem>) =>
    actions.add((position) => [items.newMessageAction(kind, item, position)]);

  // A second tap in a picker would add everything twice, and close so many more screens that the editor went too.
  let isTaken = false;

  function saveVariable(variable: SceneVariable) {
    if (isTaken) return;
    isTaken = true;
    // The variable list leaves it to us to close it and the type picker.
    goBack();
    goBack();
    if (fromType === FromType.Action) actions.add(() => [items.newVariableAction(variable)]);
    else conditions.add(() => [items.newVariableCondition(variable)]);
  }

  async function addTemplate(tempId: string, structIds: string, categoryIds: string | undefined, done: () => void) {
    if (isTaken) return;
    isTaken = true;
    const fields = {
      sceneId: '',
      tempId,
      structId: structId || opening.structId || '',
      sceneType: opening.sceneType,
      structIds,
      categoryIds,
    };
    try {
      const template = await ServiceApi.getSceneForm(fields, { loading: true });
      done();
      actions.add(() => (Array.isArray(template?.resultList) ? template.resultList : []));
    } catch {
      // The service has shown why, and the room picker stays open.
      isTaken = false;
    }
  }

  goTo('ConditionTypeListScreen', {
    title: textNow(listTitles[fromType]),
    fromType,
    structId,
    sceneType,
    netDeviceId,
    saveFunc,
    saveVariable,
    saveMessage: addMessage('notice'),
    savePhone: addMessage('phone'),
    saveLimitTime: (entry) => store.list('timeList', target).add(() => [entry]),
    saveWeather: (choice) => conditions.add(() => [items.newWeatherCondition(choice, getHomeId())]),
    saveLight: (tempId, roomIds, done) => void addTemplate(tempId, roomIds, undefined, done),
    saveDeviceSnapShot: (...capture) => void addTemplate(...capture),
  });
}
