import { expect, test } from 'vitest';
import { liveHome, livePhone } from '../channel/testing';
import { startPhone } from '../testing/startPhone';

test("signing out wipes the login's homes, offline copies and secrets, and keeps the phone's preferences", async () => {
  const home = await liveHome();
  const earlierRun = await livePhone(home);
  const { offlineCache, secureOfflineCache } = await import('../request/offlineCache');
  await secureOfflineCache.set('H', 'lockPassword', '482913');
  await earlierRun.setAkuvoxPwd('s3cret');
  offlineCache.set('H', 'rooms', []);
  earlierRun.setAkuvoxUser('admin');
  earlierRun.setDemoMode(false);
  earlierRun.saveHomeNow();

  const phone = await livePhone(home, { store: earlierRun.kill() });
  expect(await phone.getAkuvoxPwd()).toBe('s3cret');
  // Both are still on their way to the store when the user signs out.
  void phone.setAkuvoxToken('t0ken');
  phone.changeDeviceRecord(home.family.devices[0]!.deviceId, { name: 'Renamed' });
  await phone.signOut();
  phone.saveHomeNow();

  const { settings, secrets } = phone.store;
  expect([...settings.keys()].filter((key) => !key.startsWith('hostControlStatus')).sort()).toEqual([
    'demoMode',
    'secretKeys',
    'signOutCount',
    'tokenVersion',
  ]);
  expect(Object.fromEntries(secrets)).toEqual({ secretKeys: '["userToken"]', userToken: '' });
  expect([phone.store.cache.size, await phone.getAkuvoxPwd()]).toEqual([0, '']);

  await phone.signIn('13800000002');
  phone.setHomeId(home.family.homeId);
  expect([phone.getDeviceList(), phone.getSceneList(), phone.getRoomListFromCache()]).toEqual([[], [], []]);
});

test.each([true, false])("a 401 in a stale window spares the other window's newer login (signed out between: %s)", async (signsOut) => {
  const home = await liveHome();
  const first = await startPhone({ url: home.url });
  await first.signIn();
  await first.ServiceApi.getMainPage();
  const stale = await startPhone({ url: home.url, store: first.store });
  if (signsOut) await first.signOut();
  await first.signIn();
  first.setHomeId(home.family.homeId);
  await first.setAkuvoxPwd('s3cret');

  await home.fault({ path: '/member/getMemberInfo', kind: 'unauthorized' });
  await stale.ServiceApi.getMemberInfo().catch(() => {});
  expect([stale.getToken(), stale.getHomeId()]).toEqual(['', '']);
  const reloaded = await startPhone({ store: first.store });
  expect([reloaded.getToken(), reloaded.getHomeId(), await reloaded.getAkuvoxPwd()]).toEqual([
    first.getToken(),
    home.family.homeId,
    's3cret',
  ]);

  await stale.signIn('13800000002');
  expect(await (await startPhone({ store: first.store })).getAkuvoxPwd(), 'the next account').toBe('');
});
