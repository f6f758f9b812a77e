import type { TextKey } from '#/locales/text';
import type { SceneConditionItem, SceneForm, SceneResultItem, SceneSubState, SceneTimeItem } from '#/service/ai.types';
import { VARIABLE_KEY } from './enums';
import { mapAnnualDates, type Opening } from './load';
import { sceneKindOf } from './sceneKinds';

const conditionProblems = (items: SceneConditionItem[], unset: TextKey) =>
  items.flatMap(({ conditionKey, funNo, funVal, supportCheckContinueTime, funValContinueTime }): TextKey[] => {
    if (!funNo || (conditionKey === VARIABLE_KEY && !funVal)) return [unset];
    return supportCheckContinueTime && !funValContinueTime ? ['combined_please_select_duration'] : [];
  });

const actionProblems = (items: SceneResultItem[], unset: TextKey) => (items.some(({ funNo }) => !funNo) ? [unset] : []);

function subStateProblems({ statusList, timeList, resultList }: SceneSubState): TextKey[] {
  if (statusList.length + timeList.length === 0) return ['combined_substate_please_select_at_least_one_additional_conditi'];
  if (resultList.length === 0) return ['combined_substate_please_select_at_least_one_execute_action'];
  return [
    ...conditionProblems(statusList, 'combined_please_select_substate_additional_condition'),
    ...actionProblems(resultList, 'combined_please_select_substate_execute_action'),
  ];
}

/** Why the form can't be saved. Of several incomplete items the last is named. */
export function problemOf(form: SceneForm): TextKey | undefined {
  const { triggerList, statusList, timeList, resultList, children } = form;
  const kind = sceneKindOf(form.sceneType);
  if (kind.named && !form.sceneName) return 'enter_scene_name';
  if (kind.named && !form.structId) return 'combined_please_select_room';
  const ofTriggers = conditionProblems(triggerList, 'please_select_trigger');

  if (kind.subStates) {
    if (triggerList.length + timeList.length === 0 && form.clientClick === 0)
      return 'combined_please_select_at_least_one_trigger_condition';
    if (ofTriggers.includes('please_select_trigger')) return 'please_select_trigger';
    if (children.length === 0) return 'combined_please_select_at_least_one_substate';
    return [...ofTriggers, ...children.flatMap(subStateProblems)].at(-1);
  }
  // Of a key's scene only the actions are checked: one without a function would do nothing.
  if (!kind.checksItems) return kind.actions ? actionProblems(resultList, 'combined_please_select_execute_action')[0] : undefined;
  if (resultList.length === 0) return 'combined_please_select_at_least_one_execute_action';
  return [
    ...ofTriggers,
    ...conditionProblems(statusList, 'combined_please_select_additional_condition'),
    ...actionProblems(resultList, 'combined_please_select_execute_action'),
  ].at(-1);
}

/** 29 February gets a leap year, so that it is a valid date. Loading drops the year again. */
const withYear = (year: number) => (monthDay: string) => monthDay && `${monthDay === '02-29' ? year - (year % 4) : year}-${monthDay}`;

export function requestOf(form: SceneForm, isCopy: boolean, year = new Date().getFullYear()): SceneForm {
  const stateOf = <State extends { sceneId: string; timeList: SceneTimeItem[] }>(state: State): State => ({
    ...state,
    sceneId: isCopy ? '' : state.sceneId,
    timeList: state.timeList.map((entry) => mapAnnualDates(entry, withYear(year))),
  });
  return { ...stateOf(form), children: form.children.map(stateOf), supportI18n: true };
}

/** How many screens a successful save closes: the editor, and those that only led to it. */
export function screensToClose({ sceneId, sceneType }: SceneForm, { isCopy, deviceScene, fromRecommend }: Opening) {
  const fromTemplates = !sceneId && !isCopy && !deviceScene && sceneKindOf(sceneType).closesTemplates;
  return 1 + Number(fromTemplates) + Number(fromRecommend);
}
