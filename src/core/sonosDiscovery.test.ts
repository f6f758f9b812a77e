import { expect, test } from 'vitest';
import { sonosPlayerOf } from './sonosDiscovery';

const ip = '192.168.1.20';
const reply = (kind: string) =>
  ['HTTP/1.1 200 OK', 'LOCATION: http://player', 'USN: uuid:OLD', `USN: uuid:P1::urn:schemas-upnp-org:device:${kind}:1`].join('\r\n');

test.each([
  ['the reply that iOS hands over', { result: reply('ZonePlayer'), ip }, { playerId: 'P1', ip }],
  ['the id that Android hands over', { pId: 'P2', ip }, { playerId: 'P2', ip }],
  ['another kind of device', { result: reply('MediaServer'), ip }, undefined],
  ['no id', { ip }, undefined],
  ['a forged address', { pId: 'P2', ip: 'elsewhere.example/?' }, undefined],
])('%s', (_, event, player) => {
  expect(sonosPlayerOf(event)).toEqual(player);
});
