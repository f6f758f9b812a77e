import { expect, test } from 'vitest';
import { onBothPhones } from './app';

onBothPhones((app) => {
  test("the second window shows one device's settings beside the main one", async () => {
    const close = await app.openWindow({ pageName: 'deviceSetting', deviceId: app.idOf('Floor lamp') });
    await app.see('Floor lamp');
    expect(app.texts()).not.toContain('Maple House');
    await close();
    await app.see('Maple House');
  });

  test.each(['device', 'scene', 'group'])('the second window sets up a %s widget', async (widgetType) => {
    const close = await app.openWindow({ pageName: 'widgetConfigure', appWidgetId: 1, widgetType });
    await expect(app.find('button', 'Save')).resolves.toBeDefined();
    await close();
  });
});
