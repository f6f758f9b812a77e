import { expect, onTestFinished, test } from 'vitest';
import { makeDevices } from '../../simulator/device/make';
import { onBothPhones } from './app';
import { upright } from './host/hardware';

// What holds for all screens is checked on all of them: see `host/reader.ts`.
onBothPhones((app, os) => {
  test.runIf(os === 'ios')('VoiceOver\'s double tap on "Cancel" closes a menu, though an option lies over its middle', async () => {
    await app.openLink('zqv://Room');
    // So low that a menu's "Settings" lies in the middle.
    await app.rotate({ ...upright, window: { ...upright.window, height: 470 } });
    onTestFinished(() => app.rotate(upright));
    await app.press('button', 'More');
    await app.find('menu');
    await app.doubleTap('button', 'Cancel');
    await app.until('the menu to close', () => app.all('menu').length === 0);
    expect(app.texts()).toContain('Ground floor');
  });

  test.runIf(os === 'ios')("VoiceOver's gesture for Back closes a sheet, and then its page", async () => {
    await app.open('SystemSettingScreen');
    await app.press('button', 'AppearanceFollow phone settings');
    await app.escape(await app.find('button', 'Cancel'));
    await app.until('the sheet to close', () => app.all('dialog').length === 0);
    await app.escape(await app.find('button', 'Back'));
    await expect.poll(app.texts).toContain('Maple House');
  });

  test('a state that changes is said', async () => {
    const [door] = makeDevices(app.home.world, 'doorsensor', 'Door', { values: { status: 'true' } });
    app.home.world.homes[0]!.devices.push(door);
    await app.open('DeviceDetail', { deviceId: door.deviceId });
    await app.see('Open');
    await app.home.value({ deviceId: door.deviceId, funNo: 'status', funVal: 'false' });
    await expect.poll(() => app.hardware.announced).toContain('Closed');
  });
});
