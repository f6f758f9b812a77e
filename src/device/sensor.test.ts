import { expect, test } from 'vitest';
import { HOUR, presenceChanges, presenceSpans } from './presence';
import { listedReading, measurementOf } from './sensor';

test.each([
  ['3.14159', undefined, '3.14 ppm', true],
  ['3.10', 'ug/m³', '3.1 ug/m³', true],
  ['0.5', '', '0.5 ppm', false],
  ['high', 'ppm', '0 ppm', false],
])('the reading %s with the unit %s shows as %s', (co2, unit, text, lit) => {
  expect(measurementOf({ pageType: 'co2sensor', funList: [{ funNo: 'co2', unit }] }, { co2 })).toMatchObject({ text, lit });
});

test('a listed reading is the live value, else that of the record, else a dash', () => {
  const funList = [
    { funNo: 'ec', funVal: '0', unit: 'x' },
    { funNo: 'temp', funVal: '4' },
    { funNo: 'ph', funVal: '', unit: 'x' },
  ];
  const texts = (['ec', 'temp', 'ph', 'salinity'] as const).map((funNo) => listedReading({ funList }, { temp: '17' }, funNo).text);
  expect(texts).toEqual(['0x', '17', '-', '-']);
});

test('presence is counted from the first known change until now', () => {
  const rows = (
    [
      [4.5, 'yes'],
      [2.25, 'no'],
      [1.5, 'yes'],
    ] as const
  ).map(([hour, desc]) => ({ logTimeStamp: hour * HOUR, logTime: '', desc }));
  const edges = [0, 1, 2, 3, 4, 5, 6].map((hour) => hour * HOUR);
  const spans = presenceSpans(presenceChanges([...rows, { logTime: 'never', desc: 'yes' }], ['no']), edges, 4.75 * HOUR);
  expect(spans.map(({ start, present }) => `${start / HOUR}: ${present / HOUR}`)).toEqual(['1: 0.5', '2: 0.25', '3: 0', '4: 0.25']);
  expect(presenceSpans([], edges, 9 * HOUR)).toEqual([]);
});

test.each([
  [
    ['da', 'weg'],
    [false, true],
  ],
  [
    ['here', 'gone', undefined],
    [false, true],
  ],
  [['ici', 'parti'], []],
])('the log texts %j give the presence %j', (texts, expected) => {
  const rows = texts.map((desc, index) => ({ logTime: '', logTimeStamp: 9 - index, desc }));
  expect(presenceChanges(rows, ['weg', 'gone']).map(({ present }) => present)).toEqual(expected);
});
