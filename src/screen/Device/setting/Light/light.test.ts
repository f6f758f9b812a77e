import { expect, test } from 'vitest';
import type { FunEntry } from '#/service/records';
import { colorWrites, whitePreset } from './presetEditing';
import { endsToCopy, tempRefusal } from './tempRange';

const config = { minTemp: 3000, maxTemp: 5000, minLimitTemp: 2700, maxLimitTemp: 6500, canSetTempRange: true };

test.each([
  ['min', '2500', config, ['minimum_value_cannot_less_than', { count: 2700 }]],
  ['min', '5001', config, ['mimimum_greater_than_maximum_tip']],
  ['min', '5000', config, undefined],
  ['max', '7000', config, ['maximum_value_cannot_greater_than', { count: 6500 }]],
  ['max', '2900', config, ['maximum_less_than_minimum_tip']],
  ['max', '4000.5', config, undefined],
  ['max', '+4000', config, ['combined_please_enter_number']],
  ['max', '4000', { ...config, canSetTempRange: false }, ['device_cannot_ne_modify']],
  ['max', '4000', undefined, ['device_cannot_ne_modify']],
] as const)('the %s end %s of a colour-temperature range', (end, text, loaded, refusal) =>
  expect(tempRefusal(end, text, loaded)).toEqual(refusal),
);

test.each([
  ['above its range', 5500, 6000, ['max', 'min']],
  ['below its range', 2700, 2900, ['min', 'max']],
  ['beyond its limits', 2000, 4000, []],
])('a range that is copied to a light, %s', (_, min, max, ends) => expect(endsToCopy({ min, max }, config)).toEqual(ends));

test.each<[string, FunEntry[], string[]]>([
  ['colorlight_bw', [], ['rgb=#40ffff']],
  ['hsvlight', [{ funNo: 'hue2' }], ['hue2=180', 'sat=75']],
  ['hsvlight', [], ['hue=#7fffff', 'sat=75']],
  ['hsvlight', [{ funNo: 'hue', minVal: '100', maxVal: '300' }], ['hue=#000200', 'sat=75']],
])('a released wheel on a %s with %j', (pageType, funList, sent) => {
  const writes = colorWrites({ uuid: '1', pageType, funList }, { hue: 180, sat: 75.01, light: 100 });
  expect(writes.map(({ funNo, value }) => `${funNo}=${value}`.toLowerCase())).toEqual(sent);
});

test('a white preset keeps its own name and brightness, and takes what it lacks from the light', () => {
  const light = { uuid: '1' };
  expect(whitePreset(light, { temp: 4200 }, '35')).toEqual({ type: 'temp', temp: 4200, bright: 35, btnName: '4200K' });
  expect(whitePreset(light, { bright: 0, btnName: 'Night' }, '35')).toMatchObject({ temp: 2700, bright: 0, btnName: 'Night' });
  expect(whitePreset(light, {}, '').bright).toBe(100);
});
