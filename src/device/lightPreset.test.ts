import { expect, test } from 'vitest';
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import {
  colorPreset,
  defaultPreset,
  homePresets,
  inHundreds,
  normalisePreset,
  presetRanges,
  storedPreset,
  takesPresets,
} from './lightPreset';

const light = (more: object) =>
  ({
    categoryId: CategoryEnum.light,
    pageType: 'templight',
    funList: [{ funNo: 'temp', minVal: '3000', maxVal: '5000' }],
    ...more,
  }) as DeviceRecord;

test.each([
  [{}, { temp: 5000, bright: 90, hasBright: false, btnName: 'light_preset_refreshing' }],
  [null, { temp: 5000 }],
  [
    { temp: 2700, bright: 150, hasBright: 1, btnName: '夜灯' },
    { temp: 3000, bright: 100, hasBright: true, btnName: '夜灯' },
  ],
  [
    { temp: '4650.7', bright: 'abc', btnName: {}, type: 'rgb' },
    { temp: 4650, bright: 90, btnName: 'light_preset_refreshing', type: 'temp' },
  ],
])('the last slot of a light from 3000 to 5000 K repairs %j', (stored, expected) => {
  expect(normalisePreset(stored, defaultPreset(5, String), presetRanges(light({})))).toMatchObject(expected);
});

test('without a light, or with one that names no functions, the usual ranges hold', () => {
  for (const device of [undefined, {}])
    expect(presetRanges(device)).toEqual({ temp: { min: 2700, max: 6500 }, bright: { min: 0, max: 100 } });
});

test('a slot takes its own preset, else an older one of its kind, else the usual one', () => {
  const older = { type: 'rgb', hue: 10, sat: 50 };
  expect(colorPreset(storedPreset('rgb', { type: 'rgb', hue: 200 }, older), 2)).toMatchObject({ hue: 200, sat: 100 });
  expect(colorPreset(storedPreset('rgb', { hue: 200 }, older), 2)).toMatchObject({ hue: 10, sat: 50 });
  expect(colorPreset(storedPreset('rgb', {}, { ...older, type: 'temp' }), 2)).toEqual({ type: 'rgb', hue: 120, sat: 100, light: 100 });
  expect(storedPreset('temp', {}, older)).toEqual({});
});

test('the strip runs in whole hundreds past both ends of an odd range', () => {
  expect(inHundreds({ min: 2790, max: 6410 })).toEqual({ min: 2700, max: 6500, step: 100 });
});

test.each([
  ['[{"temp":3000}]', 1],
  ['', 0],
  ['[{', 0],
  ['{"temp":3000}', 0],
])('the home’s text %j holds %i presets', (deviceConfig, count) => {
  const record = { id: '1', homeId: '1' };
  expect(
    homePresets([
      { ...record, type: 2, deviceConfig: '[1,2,3]' },
      { ...record, type: 1, deviceConfig },
    ]),
  ).toHaveLength(count);
});

test('copies go to lights with presets of white light alone', () => {
  expect([{}, { funList: [] }, { pageType: 'adjustlight' }, { categoryId: CategoryEnum.curtain }].map(light).map(takesPresets)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});
