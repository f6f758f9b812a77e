import { beforeEach, expect, test, vi } from 'vitest';
import { createStore, startPhone } from '../testing/startPhone';

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => {}));

const fail = () => {
  throw new Error('Broken.');
};

test('settings and the login survive a restart, secrets are only in the secure store, and phones share nothing', async () => {
  const [phone, other] = await Promise.all([startPhone(), startPhone()]);
  await phone.setToken('t0ken');
  await phone.setAkuvoxPwd('s3cret');
  phone.setHomeId('H');
  phone.setDeviceListLastTime('17');
  phone.setHostControlStatus('', true);
  expect(Object.fromEntries(phone.store.settings)).toEqual({
    tokenVersion: '1',
    secretKeys: '["userToken","akuvoxPwd"]',
    loginKeys: '["homeId","deviceListLastTime_H"]',
    homeId: 'H',
    deviceListLastTime_H: '17',
  });

  const again = await startPhone({ store: phone.store });
  expect([again.getToken(), await again.getAkuvoxPwd(), again.getDeviceListLastTime()]).toEqual(['t0ken', 's3cret', 17]);
  expect([other.getToken(), other.getHomeId()]).toEqual(['', '']);
});

test('two who ask for a secret at once wait for one read of the key chain', async () => {
  const { store, setAkuvoxPwd } = await startPhone();
  await setAkuvoxPwd('s3cret');
  const phone = await startPhone({ store });
  const read = vi.spyOn(phone.app.secure, 'get');
  expect(await Promise.all([phone.getAkuvoxPwd(), phone.getAkuvoxPwd()])).toEqual(['s3cret', 's3cret']);
  expect(read).toHaveBeenCalledOnce();
});

test.each<[string, (phone: Awaited<ReturnType<typeof startPhone>>) => unknown, string]>([
  ['replaced', (phone) => phone.setAkuvoxPwd('newer'), 'newer'],
  ['wiped by signing out', (phone) => phone.signOut(), ''],
])('a secret that is %s while it is being read does not come back', async (_, change, left) => {
  const { store, setAkuvoxPwd } = await startPhone();
  await setAkuvoxPwd('s3cret');
  const phone = await startPhone({ store });
  const reading = phone.getAkuvoxPwd();
  await change(phone);
  expect([await reading, await phone.getAkuvoxPwd()]).toEqual([left, left]);
});

test('after a new install nobody is signed in, and the secrets that the key chain has kept are removed', async () => {
  const deleted = await startPhone();
  await deleted.setToken('t0ken');
  await deleted.setAkuvoxPwd('s3cret');
  const { secrets } = deleted.store;
  const phone = await startPhone({ store: { ...createStore(), secrets } });
  expect([phone.getToken(), await phone.getAkuvoxPwd(), ...secrets.values()]).toEqual(['', '', '[]']);
});

test('an install id lasts although a secret is missing, and is renewed once when the settings come from another phone', async () => {
  const phone = await startPhone({ load: () => import('./secrets') });
  const renew = vi.spyOn(phone.app, 'renewInstallId');
  const refused = vi.spyOn(phone.app.secure, 'set').mockImplementation(fail);
  await phone.writeSecret('lost', 's3cret');
  refused.mockRestore();
  expect(await phone.readSecret('lost')).toBeNull();
  await phone.wipeSecrets();
  await phone.readSecret('userToken');
  expect(renew).not.toHaveBeenCalled();

  phone.store.secrets.clear();
  for (const key of ['userToken', 'userToken']) await phone.readSecret(key);
  expect(renew).toHaveBeenCalledOnce();
});

test.each<[string, (secrets: Map<string, string>) => unknown, string]>([
  ["is another phone's", (secrets) => secrets.clear(), ''],
  ['is locked', (secrets) => Object.assign(secrets, { get: fail }), 'H'],
  ['has refused a secret and the list of them', (secrets) => ['akuvoxPwd', 'secretKeys'].map((key) => secrets.delete(key)), 'H'],
])('if the key chain %s, the home stays only for the one who was signed in', async (_, change, homeId) => {
  const earlier = await startPhone();
  await earlier.setToken('t0ken');
  await earlier.setAkuvoxPwd('s3cret');
  earlier.setHomeId('H');
  change(earlier.store.secrets);
  await (await startPhone({ store: earlier.store })).getAkuvoxPwd();
  expect((await startPhone({ store: earlier.store })).getHomeId()).toBe(homeId);
});

test.each(['{"a', 'null', '', 'true?'])('the stored text %j reads as the default', async (damaged) => {
  const phone = await startPhone({ load: () => import('./setting') });
  const { setting, json, number, bit } = phone;
  phone.app.store.getString = () => damaged;
  expect(setting('list', json([])).get()).toEqual([]);
  expect(setting('record', json({})).get()).toEqual({});
  expect([setting('number', number(1)).get(), setting('bit', bit(true)).get(), phone.getIsTest()]).toEqual([1, true, false]);
});

test('with a broken store defaults are used, and a change lasts while the app runs', async () => {
  const phone = await startPhone();
  Object.assign(phone.app.store, { getString: fail, set: fail });
  expect(phone.getDemoMode()).toBe(false);
  expect(phone.setDemoMode(true)).toBe(false);
  expect(phone.getDemoMode()).toBe(true);
});

test('a sign-out survives a restart even if the secure store refuses writes', async () => {
  const phone = await startPhone();
  await phone.setToken('t0ken');
  phone.app.secure.set = fail;
  await phone.signOut();
  expect((await startPhone({ store: phone.store })).getToken()).toBe('');
});

test('in a full store, a new cache entry evicts the older ones, and a setting evicts them all', async () => {
  const phone = await startPhone({ store: createStore(320), load: () => import('../request/offlineCache') });
  for (const name of ['a', 'b', 'c']) phone.offlineCache.set('H', name, name.repeat(100));
  expect(['a', 'b', 'c'].filter((name) => phone.offlineCache.get('H', name))).toEqual(['b', 'c']);
  phone.offlineCache.set('H', 'c', 'c'.repeat(400));
  expect(phone.offlineCache.get('H', 'c')).toBeUndefined();
  phone.offlineCache.set('H', 'd', 'd'.repeat(200));
  expect(phone.setLoginShowTip('x'.repeat(204))).toBe(true);
  expect(phone.store.cache.size).toBe(0);
});

test("no number of songs drives the home's own pages out of the offline cache, and only the oldest songs go", async () => {
  const phone = await startPhone({ load: () => import('../request/offlineCache') });
  const songs = Array.from({ length: 1500 }, (_, index) => `lyrics_${index}`);
  for (const name of ['getMainPage', ...songs]) phone.offlineCache.set('H', name, name);
  expect(phone.offlineCache.get('H', 'getMainPage')).toBe('getMainPage');
  expect(songs.slice(-200).filter((name) => !phone.offlineCache.get('H', name))).toEqual([]);
  expect(phone.store.cache.size).toBeLessThan(1000);
});

test('only a different home id is a switch, and stores are notified before listeners', async () => {
  const phone = await startPhone();
  const heard: string[] = [];
  phone.addListener('home_change', (change) => heard.push(`told ${change?.homeId}`));
  phone.onHomeSwitch(() => heard.push(`cleared ${phone.getHomeId()}`));
  phone.setHomeId('A');
  phone.setHomeId('A');
  phone.setHomeId('B', true);
  await Promise.resolve();
  expect(heard).toEqual(['cleared A', 'cleared B', 'told A']);
});

test.each([
  ['fail', async () => fail()],
  ['never answer', () => new Promise<never>(() => {})],
])('the native side follows the login although the widgets %s, and its log never contains the token', async (_, updateWidgetLoginState) => {
  const native = { token: '', memberId: '', homeId: '' };
  const lines: string[] = [];
  const log = (_: string, line: string) => void lines.push(line);
  const phone = await startPhone({
    os: 'android',
    bridges: {
      LoginBridge: {
        saveToken: (token) => (native.token = token),
        saveMemberId: (id) => (native.memberId = id),
        saveHomeId: (id) => (native.homeId = id),
      },
      WidgetBridge: { updateWidgetLoginState },
      LogBridge: { log, warn: log, error: log },
    },
  });
  await phone.setToken('t0ken');
  phone.setMemberId('M');
  phone.setHomeId('H');
  expect(native).toEqual({ token: 't0ken', memberId: 'M', homeId: 'H' });
  await phone.signOut();
  expect(native).toEqual({ token: '', memberId: '', homeId: '' });
  expect(lines.join()).toContain('updateWidgetLoginState.start');
  expect(lines.join()).not.toContain('t0ken');
});
