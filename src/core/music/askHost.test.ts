import { expect, test } from 'vitest';
import { testHome } from '../../../simulator/testing';
import { placeDevices } from '../../../test/support/devices';
import { startPhone } from '../testing/startPhone';

test.each([{}, { old: true }])('an answer whose announcement was lost is found all the same: %o', async (options) => {
  const home = await testHome();
  const [host] = placeDevices(home, ['Host', 'hope']);
  // This phone opens no channel, so it hears no announcement.
  const phone = await startPhone({ url: home.url, load: () => import('./askHost') });
  await phone.signIn();
  phone.setHomeId(home.world.homes[0]!.homeId);
  const answer = await phone.askHost(host.deviceId, { type: 'lists' }, options);
  expect(JSON.parse(answer)).toMatchObject({ lists: [{ name: 'Sunday breakfast' }, {}, {}] });
  expect(phone.screen.toasts).toEqual([]);
});
