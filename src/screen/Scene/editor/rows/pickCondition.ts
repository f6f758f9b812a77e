import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { getTimePickerData } from '#/core/format/time';
import { getCompareName, getLastCompareName } from '#/device/funs';
import { textNow } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { SceneConditionItem, SceneFunInfo } from '#/service/ai.types';
import { VARIABLE_KEY } from '../form/enums';
import { askValue } from './askValue';
import { conditionChoices, funFields, isLasting, rowsOf, type Comparison } from './funChoices';

type Change = (fields: Partial<SceneConditionItem>) => void;

const MAX_HOURS = 48;

export async function pickDuration({ funValContinueTime }: SceneConditionItem, change: Change) {
  const all = Math.floor((funValContinueTime ?? 0) / 1000);
  const start = [Math.floor(all / 3600), Math.floor(all / 60) % 60, all % 60];
  const rows = await pickPositions(textNow('combined_select_duration'), start, getTimePickerData(MAX_HOURS + 1, textNow));
  if (!rows) return;
  const seconds = rows.reduce((sum, row) => sum * 60 + row);
  if (seconds > MAX_HOURS * 3600) toast(textNow('trigger_max_duration'), 'center');
  else change({ funValContinueTime: seconds * 1000 });
}

const wordOf = ({ compareType, lasting }: Comparison) => (lasting ? getLastCompareName : getCompareName)(compareType, textNow);

type Place = { fromType: number; sceneType: number };

/** Asks for a condition's function, comparison and value. */
export async function pickConditionFunction(item: SceneConditionItem, funs: SceneFunInfo[], place: Place, change: Change) {
  const isVariable = item.conditionKey === VARIABLE_KEY;
  const choices = conditionChoices(funs, textNow('select'), place.fromType, isVariable);
  if (choices.length === 0) return;
  const isCurrent = ({ compareType, lasting }: Comparison) => compareType === (item.compareType ?? 0) && lasting === isLasting(item);
  const start = rowsOf(choices, item);
  const wheels = choices.map(({ fun, comparisons, values }) => ({
    [fun.funNoName]: comparisons.map((comparison) => ({ [wordOf(comparison)]: values.map(({ label }) => label) })),
  }));
  const startRows = [start.fun, choices[start.fun]?.comparisons.findIndex(isCurrent) ?? -1, start.value];
  const [funRow = -1, comparisonRow = -1, valueRow = -1] = (await pickPositions(item.name, startRows, wheels)) ?? [];
  const chosen = choices[funRow];
  const comparison = chosen?.comparisons[comparisonRow];
  const choice = chosen?.values[valueRow];
  if (!chosen || !comparison || !choice) return;

  const { fun } = chosen;
  const value = isVariable ? item : await askValue(fun, choice, item);
  if (!value) return;
  const isUnchanged = fun.funNo === item.funNo && value.funVal === item.funVal && isCurrent(comparison);
  const fields = {
    ...funFields(fun, value.funVal, value.funValName),
    protocol: fun.protocol ?? 0,
    resolveType: fun.resolveType ?? 0,
    compareType: comparison.compareType,
    supportCheckContinueTime: comparison.lasting,
    funValContinueTime: isUnchanged ? (item.funValContinueTime ?? 0) : 0,
  };
  // Without the value that it is compared with, a condition on a variable would never hold.
  const complete = isVariable ? await askScreen('VariableAssignmentScreen', { ...place, item: { ...item, ...fields } }) : fields;
  if (complete) change(complete);
}
