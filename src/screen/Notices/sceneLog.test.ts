import { afterEach, expect, test, vi } from 'vitest';
import { filterFields, runLines } from './sceneLog';

afterEach(() => vi.unstubAllEnvs());

test.each([
  ['Asia/Shanghai', '2022-06-22', '2022-06-21T16:00Z', '2022-06-22T16:00Z'],
  ['America/Los_Angeles', '2022-06-22', '2022-06-22T07:00Z', '2022-06-23T07:00Z'],
  ['Europe/Berlin', '2022-10-30', '2022-10-29T22:00Z', '2022-10-30T23:00Z'],
])('in %s the day %s runs from one local midnight to the next', (zone, date, begin, end) => {
  vi.stubEnv('TZ', zone);
  const day = new Date(`${date}T00:00`);
  expect(filterFields({ queryKey: '', capturedOnly: false, period: [day, day] })).toMatchObject({
    beginTime: Date.parse(begin),
    endTime: Date.parse(end),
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
