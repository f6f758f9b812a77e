import { expect, test } from 'vitest';
import { airDevice, Serials } from '../bluetooth/inReach';
import { gatewaysOf } from '../device/wirelessFacts';
import { testHome } from '../testing';

test('a Wi-Fi device that is added again is in the home once', async () => {
  const { simulation, world, signIn } = await testHome();
  const home = world.homes[0]!;
  const find = await signIn();
  airDevice(world, Serials.wifi)!.wifi = { ssid: 'Maple', password: '' };
  for (let round = 0; round < 2; round++) {
    await find('searchDevicesBySn', { sn: Serials.wifi, parentId: gatewaysOf(home)[0]!.deviceId, searchStatus: '1' });
    simulation.advanceClock(10_000);
  }
  expect(home.devices.filter(({ serial }) => serial === Serials.wifi)).toHaveLength(1);
});
