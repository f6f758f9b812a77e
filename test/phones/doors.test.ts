import { expect, test } from 'vitest';
import { makeDevices } from '../../simulator/device/make';
import { onBothPhones } from './app';

onBothPhones((app) => {
  test("a visitor's password is shared as a picture", async () => {
    const [station] = makeDevices(app.home.world, 'akuvoxout', 'Street', {});
    app.home.world.homes[0]!.devices.push(station);
    await app.open('AkuvoxSecret', { deviceId: station.deviceId });
    const card = 'Start time：2026-01-01 08:00:00End time：2035-01-01 18:00:00Temporary password：482913Uses：5ActiveView QR code';
    await app.press('button', card);
    await app.press('button', 'Share');
    await expect.poll(() => app.hardware.shared).toHaveLength(1);
  });
});
