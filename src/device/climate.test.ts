import { expect, test } from 'vitest';
import { climateState, shownTemperature, stepTemperature, windSpeedName } from './climate';
import { deviceWith } from './testing';

test.each([
  ['26', {}, '26', 25, 27],
  ['30', {}, '30', 29, undefined],
  ['broken', {}, '16', undefined, 17],
  ['26', { scale: 1, step: '0.5' }, '26.0', 25.5, 26.5],
  ['26.5', { scale: 0, step: '0.5' }, '26', 25, 27],
  ['20.1', { scale: 1, step: 0.1 }, '20.1', 20, 20.2],
  ['35', { scale: 1, step: 0.5 }, '35.0', 29.5, undefined],
  ['20', { minVal: 20, maxVal: 20 }, '20', undefined, 21],
  ['5', { minVal: 5, maxVal: 35 }, '5', undefined, 6],
])('%s degrees with %o show as %s, between %s and %s', (settemp, facts, shown, cooler, warmer) => {
  const unit = deviceWith('defaultaircon', { settemp }, { settemp: facts });
  const next = (direction: 1 | -1) => stepTemperature(...unit, direction)[0]?.value;
  expect([shownTemperature(...unit), next(-1), next(1)]).toEqual([shown, cooler, warmer]);
});

test('a master unit steps its comfort temperature', () => {
  const unit = deviceWith('jfairconm', { settemp: '18', comfort_temp: '24' });
  expect(stepTemperature(...unit, 1)).toEqual([{ funNo: 'comfort_temp', value: 25, hold: true }]);
});

test.each([
  [{ switch: 'true' }, 1, true, true],
  [{ switch: 'true', lockingstate: 'true' }, 1, true, false],
  [{ switch: '2' }, 1, false, false],
  [{ switch: '2' }, 4, true, false],
  [{ switch: '0' }, 4, false, false],
  [{ switch: 'false' }, 4, false, false],
])('with %o of the type %d it is on: %s, and active: %s', (values, valType, on, active) => {
  expect(climateState(...deviceWith('defaultaircon', values, { switch: { valType } }))).toMatchObject({ on, active });
});

test('the wind speed is that of the first function that has a value', () => {
  const unit = { mapFunValShowNames: { windspeed: { 1: 'Low' }, in_wind_speed: { 1: 'Soft' } } };
  const values: Record<string, string>[] = [
    { windspeed: '1', in_wind_speed: '1' },
    { in_wind_speed: '1' },
    { in_wind_speed2: '40' },
    { windspeed: '9' },
  ];
  expect(values.map((each) => windSpeedName(unit, each))).toEqual(['Low', 'Soft', '40', '']);
});
