import { expect, test } from 'vitest';
import type { MainPageUnit } from '#/service/main';
import { needsSetUp, offersHomeManagement, switchNeedsLoad } from './rules';

test('the eleventh home brings the management row', () => {
  expect([10, 11].map(offersHomeManagement)).toEqual([false, true]);
});

test.each([
  ['a switch in the switcher', 'B', ['A', 'B'], false],
  ['a switch elsewhere, while the old home loads', 'B', ['A'], true],
  ['the first answer naming the home', 'A', [''], false],
])('load after %s', (_, homeId, asked, loads) => expect(switchNeedsLoad(homeId, asked)).toBe(loads));

test.each([
  ['without favourites', { homeId: 'A', list: [] }, undefined, true],
  ['with favourites', { homeId: 'A', list: [{} as MainPageUnit] }, undefined, false],
  ['skipped before', { homeId: 'A' }, '1', false],
  ['that never loaded', undefined, undefined, false],
  ['that does not exist', { homeId: '', list: [] }, undefined, false],
])('set-up for a home %s', (_, page, shown, offered) => expect(needsSetUp(page, shown)).toBe(offered));
