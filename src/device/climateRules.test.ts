import { expect, test } from 'vitest';
import {
  daysOf,
  newRule,
  newStage,
  overlap,
  repeatDaysOf,
  ruleSetRefusal,
  shownBand,
  stageTimeText,
  temperatureList,
} from './climateRules';

const stage = (from: number, to: number) => ({ id: '', startTime: from * 3600, endTime: to * 3600 });
const unit = (facts: object) => ({ funList: [{ funNo: 'settemp', ...facts }] });

test.each([
  [22, 2, 1, 3, true],
  [22, 2, 2, 5, false],
  [22, 2, 20, 23, true],
  [8, 10, 9, 11, true],
  [8, 10, 10, 11, false],
  [22, 2, 23, 1, true],
  [5, 5, 8, 9, true],
  [24, 0, 8, 9, false],
])('%d to %d and %d to %d overlap: %s', (from, to, otherFrom, otherTo, overlaps) => {
  const one = stage(from, to);
  const other = stage(otherFrom, otherTo);
  expect([overlap(one, other), overlap(other, one)]).toEqual([overlaps, overlaps]);
});

test.each([
  [[], '00:00~01:00'],
  [[stage(8, 23)], '23:00~24:00'],
  [[stage(8, 23.5)], '23:30~00:30'],
  [[stage(8, 24)], '00:00~24:00'],
])('a new stage after %j is %s', (stages, text) => {
  expect(stageTimeText(newStage({}, stages, 0))).toBe(text);
});

test('the first fault of a rule set is named', () => {
  const rule = { ...newRule('Night'), repeatDays: '1', times: [stage(8, 10)] };
  const refusalOf = (change: object, modeName = 'Mine') => ruleSetRefusal({ modeName, rules: [rule, { ...rule, ...change }] });
  expect(refusalOf({})).toBeUndefined();
  expect(refusalOf({ repeatDays: '' }, '')).toEqual({ text: 'enter_mode_name_tip' });
  expect(refusalOf({ repeatDays: '', times: [] })).toEqual({ text: '未选择重复日期', ruleName: 'Night' });
  expect(refusalOf({ times: [] })).toEqual({ text: 'add_stage_time_tip', ruleName: 'Night' });
  expect(refusalOf({ times: [stage(8, 10), stage(12, 13), stage(9, 11)] })).toEqual({ text: 'time_overlay' });
});

test('Sunday is the code 0 and the last chip, and the order of choosing stays', () => {
  expect([daysOf('0,1,6'), daysOf(''), repeatDaysOf([6, 0])]).toEqual([[6, 0, 5], [], '0,1']);
});

test.each([
  [{ minVal: 18, maxVal: 19, step: 0.5 }, ['18.0', '18.5', '19.0']],
  [{ minVal: 18, maxVal: 18.3, step: 0.1 }, ['18.0', '18.1', '18.2', '18.3']],
  [{ minVal: 18, maxVal: 20, step: 3 }, ['18']],
  [{ minVal: 18, maxVal: 20, step: -1 }, ['18', '19', '20']],
  [{ minVal: 20, maxVal: 18 }, []],
])('%o gives the temperatures %j', (facts, list) => {
  expect(temperatureList(unit(facts))).toEqual(list);
});

test('a sleep phase keeps a band that the list has in other digits, and takes its ends for one outside it', () => {
  const list = temperatureList(unit({ minVal: 18, maxVal: 26, step: 0.5 }));
  expect(shownBand(list, { ...stage(0, 0), tempMin: '22', tempMax: '30' })).toEqual({ tempMin: '22.0', tempMax: '26.0' });
});
