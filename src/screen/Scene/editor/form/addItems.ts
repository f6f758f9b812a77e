import { getHomeId } from '#/core/account/session';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { FromType, ResultTypeEnum } from './enums';
import type { FormStore, Target } from './lists';
import type { Opening } from './load';
import * as items from './newItems';
import { sceneKindOf } from './sceneKinds';

export const listTitles = { 1: 'trigger_conditions', 2: 'additional_condition', 3: 'execute_action' } as const;

export type From = keyof typeof listTitles;

/** Lets the user pick something, and puts it into the scene or one of its sub-states. */
export function clickAddItem(store: FormStore, opening: Opening, fromType: From, target?: Target) {
  const { structId, sceneType, netDeviceId } = store.get();
  const conditions = store.list(fromType === FromType.Condition ? 'statusList' : 'triggerList', target);
  const actions = store.list('resultList', target);

  function addTargets({ type, targets }: items.Picked<'targets'>) {
    if (fromType !== FromType.Action) return conditions.add(() => targets.map((each) => items.newCondition(type, each)));
    const fixed = type === ResultTypeEnum.Scene && sceneKindOf(sceneType).fixedSteps ? items.runsScene() : undefined;
    actions.add((position) => targets.map((each, index) => ({ ...items.newAction(type, each, position + index), ...fixed })));
  }

  function addVariable({ variable }: items.Picked<'variable'>) {
    if (fromType === FromType.Action) actions.add(() => [items.newVariableAction(variable)]);
    else conditions.add(() => [items.newVariableCondition(variable)]);
  }

  /** Gives whether the service could fill the template. */
  async function addCapture({ capture }: items.Picked<'capture'>) {
    const fields = { sceneId: '', structId: structId || opening.structId || '', sceneType: opening.sceneType, ...capture };
    const template = await ServiceApi.getSceneForm(fields, { loading: true }).catch(() => undefined);
    if (template) actions.add(() => template.resultList ?? []);
    return !!template;
  }

  function accepts(picked: items.PickedItem) {
    if (picked.kind === 'capture') return addCapture(picked);
    if (picked.kind === 'targets') addTargets(picked);
    else if (picked.kind === 'variable') addVariable(picked);
    else if (picked.kind === 'time') store.list('timeList', target).add(() => [picked.entry]);
    else if (picked.kind === 'weather') conditions.add(() => [items.newWeatherCondition(picked.choice, getHomeId())]);
    else actions.add((position) => [items.newMessageAction(picked.kind, picked.item, position)]);
    return true;
  }

  const place = { fromType, structId, sceneType, netDeviceId };
  return askScreen('ConditionTypeListScreen', { title: textNow(listTitles[fromType]), ...place }, { accepts });
}
