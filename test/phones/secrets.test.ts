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
});
