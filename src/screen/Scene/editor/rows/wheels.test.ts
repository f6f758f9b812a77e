import { expect, test } from 'vitest';
import type { SceneFunInfo } from '#/service/ai.types';
import { delayAt, delayRows } from './delay';
import { actionChoices, conditionChoices, rowsOf } from './funChoices';

test.each([
  [0, [0, 0, 0]],
  [500, [0, 0, 5]],
  [5500, [0, 5, 5]],
  [3_599_000, [59, 59, 0]],
  [8_100_000, [61, 15, 0]],
])('a delay of %i ms stands at %j', (ms, rows) => expect([delayRows(ms), delayAt(rows)]).toEqual([rows, ms]));

const funs: SceneFunInfo[] = [
  { funNo: 'none', funNoName: 'Nothing', valType: 2, lstCompareType: [0] },
  { funNo: 'mode', funNoName: 'Mode', funVals: { 1: 'Same', 2: 'Same' }, lstCompareType: [0] },
  { funNo: 'lux', funNoName: 'Light', valType: 4, lstCompareType: [0, 1, 2, 7], supportCheckContinueTime: true },
  { funNo: 'fan', funNoName: 'Fan', funVals: { 1: 'Low' }, funValSelectList: [{ label: 'High', value: '3' }] },
];

test('an action is offered the functions that have values, and opens on its own value even where names repeat', () => {
  const choices = actionChoices(funs, 'Select');
  expect(choices.map(({ values }) => values.map(({ label }) => label))).toEqual([['Same', 'Same'], ['Select'], ['High']]);
  expect(rowsOf(choices, { uuid: '', resultType: 1, resultId: '', funNo: 'mode', funNoName: 'Light', funVal: '2' })).toEqual({
    fun: 0,
    value: 1,
  });
});

test.each([
  [1, [0]],
  [2, [0, 1, 2]],
])('list %i offers the lasting comparisons %j', (fromType, codes) => {
  const { comparisons } = conditionChoices(funs, 'Select', fromType, false)[1]!;
  expect(comparisons).toEqual([
    ...[0, 1, 2].map((compareType) => ({ compareType, lasting: false })),
    ...codes.map((compareType) => ({ compareType, lasting: true })),
  ]);
});
