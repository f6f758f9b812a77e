import { expect, onTestFinished, test } from 'vitest';
import { makeDevices } from '../../simulator/device/make';
import { onBothPhones } from './app';
import { upright } from './host/hardware';
import { flatten } from './host/views';

onBothPhones(
  (app, os) => {
    test('texts grow up to a limit, and the rows of a wheel with them', async () => {
      const [oven] = makeDevices(app.home.world, 'kavramicrowave', 'Oven', { values: { switch: 'true' } });
      app.home.world.homes[0]!.devices.push(oven);
      await app.open('DeviceDetail', { deviceId: oven.deviceId });
      await app.press('button', 'Steam Heats with steam alone');
      const rows = flatten(await app.find('slider')).filter(({ type }) => type === 'RCTText');
      const [first, second] = rows.map(app.boxOf);
      const step = second!.pageY - first!.pageY;
      expect(step).toBeGreaterThan(50);
      expect(step).toBeLessThan(55);
      expect(Math.abs(first!.height - step)).toBeLessThanOrEqual(1);
    });

    test.runIf(os === 'android')('"Bold text" makes texts bolder, but leaves the glyphs their font', async () => {
      const texts = flatten(await app.find('button', 'Floor lampLounge · Brightness 90%')).filter(({ type }) => type === 'RCTText');
      expect(new Set(texts.map(({ props }) => props.fontWeight ?? props.fontFamily))).toEqual(new Set(['glyphs', '800', '700']));

      // Nobody tells the second window of the setting.
      const close = await app.openWindow({ pageName: 'deviceSetting', deviceId: app.idOf('Floor lamp') });
      onTestFinished(close);
      await app.see('Floor lamp');
      const weights = app.all('button').flatMap((row) => flatten(row).map(({ props }) => props.fontWeight));
      expect(weights).toContain('700');
    });
  },
  { hardware: { fontWeightAdjustment: 300, screen: { ...upright, window: { ...upright.window, fontScale: 2 } } } },
);
