import { expect, test } from 'vitest';
import type { DeviceRecord } from '#/service/records';
import { labelOf, ofKind, type BindKind } from './bindings';
import { intoRows, keyGridOf } from './keyGrids';
import { getPanelButtonName, isRelayOn, keyOrderOf, resolveRelays } from './relays';

test('bindings are of one kind when all four fields agree, and an empty one is a missing one', () => {
  const range = { bindType: 6, bindKey: 'range', triggerFunNo: 'rotate', actionFunNo: 'bright' };
  const existing = [
    { uuid: 'a', bindType: 1 },
    { uuid: 'b', bindType: 1, bindKey: '', logicDistributedTag: 1 },
    { uuid: 'c', bindType: 4, bindKey: 'close' },
    { uuid: 'd', ...range },
    { uuid: 'e', ...range, bindKey: 'follow', triggerFunNo: 'rotate_status' },
    { uuid: 'f', ...range, triggerFunNo: 'pressrotate' },
    { uuid: 'g', ...range, actionFunNo: 'temp' },
  ];
  const idsOf = (kind: BindKind) => ofKind(existing, kind).map(({ uuid }) => uuid);
  expect([{ bindType: 1 }, { bindType: 4, bindKey: 'open' }, range].map(idsOf)).toEqual([['a', 'b'], [], ['d']]);
});

test.each([
  [{ bindType: 4, bindKey: 'close', actionFunNo: 'status' }, false, 'close1'],
  [{ bindType: 6, bindKey: 'range', actionFunNo: 'position' }, true, undefined],
  [{ bindType: 6, bindKey: 'follow', actionFunNo: 'temp' }, false, undefined],
  [{ bindType: 6, bindKey: 'follow', actionFunNo: 'temp' }, true, 'knob_follow_color_temp'],
])('the label of %j', (kind, namesFollow, label) => expect(labelOf(kind, namesFollow)).toEqual(label));

test.each([
  ['panel_4_3_1', [2, 2], '4_1'],
  ['panel_6_2_1', [3, 3], '6_2'],
  ['panel_8_2_1', [2, 2, 2, 2], '8_1'],
  ['panel_2_1', [1, 1], '2'],
])('%s has its own grid and picture, whatever its series', (pageType, rows, picture) =>
  expect(keyGridOf(pageType)).toMatchObject({ rows, picture: `panel/wall-wireless/panel_${picture}` }),
);

test('surplus keys get further rows', () => expect(intoRows([1, 2, 3, 4, 5, 6], [1, 2])).toEqual([[1], [2, 3], [4, 5], [6]]));

test('buttons stand in key order, each with its stored relay or the one from the factory', () => {
  const button = (eid: number, stored = ''): DeviceRecord => ({
    uuid: `b${eid}`,
    categoryId: '15',
    openDeviceId: `x_${eid}_0`,
    properties: { p_relay_bind_eid: stored },
  });
  const relays = [21, 22, 23, 24].map((eid) => ({ uuid: `r${eid}`, categoryId: '10', openDeviceId: `x_${eid}` }));
  const children = [
    button(10, '21'),
    button(4, '99'),
    button(3),
    button(2, '0'),
    button(1, '00'),
    { uuid: 'no eid', openDeviceId: 'x' },
    ...relays,
  ];
  const resolved = resolveRelays(children, keyOrderOf('{"keys":[{"matchKey":"3"},null,{"matchKey":"2"}]}'));
  expect(resolved.buttons.map(({ uuid, relay }) => `${uuid} ${relay?.uuid ?? '-'}`)).toEqual(['b3 r23', 'b2 -', 'b1 -', 'b4 -', 'b10 r21']);
  expect(resolved.relays).toHaveLength(4);
  expect(['{', 'null', '{"keys":1}', undefined].flatMap(keyOrderOf)).toEqual([]);
});

test.each([
  ['Living panel - Key 1', 'Living panel', 'Key 1'],
  ['Living panel', 'Living panel', 'Living panel'],
  ['Hall - Hall', 'Hall', ''],
  ['- Key 1', '', '- Key 1'],
])('"%s" of "%s" is called "%s"', (name, panel, short) => expect(getPanelButtonName(name, panel)).toBe(short));

test('a relay dimmed to nothing is off, and one without a switch is on', () => {
  const lamp = { pageType: 'ajustlight', funList: [{ funNo: 'switch' }] };
  expect([isRelayOn(lamp, { switch: 'true' }), isRelayOn(lamp, { switch: 'true', bright: '0' }), isRelayOn({}, {})]).toEqual([
    true,
    false,
    true,
  ]);
});
