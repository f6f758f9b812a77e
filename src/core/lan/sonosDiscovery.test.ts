import { expect, test } from 'vitest';
import { testHome } from '../../../simulator/testing';
import { sonosPlayerOf } from './sonosDiscovery';
import { startPhone } from '../testing/startPhone';

const ip = '192.168.1.20';
const reply = (kind: string) =>
  ['HTTP/1.1 200 OK', 'LOCATION: http://player', 'USN: uuid:OLD', `USN: uuid:P1::urn:schemas-upnp-org:device:${kind}:1`].join('\r\n');

test.each([
  ['the reply that iOS hands over', { result: reply('ZonePlayer'), ip }, { playerId: 'P1', ip }],
  ['the id that Android hands over', { pId: 'P2', ip }, { playerId: 'P2', ip }],
  ['another kind of device', { result: reply('MediaServer'), ip }, undefined],
  ['an address outside the home', { pId: 'P2', ip: '172.32.0.1' }, undefined],
  ['no id', { ip }, undefined],
  ['a forged address', { pId: 'P2', ip: 'elsewhere.example/?' }, undefined],
])('%s', (_, event, player) => {
  expect(sonosPlayerOf(event)).toEqual(player);
});

test('the address is stored and reported only for a player of this home, and used only in the network where it was found', async () => {
  const home = await testHome();
  const load = async () => ({ ...(await import('./sonosDiscovery')), ...(await import('../globals')) });
  const phone = await startPhone({ url: home.url, load });
  await phone.signIn();
  Object.assign(phone.sonosMap, { 7: { playerId: 'P1' }, 8: { playerId: 'P2' } });
  for (const pId of ['P9', 'P2']) phone.saveSonosAddress({ pId, ip });
  expect(phone.sonosMap).toEqual({ 7: { playerId: 'P1' }, 8: { playerId: 'P2', ip } });
  const told = () => home.simulation.operator.log.entries.filter(({ path }) => path === '/sonos/updatePlayerLocalIp');
  await expect.poll(told).toHaveLength(1);

  const network = (phoneIp: string) => phone.setGlobalNetInfo({ type: 'wifi', isConnected: true, details: { ipAddress: phoneIp } });
  network('192.168.1.30');
  phone.saveSonosAddress({ pId: 'P2', ip });
  expect(phone.checkSonosLocal('8')).toBe(true);
  network('192.168.1.77');
  expect(phone.checkSonosLocal('8'), "at a friend's").toBe(false);
});
