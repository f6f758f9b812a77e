import { expect, test } from 'vitest';
import { filterFields, runLines } from './sceneLog';

test('a period includes its last day whole', () => {
  const day = new Date(2022, 5, 22);
  expect(filterFields({ queryKey: '', capturedOnly: true, period: [day, day] })).toMatchObject({
    beginTime: Date.parse('2022-06-22T00:00Z'),
    endTime: Date.parse('2022-06-23T00:00Z'),
    jump: 1,
  });
});

test('a day that spans two pages has one heading, and a run that both pages hold shows once', () => {
  const day = (logDate: string, ...ids: string[]) => ({ logDate, listSub: ids.map((uuid) => ({ uuid })) });
  const lines = runLines([day('Tue', 'a', 'b'), day('Tue', 'b', 'c'), { logDate: 'Empty' }, day('Mon', 'd')]);
  expect(lines.map((line) => (line.type === 'day' ? line.date : line.run.uuid + (line.lastOfDay ? '.' : '')))).toEqual([
    'Tue',
    'a',
    'b',
    'c.',
    'Mon',
    'd.',
  ]);
});
