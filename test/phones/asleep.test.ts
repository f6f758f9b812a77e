import { expect, test } from 'vitest';
import { Serials } from '../../simulator/bluetooth/inReach';
import { makeDevices } from '../../simulator/device/make';
import { onBothPhones } from './app';

const wireless = { wirelessTag: 1, lastTag: 1, instanceType: 1, wirelessNetId: '7001', wirelessCategoryId: 'light' } as const;

onBothPhones(
  (app) => {
    test('a phone that is laid aside stays awake until a device has its new firmware, and then falls asleep', async () => {
      const [lamp] = makeDevices(app.home.world, 'templight', 'Spot', wireless);
      app.home.world.homes[0]!.devices.push(Object.assign(lamp, { serial: Serials.switch }));
      await app.open('DeviceSetting', { deviceId: lamp.deviceId });
      await app.press('button', 'Firmware version1.4.2');
      await app.press('button', 'BT Upgrade');
      await app.see('Bluetooth connected');
      await app.leaveAlone();
      await app.find('alertdialog', 'Upgraded');
      await expect.poll(() => app.hardware.wakeLocks.size, { timeout: 15_000 }).toBe(0);
      await app.press('button', 'OK');
    });

    test('it stays awake until a device is paired', async () => {
      await app.open('FindDeviceScreen');
      await app.see('Smart downlight');
      await app.press('button', 'Add');
      await app.press('button', 'OK');
      await app.press('button', 'Start adding');
      await app.leaveAlone();
      await expect.poll(app.texts, { timeout: 20_000 }).toContain('Unassigned');
    });
  },
  { bluetooth: true },
);
