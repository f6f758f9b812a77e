import { afterEach, beforeEach, expect, test } from 'vitest';
import { startHome, type RunningHome } from '../../../simulator/server';
import { startPhone } from '../testing/startPhone';

let home: RunningHome;
beforeEach(async () => void (home = await startHome({ quiet: true })));
afterEach(() => home.close());

const open = () => startPhone({ url: home.url, load: () => import('./member') });

const cause = (fault: { path: string; kind: string; times: number }) =>
  fetch(`${home.url}/operator/fault`, { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(fault) });

test('two phones are two members, and each stays signed in over a restart', async () => {
  const [one, two] = await Promise.all([open(), open()]);
  await Promise.all([one.signIn(), two.signIn('13800000002')]);
  await Promise.all([one.fetchMember(), two.fetchMember()]);
  expect(one.getMemberId()).not.toBe(two.getMemberId());

  const again = await startPhone({ url: home.url, store: two.store });
  expect(await again.ServiceApi.getMemberInfo()).toMatchObject({ memberId: again.getMemberId() });
});

test('a burst of 401s signs out once, and signing in again works', async () => {
  const phone = await open();
  await phone.signIn();
  await cause({ path: '/member/getMemberInfo', kind: 'unauthorized', times: 3 });
  await Promise.all([1, 2, 3].map(phone.fetchMember));
  expect([phone.getToken(), phone.screen.toasts.length]).toEqual(['', 1]);
  await phone.signIn();
  expect(await phone.fetchMember()).toHaveProperty('memberId');
});

test('the Mine tab uses its cached response while the service is down, but never that of another account', async () => {
  const phone = await open();
  await phone.signIn();
  const center = await phone.ServiceApi.getMemberCenter();
  await cause({ path: '/member/getMemberCenter', kind: 'drop', times: 2 });
  expect(await phone.ServiceApi.getMemberCenter()).toEqual(center);
  await phone.signOut();
  await phone.signIn('13800000002');
  await expect(phone.ServiceApi.getMemberCenter()).rejects.toMatchObject({ code: '404' });
});

test('an expired login shows its toast even when a silent request detects it', async () => {
  const phone = await open();
  await phone.signIn();
  await cause({ path: '/member/getMemberInfo', kind: 'unauthorized', times: 1 });
  await expect(phone.ServiceApi.getMemberInfo({}, { silent: true })).rejects.toMatchObject({ code: '404' });
  expect([phone.getToken(), phone.screen.toasts.map(({ text }) => text)]).toEqual(['', ['login_expired']]);
});
