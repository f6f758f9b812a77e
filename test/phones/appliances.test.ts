import { expect, test } from 'vitest';
import type { PageType } from '#/device/kinds';
import { appliances } from '../../simulator/device/families/appliances';
import { makeDevices } from '../../simulator/device/make';
import { onBothPhones } from './app';

onBothPhones((app) => {
  const place = (kind: PageType) => {
    const [device] = makeDevices(app.home.world, kind, kind, { values: { switch: 'true' } });
    app.home.world.homes[0]!.devices.push(device);
    return device.deviceId;
  };

  test("every appliance's page renders", { timeout: 120_000 }, async () => {
    for (const kind of Object.keys(appliances.kinds) as PageType[]) {
      await app.open('DeviceDetail', { deviceId: place(kind) });
      await app.find('heading', kind);
    }
    expect(app.throwFaults).not.toThrow();
  });

  test('an oven is set up on wheels', async () => {
    await app.open('DeviceDetail', { deviceId: place('kavramicrowave') });
    await app.press('button', 'Steam Heats with steam alone');
    expect(app.all('slider')).toHaveLength(3);
    await app.press('button', 'Start');
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ funNo: 'multi_start' });
  });
});
