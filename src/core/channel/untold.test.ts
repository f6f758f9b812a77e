// What the service tells nobody: that a login has ended, and that a share has begun.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { demoAccounts } from '../../../simulator/accounts';
import { shareRooms } from '../../../simulator/homes/shares';
import { liveHome, livePhone, settled, soon } from './testing';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] }));
afterEach(() => void vi.useRealTimers());

const waitFiveMinutes = () => void vi.advanceTimersByTime(5 * 60_000);

test('a tablet on the wall, which nobody touches, notices that its login has ended', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  home.world.sessions = [];
  expect(phone.getToken()).not.toBe('');
  waitFiveMinutes();
  await soon(phone.getToken).toBe('');
  expect(phone.screen.toasts).toMatchObject([{ text: 'login_expired' }]);
});

test.each(['refuse', 'drop'] as const)('a service in trouble signs nobody out by that check, and takes no right away: %s', async (kind) => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const right = '/ai/getSceneAuth';
  const before = home.asked(right);
  await home.fault({ path: right, kind });
  waitFiveMinutes();
  await soon(() => home.asked(right)).toBe(before + 1);
  await settled(phone);
  expect([phone.getToken() !== '', phone.mayEditHome(), phone.screen.toasts]).toEqual([true, true, []]);
});

test.each([
  ['nobody touches the phone', waitFiveMinutes],
  ['the guest opens the app again', (phone: Awaited<ReturnType<typeof livePhone>>) => phone.wakeChannels(60_000)],
])('a guest without a home sees the one whose share has begun since, when %s', async (_, wait) => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const noor = demoAccounts[3];
  home.world.homes.splice(2);
  await phone.signOut();
  await phone.signIn(noor.phone);
  await phone.openMainPage();
  expect([phone.getHomeId(), phone.getLastMainPage()]).toMatchObject(['', {}]);

  const { family } = home;
  shareRooms(home.world, family, noor.memberId, [family.floors[0]!.rooms[0]!.structId]);
  wait(phone);
  await soon(phone.getHomeId).toBe(family.homeId);
  await soon(() => phone.getDeviceList().length).toBeGreaterThan(0);
});
