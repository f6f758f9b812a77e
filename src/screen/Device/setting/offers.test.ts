import { expect, test } from 'vitest';
import { setTempRefusal } from './kit/limits';
import { iconKindOf, needsReset, normalizeDeviceHideStatus, offersLogAndScenes, sectionOf } from './offers';

test.each([
  [{ pageType: 'defaultaircon' }, 'Aircon'],
  [{ pageType: 'hisense_tv' }, 'HisenseTv'],
  [{ pageType: 'panel_aircon' }, 'Sensor'],
  [{ pageType: 'panel_2_1' }, undefined],
  [{ pageType: 'templight', appDeviceTypeId: '6201654187957' }, 'DsmLock'],
  [{ pageType: '', appDeviceTypeId: '6201654187957' }, undefined],
])('the section of %o is %s', (device, section) => expect(sectionOf(device)).toBe(section));

test.each([
  ['hsvlight', 'light'],
  ['common_switch', 'common_switch'],
  ['gy_self', 'self'],
  ['colorlight_bw', undefined],
])('a %s takes the icons of %s', (pageType, kind) => expect(iconKindOf({ pageType })).toBe(kind));

test.each([
  ['16', 'defaultplayer', true],
  ['16', 'sonytv', false],
  ['5', 'sonos', true],
  ['5', 'bolian_music', false],
  ['4', 'yscamera', true],
  ['10', 'templight', false],
])('log and scenes in category %s for %s: %s', (categoryId, pageType, offered) =>
  expect(offersLogAndScenes({ categoryId, pageType })).toBe(offered),
);

test('an unknown hide status counts as visible, and only real devices and groups are reset', () => {
  expect([3, '2', 4, undefined].map(normalizeDeviceHideStatus)).toEqual([3, 0, 0, 0]);
  expect([1, '3', 2, 7, undefined].map((instanceType) => needsReset({ instanceType }))).toEqual([true, true, false, false, false]);
});

test.each([
  ['min', '30', 'mimimum_less_than_maximum_tip'],
  ['max', '16', 'maximum_greater_than_minimum_tip'],
  ['max', 'abc', 'combined_please_enter_number'],
  ['min', '-2.5', undefined],
] as const)('the %s %s of a set temperature from 16 to 30: %s', (end, text, refusal) =>
  expect(setTempRefusal(end, text, { min: 16, max: 30 })).toBe(refusal),
);
