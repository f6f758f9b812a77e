import { expect, test } from 'vitest';
import type { PageType } from '#/device/kinds';
import { remotes } from '../../simulator/device/families/remotes';
import { televisions } from '../../simulator/device/families/televisions';
import { makeDevices } from '../../simulator/device/make';
import { onBothPhones } from './app';

onBothPhones((app, os) => {
  const place = (kind: PageType) => {
    const [device] = makeDevices(app.home.world, kind, kind, { values: {} });
    app.home.world.homes[0]!.devices.push(device);
    return device.deviceId;
  };

  test('the page of every remote, television and display renders', { timeout: 120_000 }, async () => {
    for (const kind of Object.keys({ ...remotes.kinds, ...televisions.kinds, gy_self: {}, light_control: {} }) as PageType[]) {
      await app.open('DeviceDetail', { deviceId: place(kind) });
      await app.find('heading', kind);
    }
    expect(app.throwFaults).not.toThrow();
  });

  test('a direction key is sent, and felt for a moment', async () => {
    await app.open('DeviceDetail', { deviceId: place('samsung_tv') });
    await app.press('button', 'Left');
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ funNo: 'keyclick', funVal: '5' });
    expect(app.hardware.felt).toEqual([os === 'ios' ? 'tap' : 100]);
  });
});
