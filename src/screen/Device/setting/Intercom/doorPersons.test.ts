import { expect, test } from 'vitest';
import { loginOf, stateOf, validityText } from './doorPersons';

const t = (key: string, values = {}) => [key, ...Object.values(values)].join(' ');

test.each([
  [undefined, 'admin', '192.168.0.10'],
  ['no json', 'admin', '192.168.0.10'],
  ['{"name":"door","ip":"10.0.0.2"}', 'door', '10.0.0.2'],
  ['{"ip":"10.0.0.2","hikip":"10.0.0.3"}', 'admin', '10.0.0.3'],
])('the login of a terminal that tells %s', (extraInfo, name, ip) => expect(loginOf(extraInfo)).toMatchObject({ name, ip }));

test('a person without a start may always come', () => {
  const times = [new Date(2026, 2, 5, 9, 5), new Date(2026, 2, 6, 18, 30)].map(Number);
  const person = { personNo: '1', validStartTime: times[0], validEndTime: times[1] };
  expect(validityText(t, person)).toBe('combined_value1_year_value2_month_value3_day_time_range 2026 3 5 9 0 5 2026 3 6 18  30');
  expect(validityText(t, { ...person, validStartTime: 0 })).toBe('permanent_vaild');
});

test.each([
  [0, undefined, 'synchronizing'],
  [4, 'E1', 'No face found'],
  [1, 'E1', ''],
  [undefined, undefined, ''],
])('a person in the state %s with the error %s', (personStatus, errorCode, text) =>
  expect(stateOf(t, { personNo: '1', personStatus, errorCode, errorMsg: 'No face found' }).text).toBe(text),
);
