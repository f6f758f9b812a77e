import { expect, test } from 'vitest';
import { exCoapRespData4Attr } from './ctlvReply';
import { commandFrame, getValueSend, readFrame, WirelessValueType as Kind, writeFrame } from './ctlvRequest';
import { intToHex, intToHexLittleEndian } from './hexText';
import { advertisedState, removeVQPrefix } from './names';
import { getLast16BytesAsString, passCodeIn, removeIpPrefix, wifiMessage } from './payloads';

const hex = (spaced: string) => spaced.replaceAll(' ', '');
const radio = { endpoint: '00', cluster: '0700', attr: '0D00' };
const identify = { endpoint: '00', cluster: '0300', command: '00' };

test.each([
  [commandFrame(identify, '25000600', Kind.Array), '021900 00050000063600 240200 25030300 240400 3605 25000600 18 18'],
  [commandFrame(identify, '', Kind.Array), '021200 00050000063600 240200 25030300 240400 18'],
  [writeFrame(radio, 'true', Kind.Bool), '021500 00050000033600 240200 25030700 25040D00 2905 18'],
  [readFrame(radio), '021300 00050000013600 240200 25030700 25040D00 18'],
  [readFrame({ group: '0100', nodeId: '0200', cluster: '0700' }), '021400 00050000013600 25000100 25010200 25030700 18'],
  [getValueSend('false', Kind.Bool), '2805'],
  [getValueSend('300', Kind.Int), '2505 2c01'],
  [getValueSend('5', Kind.Int), '2405 05'],
  [getValueSend('abc', Kind.Hex), '2505 0abc'],
  [intToHexLittleEndian(0x123), '2301'],
  [intToHex(-1), 'ff'],
  [wifiMessage('abc', ''), '03 616263 00'],
  [wifiMessage('café', 'é1'), '05 636166c3a9 02 e931'],
  [wifiMessage('a', '密码1'), '01 61 07 e5af86e7a08131'],
  [passCodeIn('0101aa05021234'), '1234'],
  [passCodeIn('0101aa'), ''],
  [removeIpPrefix('00fd12'), 'fd12'],
  [getLast16BytesAsString(`01020304${'AB'.repeat(16)}`), 'ab'.repeat(16)],
])('%s is %s', (built, expected) => expect(built).toBe(hex(expected)));

test('Wi-Fi credentials that are too long give no message', () => {
  expect(wifiMessage('a'.repeat(32), 'b'.repeat(64))).toHaveLength(2 * 98);
  expect([wifiMessage('é'.repeat(17), ''), wifiMessage('a', '密'.repeat(22))]).toEqual([undefined, undefined]);
});

test.each([
  ['a flag', '00050000 02 3600 240200 25030700 25040d00 2905 18', 'true'],
  ['optional head fields', '0502 0000 aaaa bbbb 04 cccc 3600 25040D00 25052c01 18', '012c'],
  ['a counted value before it', `00050000 02 3600 25040100 2c050a${'25'.repeat(10)} 25040d00 2805 18`, 'false'],
  ['a path element before the value', '00050000 02 3600 25040d00 240201 2905 18', ''],
  ['an event', '00050000 05 3600 25040d00 2905 18', ''],
  ['a cut head', '0005', ''],
])('a reply with %s', (_, reply, value) => expect(exCoapRespData4Attr(hex(reply), '000D')).toBe(value));

test.each([
  ['VQ_ABC_0', 'ABC', 'unconfigured'],
  ['VQ_ABC_2', 'ABC', 'configured'],
  ['VQ_ABC', 'ABC', undefined],
  ['XY_ABC_0', 'XY_ABC_0', undefined],
])('the name %s', (name, serial, state) => expect([removeVQPrefix(name), advertisedState(name)]).toEqual([serial, state]));
