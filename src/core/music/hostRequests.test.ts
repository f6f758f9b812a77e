import { expect, test } from 'vitest';
import { testHome } from '../../../simulator/testing';
import { placeDevices } from '../../../test/support/devices';
import { operatorOf } from '../../../test/support/operator';
import { startPhone } from '../testing/startPhone';

test.each([{}, { old: true }, { old: true, strict: true }])(
  'an answer whose announcement was lost is found all the same: %o',
  async (options) => {
    const home = await testHome();
    // To some services what isn't there yet is a success, too.
    const { fault } = operatorOf(home.url);
    if (options.strict) {
      await fault({ path: '/music/getResourceById', kind: 'alter', times: 9, set: { code: '200', msg: 'success' } });
      setTimeout(() => void fault(), 4000);
    }
    const [host] = placeDevices(home, ['Host', 'hope']);
    // This phone opens no channel, so it hears no announcement.
    const phone = await startPhone({ url: home.url, load: () => import('./hostRequests') });
    await phone.signIn();
    phone.setHomeId(home.world.homes[0]!.homeId);
    const answer = await phone.requestHost(host.deviceId, { type: 'lists' }, options);
    expect(JSON.parse(answer)).toMatchObject({ lists: [{ name: 'Sunday breakfast' }, {}, {}] });
    expect(phone.screen.toasts).toEqual([]);
  },
);
