import { expect, test } from 'vitest';
import { onBothPhones } from './app';
import type { View } from './host/views';

onBothPhones(
  (app, os) => {
    /** An iPhone makes the next screen from the views of what has `display: 'none'`, which has no size, and leaves the gestures on them. */
    const keepsViews = (view: View) => os === 'android' || app.boxOf(view).height > 0;

    test('under Reduce Motion a page opens above another and closes again, and the one below keeps its slider', async () => {
      await app.openDevice('Wall light');
      const slider = await app.find('slider', 'Brightness');
      await app.press('button', 'Settings');
      await app.see('Device name');
      expect(app.all('slider')).toHaveLength(0);
      expect(keepsViews(slider)).toBe(true);
      await app.press('button', 'Back');
      await app.find('slider', 'Brightness');
      expect(app.texts()).not.toContain('Device name');
    });

    test.runIf(os === 'ios')('there a swipe from the edge closes the page, if it is long enough', async () => {
      await app.openDevice('Wall light');
      await app.press('button', 'Settings');
      const name = await app.find('button', 'Device nameWall light');
      await app.drag(name, 60, 0, { x: 5, y: 300 });
      await app.drag(name, 300, 0, { x: 5, y: 300 });
      await app.find('slider', 'Brightness');
      expect(app.texts()).not.toContain('Device name');
    });

    test('a sheet waits unseen below the page that it has opened', async () => {
      await app.openDevice('Floor lamp');
      await app.send(await app.find('button', 'Cozy'), 'topAccessibilityAction', { actionName: 'longpress' });
      const slider = await app.find('slider', 'Color temp');
      await app.press('button', 'Sync to other devicesChoose lights');
      await app.see('Select device');
      expect(app.all('slider')).toHaveLength(0);
      expect(keepsViews(slider)).toBe(true);
      await app.press('button', 'Back');
      await app.find('slider', 'Color temp');
    });
  },
  { hardware: { reduceMotion: true } },
);
