// What the function wheels of actions and conditions offer, and where they open.
import type { SceneConditionItem, SceneFunInfo, SceneResultItem } from '#/service/ai.types';
import { FromType } from '../form/enums';

/** Without a `value`, the wheel only says "Select" and the value is asked for afterwards. */
export type ValueChoice = { label: string; value?: string };
export type Comparison = { compareType: number; lasting: boolean };
export type FunChoice = { fun: SceneFunInfo; values: ValueChoice[] };

export const isRange = ({ valType }: SceneFunInfo) => valType === 4;

export const isLasting = ({ supportCheckContinueTime, funValContinueTime }: SceneConditionItem) =>
  Boolean(supportCheckContinueTime || funValContinueTime);

const listed = ({ funVals = {} }: SceneFunInfo) => Object.entries(funVals).map(([value, label]) => ({ value, label }));

export function actionChoices(funs: SceneFunInfo[], select: string): FunChoice[] {
  function valuesOf(fun: SceneFunInfo): ValueChoice[] {
    if (fun.funShowType || isRange(fun)) return [{ label: select }];
    const values = listed(fun);
    return values.length > 0 && fun.funValSelectList?.length
      ? fun.funValSelectList.map(({ label, value }) => ({ label, value: String(value) }))
      : values;
  }
  return funs.map((fun) => ({ fun, values: valuesOf(fun) })).filter(({ values }) => values.length > 0);
}

/** "Stays above" and "stays below" can't be triggers. */
function comparisonsOf({ lstCompareType = [], supportCheckContinueTime }: SceneFunInfo, fromType: number): Comparison[] {
  const codes = lstCompareType.map(Number).filter((code) => [0, 1, 2].includes(code));
  const lasting = supportCheckContinueTime ? codes.filter((code) => code === 0 || fromType === FromType.Condition) : [];
  return [
    ...codes.map((compareType) => ({ compareType, lasting: false })),
    ...lasting.map((compareType) => ({ compareType, lasting: true })),
  ];
}

export const conditionChoices = (funs: SceneFunInfo[], select: string, fromType: number, isVariable: boolean) =>
  funs
    .map((fun) => {
      const values: ValueChoice[] = isVariable || isRange(fun) ? [{ label: select }] : listed(fun);
      return { fun, values, comparisons: comparisonsOf(fun, fromType) };
    })
    .filter(({ values, comparisons }) => values.length > 0 && comparisons.length > 0);

/** The rows of the item's function and value; -1 for what the catalogue lacks. Keys decide, because names change with the language. */
export function rowsOf(choices: readonly FunChoice[], item: SceneConditionItem | SceneResultItem) {
  const exact = choices.findIndex(({ fun }) => fun.funNo === item.funNo && fun.funNoName === item.funNoName);
  const fun = exact < 0 ? choices.findIndex((choice) => choice.fun.funNo === item.funNo) : exact;
  return { fun, value: choices[fun]?.values.findIndex(({ value }) => value === item.funVal) ?? -1 };
}

/** What both kinds of item store of a function and its value. */
export const funFields = (fun: SceneFunInfo, funVal: string, funValName: string | undefined) => ({
  funNo: fun.funNo,
  funNoName: fun.funNoName,
  funVal,
  funValName,
  nameI18nKey: fun.nameI18nKey ?? '',
  valI18nKey: fun.valI18nKeys?.[funVal] ?? '',
});
