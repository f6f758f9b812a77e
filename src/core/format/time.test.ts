import { expect, test } from 'vitest';
import * as time from './time';

const at = (clock: string, day = '2026-03-07') => new Date(`${day}T${clock}`).getTime();
const t = (key: string) => key[0] ?? '';

test('night is before 06:00 and after 18:00, unless the weather gives sunrise and sunset', () => {
  const nights = (...clocks: string[]) => clocks.map((clock) => time.checkIsNight(at(clock)));
  expect(nights('05:59:59', '06:00:00', '18:00:00', '18:00:01')).toEqual([true, false, false, true]);
  time.setSunTime({ sunSet: String(at('20:00:00', '2026-03-01')) });
  expect(nights('05:00:00', '19:00:00', '20:00:01')).toEqual([true, false, true]);
  // A home in Asia, seen from Europe.
  time.setSunTime({ sunRise: at('23:00:00'), sunSet: at('11:00:00') });
  expect(nights('22:59:59', '23:30:00', '00:30:00', '11:00:00', '11:00:01')).toEqual([true, false, false, false, true]);
});

test.each([
  [time.getHourMin(86_400), '00:00'],
  [time.getHourMin(3660), '01:01'],
  [time.formatTime(363_725), '101:02:05'],
  [time.getSecForTime('07:30'), 27_000],
  [time.getSecForTime('07:30:15'), 27_015],
  [time.getSecForTime('7'), ''],
  [time.getHourMinTimeStamp(0), ''],
  [time.getHourMinTimeStamp(at('09:05:00')), '09:05'],
  [time.getMonthDateTimeStamp(at('09:05:00')), '03-07'],
  [time.getTimeShow(3_600_000, t), '1 h'],
  [time.getTimeShow('61000', t), '1 m 1 s'],
  [time.getTimeShow(5_400_000, (key) => (key === 'min' ? '分钟' : '小时')), '1小时30分钟'],
  [time.getTimeShow(999, t), ''],
  [time.getTimePickerData(2, t).map((column) => column.at(-1)), ['1 h', '59 m', '59 s']],
])('%j is %j', (actual, expected) => expect(actual).toEqual(expected));
