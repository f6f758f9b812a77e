import { expect, test } from 'vitest';
import { curtainCommand, movesOf, positionOf, quickMovesOf } from './curtain';
import { deviceWith } from './testing';

test.each([
  ['defaulthorcurtain', '012', 'close pause open'],
  ['defaulthorcurtain', '12', 'close open'],
  ['defaultvercurtain', '012', 'down pause up'],
  ['sr_curtain', '012', 'up pause down'],
  ['double_curtain', '', 'close pause open'],
  ['win_ver', '', 'down pause up'],
  ['daynightcurtain', '012', ''],
  ['window_screen', '012', ''],
])('a %s that takes "%s" has the keys "%s"', (kind, valid, keys) => {
  const [device] = deviceWith(kind, {}, { status: { validVals: valid.split('') } });
  expect(movesOf(device).join(' ')).toBe(keys);
});

test("a room's quick control begins with closing, whatever a tile's order", () => {
  const [group] = deviceWith('sr_curtain', {}, { status: { validVals: ['0', '1', '2'] } });
  expect(quickMovesOf(group)).toEqual(['down', 'pause', 'up']);
});

test('a double curtain is moved through its halves alone', () => {
  const sent = (...given: Parameters<typeof curtainCommand>) =>
    curtainCommand(...given).map(({ deviceId, writes }) => [deviceId, writes[0]?.value]);
  const double = { uuid: 'both', pageType: 'double_curtain' };
  expect(sent(double, 'close', { 1: 'left', 2: 'right' })).toEqual([
    ['left', 2],
    ['right', 2],
  ]);
  expect(sent(double, 'open', { 1: '' })).toEqual([]);
  expect(sent(double, 'pause', { 1: 'same', 2: 'same' })).toEqual([['same', 0]]);
  expect(sent({ uuid: 'one', pageType: 'sr_curtain' }, 'up')).toEqual([['one', 1]]);
});

test('a day-and-night curtain moves both its layers', () => {
  const writes = curtainCommand({ uuid: 'one', pageType: 'daynightcurtain' }, 'down').flatMap((command) => command.writes);
  expect(writes.map(({ funNo, value }) => `${funNo}=${value}`)).toEqual(['day_status=2', 'night_status=2']);
});

test('the position is told as closed, or as open where the device is set so', () => {
  const [device] = deviceWith('defaulthorcurtain', { position: '30' });
  const told = (position?: string) => [
    positionOf(device, position === undefined ? {} : { position })?.percent,
    positionOf({ ...device, properties: { position_show_mode: '0' } }, position === undefined ? {} : { position })?.percent,
  ];
  expect(positionOf(device, { position: '30' })?.side).toBe('closed');
  expect(told('30')).toEqual([30, 70]);
  expect(told('255')).toEqual([100, 0]);
  expect(told('--')).toEqual([undefined, undefined]);
  expect(told()).toEqual([undefined, undefined]);
});
