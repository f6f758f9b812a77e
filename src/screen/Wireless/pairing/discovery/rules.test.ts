import { expect, test } from 'vitest';
import { withScanResult } from '../../shared/scanList';
import { litBars } from '../../shared/signal';
import { addableOnly, buttonOf, isListed, pairingMethodOf } from './rules';

test.each([
  ['VQ_A_0', { needReset: true }, 'thread', 'add', true],
  ['VQ_A_0', { isWifiConfig: true }, 'wifi', 'add', true],
  ['VQ_A_1', { needPassCode: true }, 'reset', '重置', false],
  ['VQ_A', { needReset: true }, 'reset', '重置', false],
  ['VQ_A', { needPassCode: true, canAccess: true }, 'reset', 'add', true],
  ['Earbuds', {}, 'none', undefined, false],
])('%s with %o', (name, record, ...expected) =>
  expect([pairingMethodOf(name, record), buttonOf(name, record), isListed(name, record, addableOnly, '')]).toEqual(expected),
);

test.each([
  [['w2', 'w3'], [], '', true],
  [['w2'], [], '', false],
  [[], ['curtain'], '', false],
  [[], ['light'], 'B1', true],
  [[], [], 'lamp', true],
  [[], [], 'lamps', false],
])('states %j, categories %j and the search "%s"', (netState, category, search, listed) => {
  const record = { uuid: 'AB12', name: 'Lamp', needPassCode: true, wirelessCategoryId: 'light' };
  expect(isListed('VQ_AB12_1', record, { netState, category }, search)).toBe(listed);
});

test('a device keeps one entry, which moves to the end when its name changes', () => {
  const seen = ['VQ_A_1', 'VQ_B_0', 'VQ_A_0', 'VQ_B_0'].map((name, index) => ({ name, rssi: index }));
  expect(seen.reduce<ReturnType<typeof withScanResult>>(withScanResult, [])).toEqual([seen[1], seen[2]]);
});

test('signal bars change at -60 and -80 dBm', () =>
  expect([-60, -61, -80, -81, undefined].map((rssi) => litBars(rssi).count)).toEqual([6, 4, 4, 2, 0]));
