import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { textNow } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { SceneFunInfo, SceneResultItem } from '#/service/ai.types';
import { editFunValue } from '../../value/editFunValue';
import { FunShowTypeEnum, startValueOf, type FunValueResult } from '../../value/request';
import { FromType } from '../form/enums';
import { askValue } from './askValue';
import { delayAt, delayRows, delayWheels } from './delay';
import { actionChoices, funFields, rowsOf } from './funChoices';

type Change = (fields: Partial<SceneResultItem>) => void;

export async function pickDelay({ delayTime }: SceneResultItem, change: Change) {
  const rows = await pickPositions(textNow('combined_select_delay_time'), delayRows(delayTime ?? 0), delayWheels(textNow));
  if (rows) change({ delayTime: delayAt(rows) });
}

async function openEditor(action: SceneResultItem, fun: SceneFunInfo, funShowType: string, change: Change) {
  const funVal = (action.funNo === fun.funNo && action.funVal) || startValueOf(funShowType);
  const store = ({ value, valueName, valI18nKey = '' }: FunValueResult) =>
    change({ ...funFields(fun, value, valueName), funShowType, valI18nKey });
  if (funShowType === FunShowTypeEnum.Awake) {
    const phrase = await askScreen('AwakeActionEditorScreen', { val: funVal });
    return phrase && store(phrase);
  }

  const { resultId: deviceId, funNo: prevFunNo, funValName } = action;
  const result = await editFunValue({ showType: funShowType, deviceId, funNo: fun.funNo, funItem: fun, funVal, funValName, prevFunNo });
  if (result) store(result);
}

/** Asks for an action's function and value: on the wheels, and then in a number dialog or a value editor if the function needs one. */
export async function pickActionFunction(action: SceneResultItem, funs: SceneFunInfo[], sceneType: number, change: Change) {
  if (funs.length === 0) return toast(textNow('no_need_execute_actions'));
  const choices = actionChoices(funs, textNow('select'));
  if (choices.length === 0) return;
  const start = rowsOf(choices, action);
  const wheels = choices.map(({ fun, values }) => ({ [fun.funNoName]: values.map(({ label }) => label) }));
  const [funRow = -1, valueRow = -1] = (await pickPositions(action.name, [start.fun, start.value], wheels)) ?? [];
  const fun = choices[funRow]?.fun;
  const choice = choices[funRow]?.values[valueRow];
  if (!fun || !choice) return;

  if (fun.funShowType === FunShowTypeEnum.Variable) {
    const assigned = await askScreen('VariableAssignmentScreen', { fromType: FromType.Action, item: action, sceneType });
    return assigned && change(assigned);
  }
  if (fun.funShowType) return openEditor(action, fun, fun.funShowType, change);
  const picked = await askValue(fun, choice, action);
  if (picked) change({ ...funFields(fun, picked.funVal, picked.funValName), funShowType: '' });
}
