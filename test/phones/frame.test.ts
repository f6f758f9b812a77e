import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { makeDevices } from '../../simulator/device/make';
import { onBothPhones } from './app';
import { sideways, upright } from './host/hardware';
import { flatten } from './host/views';

onBothPhones((app, os) => {
  test.runIf(os === 'android')('the back key closes a sheet, then a screen, and then asks before it ends the app', async () => {
    await app.openDevice('Floor lamp');
    await app.press('button', 'More');
    await app.find('dialog');
    await app.pressBackKey();
    await app.until('the sheet to close', () => app.all('dialog').length === 0);
    expect(app.texts()).toContain('Schedule');
    await app.pressBackKey();
    await app.see('Maple House');
    await app.pressBackKey();
    await app.see('Press again to exit');
  });

  test('a tile and a button fade back from a press', async () => {
    for (const name of ['Floor lampLounge · Brightness 90%', 'More']) {
      app.transitions.length = 0;
      await app.press('button', name);
      // React Native lets even the quickest press last 130 ms.
      await vi.waitFor(() => expect(app.transitions).toContainEqual(['opacity', 0.85, undefined]));
    }
  });

  test.runIf(os === 'android')('a phone that has no setting for bold texts shows them as they were designed', async () => {
    const views = flatten(await app.find('button', 'Floor lampLounge · Brightness 90%'));
    expect(new Set(views.map(({ props }) => props.fontWeight).filter(Boolean))).toEqual(new Set(['500', '400']));
  });

  test('a page is not loaded again when those above it have closed', async () => {
    const asked = async () => (await app.home.log()).filter(({ path }) => path === '/device/getDevicePageInfoV2').length;
    await app.openDevice('Floor lamp');
    await app.find('slider', 'Brightness');
    await app.press('button', 'Settings');
    await app.press('button', 'Device icon');
    await app.find('radio');
    const before = await asked();
    await app.press('button', 'Back');
    await app.see('Device name');
    await app.press('button', 'Back');
    await app.find('slider', 'Brightness');
    expect(await asked()).toBe(before);
  });

  test('after the sign-in only iOS swipes back', async () => {
    await app.open('SystemSettingScreen');
    expect(app.canSwipeBack()).toBe(os === 'ios');
  });

  test.each(['SystemSettingScreen', 'Mine'])('on a phone held sideways the buttons of %s are clear of the notch', async (route) => {
    await app.open(route);
    await app.rotate(sideways);
    onTestFinished(() => app.rotate(upright));
    const boxes = app.all('button').map(app.boxOf);
    expect(boxes.length).toBeGreaterThan(1);
    expect(Math.min(...boxes.map(({ pageX }) => pageX))).toBeGreaterThanOrEqual(sideways.insets.left);
    expect(Math.max(...boxes.map(({ pageX, width }) => pageX + width))).toBeLessThanOrEqual(sideways.window.width - sideways.insets.right);
  });

  describe("above Android's three buttons stands", () => {
    const screen = { window: { ...upright.window, width: 360, height: 640 }, insets: { ...upright.insets, bottom: 48 } };
    const free = screen.window.height - screen.insets.bottom;

    async function endOf(name: string) {
      const { pageY, height } = app.boxOf(await app.find('button', name));
      return pageY + height;
    }

    beforeEach(async () => {
      await app.rotate(screen);
      return async () => app.rotate(upright);
    });

    test('the power key of a display that plays programmes', async () => {
      const [display] = makeDevices(app.home.world, 'adplayer', 'Display', { values: { switch: 'false' } });
      app.home.world.homes[0]!.devices.push(display);
      await app.open('DeviceDetail', { deviceId: display.deviceId });
      expect(await endOf('Turn on')).toBeLessThanOrEqual(free);
    });

    test('the button at the end of a scene', async () => {
      await app.open('AddSceneScreen');
      await app.drag(await app.find('button', 'Save'), 0, -2000);
      expect(await endOf('Save')).toBeLessThanOrEqual(free);
    });

    test('the button under a list whose next page has failed', async () => {
      await app.open('SceneLogScreen');
      await app.find('button', 'Next page');
      onTestFinished(async () => {
        await app.home.fault();
      });
      await app.home.fault({ path: '/ai/getSceneTriggerLog4Page', kind: 'refuse', times: 99 });
      await app.press('button', 'Next page');
      await app.drag(await app.find('button', 'Retry'), 0, -9000);
      expect(await endOf('Retry')).toBeLessThanOrEqual(free);
    });
  });
});
