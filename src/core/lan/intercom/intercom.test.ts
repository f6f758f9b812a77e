import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { makeDevices } from '../../../../simulator/device/make';
import { testHome } from '../../../../simulator/testing';
import { startPhone } from '../../testing/startPhone';

const ip = '192.168.1.60';
const wifi = { type: 'wifi', isConnected: true, details: { ipAddress: '192.168.1.23' } };

const load = async () => ({ ...(await import('./operations')), ...(await import('./rooms')), ...(await import('../lanRequest')) });

async function start(via: string, password = 'intercom') {
  const home = await testHome();
  const properties = { ip, login_name: 'admin', login_pwd: 'intercom' };
  home.world.homes[0]?.devices.push(...makeDevices(home.world, 'panel_akuvox_rotate', 'Intercom', { properties }));
  const phone = await startPhone({ url: home.url, load });
  phone.app.lanRoute = (url) => url.replace('http://', `${home.url}/outside/lan/`);
  await phone.signIn();
  if (via === 'direct') phone.setGlobalNetInfo(wifi);
  home.simulation.onAnnounce((_, event, id) => event === 'http_local_cb' && phone.emitMsg(event, { id: String(id) }));
  phone.setAkuvoxUser('admin');
  await phone.setAkuvoxPwd(createHash('md5').update(password).digest('hex'));
  const requests = () => home.simulation.operator.log.entries.filter(({ kind }) => kind === 'lan');
  return { home, phone, requests };
}

test.each(['direct', 'relay'])('lists and keys are written and read back (%s)', async (via) => {
  const { home, phone, requests } = await start(via);
  await phone.akuvoxLogin(ip);
  const lamp = { deviceId: '1', name: 'Lamp', min_color_temp: '2700' };
  const key = { selectedIndex: 0, id: '1', name: 'Lamp', type: 3 };
  await phone.saveDevice(ip, [lamp, { deviceId: '2' }]);
  await phone.delDevice(ip, ['2']);
  await phone.saveScene(ip, [{ id: '1', name: 'Evening' }]);
  await phone.saveKeySettings(ip, [key]);
  await phone.saveRooms(ip, [{ id: 5, name: 'Attic' }]);
  expect(await phone.getKeySettings(ip)).toMatchObject({
    functionList: [key],
    deviceList: [lamp],
    sceneList: [{ id: '1', name: 'Evening' }],
  });
  expect(phone.getRoomName((await phone.getCrestonRooms(ip))?.roomList ?? [], '5')).toBe('Attic');

  expect(new Set(requests().map((entry) => entry.via))).toEqual(new Set([via]));
  const log = JSON.stringify(home.simulation.operator.log.entries);
  for (const secret of [await phone.getAkuvoxToken(), await phone.getAkuvoxPwd()]) expect(log).not.toContain(secret);
});

test('an expired session fails the request, logs in once more, and moves the host to the relay', async () => {
  const { home, phone, requests } = await start('direct');
  await phone.akuvoxLogin(ip);
  const first = await phone.getAkuvoxToken();
  home.simulation.advanceClock(31 * 60_000);
  await expect(phone.getStatus(ip)).rejects.toThrow('http_error_akuvox1');
  await expect.poll(phone.getAkuvoxToken).not.toBe(first);
  expect(await phone.getStatus(ip)).toHaveProperty('Product.FirmwareVersion');
  expect(requests().map(({ via }) => via)).toEqual(['direct', 'direct', 'direct', 'relay']);
});

test('a refused login and a host that is gone show their messages', async () => {
  const { phone } = await start('direct', 'wrong');
  await expect(phone.akuvoxLogin(ip)).rejects.toThrow('Wrong');
  await expect(phone.saveRooms('192.168.1.61', [])).rejects.toThrow('http_error');
  expect(phone.screen.toasts.map(({ text }) => text)).toEqual(['Wrong user name or password', 'http_error_akuvox2']);
  expect([ip, '192.168.1.61'].map(phone.goesDirect)).toEqual([true, false]);
});

test('a new id follows the highest one', async () => {
  const { nextId } = await startPhone({ load });
  expect([nextId([]), nextId(['3', '10', '2'])]).toEqual([1, 11]);
});
