import { expect, onTestFinished, test } from 'vitest';
import { onBothPhones } from './app';
import { startPhone } from './host/phone';

onBothPhones((app, os) => {
  test('a deleted and reinstalled app asks for the sign-in, although the key chain is as it was', async () => {
    const { secrets } = app.hardware;
    const reinstalled = startPhone(os, app.home.url, { secrets: new Map(secrets) });
    onTestFinished(reinstalled.stop);
    await reinstalled.find('button', 'Sign in');
    expect([...reinstalled.hardware.secrets.values()].join()).not.toContain(secrets.get('userToken'));
  });

  test('a phone that starts with the backup of another is signed out, and has an id of its own', async () => {
    const installIdOf = ({ hardware }: Pick<typeof app, 'hardware'>) => hardware.stores.get('settings')?.get('installId');
    expect(installIdOf(app)).toBeTruthy();
    const restored = startPhone(os, app.home.url, { stores: new Map(app.hardware.stores) });
    onTestFinished(restored.stop);
    await restored.find('button', 'Sign in');
    expect(installIdOf(restored)).not.toBe(installIdOf(app));
  });
});
