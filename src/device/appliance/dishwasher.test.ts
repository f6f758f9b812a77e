import { expect, test } from 'vitest';
import { calMinuteTime, delayUntil, nextAt, orderValue, programmeOf, showHourTime, startWrites, withRegionOf } from './dishwasher';
import type { OverlayFunctionValues } from './dishwasherTables';

const t = (key: string) => key;

test.each<[val: string, extras: OverlayFunctionValues, minutes: number, text: string]>([
  ['germ', { additional: '9', wash_region: '131' }, 195, '3 hour 15 min'],
  ['germ', { wash_region: '0' }, 150, '2 hour 30 min'],
  ['eco_wash', { wash_region: '1', additional: '0' }, 245, '4 hour 5 min'],
  ['auto_wash', { additional: '9' }, 200, ''],
  ['single_storage', { air_set_hour: '12' }, 0, '12 hour'],
  ['fast_wash', { additional: '9', wash_region: '3' }, 29, '0 hour 29 min'],
  ['soak_wash', { additional: '9' }, 25, '0 hour 25 min'],
])('%s with %o takes %i minutes', (val, extras, minutes, text) => {
  const programme = programmeOf(val)!;
  expect(calMinuteTime(extras, programme)).toBe(minutes);
  expect(showHourTime(programme, extras, t)).toBe(text);
});

test('a programme gets a wash region that it takes, and one without regions keeps what was chosen', () => {
  const region = (val: string, wash_region?: string, evenNone = true) =>
    withRegionOf(programmeOf(val), { wash_region }, evenNone).wash_region;
  expect(region('fast_wash', '131')).toBe('3');
  expect(region('fast_wash', '2')).toBe('2');
  expect(region('auto_wash', '131')).toBe('131');
  expect(region('germ')).toBe('131');
  expect(region('germ', undefined, false)).toBeUndefined();
});

test('drying storage is started by its hours, everything else by one value', () => {
  expect(startWrites('single_storage', { air_set_hour: '6' }).map(({ funNo, value }) => [funNo, value])).toEqual([
    ['air_set_hour', 6],
    ['air_switch', 2],
  ]);
  expect(startWrites('germ', { wash_region: '3' })[0]?.value).toBe('{"mode":"germ","wash_region":"3","work_status":"work"}');
  expect(orderValue('auto_wash', { wash_region: '3' }, 95)).toBe(
    '{"mode":"auto_wash","wash_region":"","additional":"","work_status":"order","order_set_hour":1,"order_set_min":35}',
  );
});

test('a planned start is the next time that the clock shows it, also when it is planned only later', () => {
  const at = (hour: number, minute: number, second = 0, day = 5) => new Date(2026, 4, day, hour, minute, second).getTime();
  const now = at(7, 30, 20);
  expect(nextAt(now, 7, 30)).toBe(at(7, 30, 0, 6));
  expect(nextAt(now, 7, 31)).toBe(at(7, 31));
  expect(delayUntil(at(7, 31), now)).toBe(1);
  expect(delayUntil(at(7, 30, 0, 6), now)).toBe(1440);
  // Chosen at ten, confirmed five minutes later: it still starts at eleven.
  expect(delayUntil(nextAt(at(22, 0), 23, 0), at(22, 5, 40))).toBe(55);
  // The moment has passed while the page was open.
  expect(delayUntil(at(7, 31), at(7, 33))).toBe(1438);
});
