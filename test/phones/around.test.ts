import { expect, onTestFinished, test, vi } from 'vitest';
import type { PageType } from '#/device/kinds';
import { makeDevices, type Variant } from '../../simulator/device/make';
import { onBothPhones } from './app';

let login = '';
const searchSonos = vi.fn<(playerId: string) => string>(() => login);
const capture = vi.fn<(captured: boolean) => void>();
const BaiduSDKBridge = { start: vi.fn<(done: () => void) => void>(), stop: vi.fn<() => void>(), cancel: vi.fn<() => void>() };
// A host that has the login for push messages and widgets, but leaves the theme to the app.
const LoginBridge = { saveToken: (token: string) => void (login = token) };
const options = { hardware: { bridges: { SonosBridge: { searchSonos }, VolumeKeyBridge: { capture }, BaiduSDKBridge, LoginBridge } } };

// What happens around the app: another network, another theme, another page on top.
onBothPhones((app, os) => {
  function add(kind: PageType, name: string, variant: Variant) {
    const devices = makeDevices(app.home.world, kind, name, variant);
    app.home.world.homes[0]!.devices.push(...devices);
  }

  test.runIf(os === 'ios')('players are searched for only after the sign-in, for an iPhone asks whether the app may', () => {
    expect(searchSonos.mock.results).toEqual([{ type: 'return', value: expect.stringMatching(/./) }]);
  });

  test('while the app rests, the volume keys are the phone’s own', async () => {
    add('samsung_tv', 'Telly', {});
    await app.openDevice('Telly');
    await app.leave(() => expect.poll(() => capture.mock.lastCall).toEqual([false]));
    expect(capture).toHaveBeenLastCalledWith(true);
  });

  test.each([
    ['slides off', 'cancel', -200],
    ['has only tapped', 'stop', 0],
  ] as const)('whoever %s "Speak" and then allows the microphone is not listened to', async (_, ending, y) => {
    const end = BaiduSDKBridge[ending];
    await app.open('SpeakScreen');
    await app.drag(await app.find('button', 'Speak'), 0, y);
    expect(end).toHaveBeenCalledTimes(1);
    BaiduSDKBridge.start.mock.lastCall![0]();
    expect(end).toHaveBeenCalledTimes(2);
  });

  test('after the phone has woken in another Wi-Fi, a player at home is asked over the relay', async () => {
    add('zdplayer', 'Films', { properties: { ip: '192.168.1.45' } });
    const { network } = app.hardware;
    onTestFinished(() => app.leave(() => (app.hardware.network = network)));
    await app.leave(() => (app.hardware.network = { ...network, details: { ipAddress: '10.0.0.7' } }));
    await app.openDevice('Films');
    await expect.poll(() => app.lastLogged('lan')).toMatchObject({ via: 'relay' });
  });

  test.runIf(os === 'ios')('players are searched for again in another Wi-Fi, but not whenever the user comes back', async () => {
    const { network } = app.hardware;
    onTestFinished(() => app.leave(() => (app.hardware.network = network)));
    searchSonos.mockClear();
    await app.leave();
    await app.leave(() => (app.hardware.network = { ...network, details: { ipAddress: '10.0.0.8' } }));
    await expect.poll(() => searchSonos.mock.calls).toEqual([['1']]);
  });

  test.runIf(os === 'ios')('whoever signs in again after a while in another network has players searched for again', async () => {
    const { network } = app.hardware;
    app.home.world.sessions = [];
    await app.openLink('zqv://PersonInfoScreen');
    await app.find('button', 'Sign in');
    await app.leave(() => (app.hardware.network = { ...network, details: { ipAddress: '10.0.0.8' } }));
    await app.leave(() => (app.hardware.network = network));
    searchSonos.mockClear();
    await app.signIn();
    expect(searchSonos.mock.calls).toEqual([['1']]);
  });

  test.each(['DeviceDetail', 'WeatherDetail'])(
    'when the phone turns light, the clock above the colours of %s stays white',
    async (route) => {
      add('defaultaircon', 'Cooler', { values: { switch: 'true' } });
      await app.open(route, { deviceId: app.idOf('Cooler') });
      await app.until('white signs', () => app.hardware.signs.status === 'light-content');
      await app.report(['appearanceChanged', { colorScheme: 'light' }]);
      onTestFinished(() => app.report(['appearanceChanged', { colorScheme: 'dark' }]));
      expect(app.hardware.signs.status).toBe('light-content');
      await app.openLink('zqv://Home');
      await app.until('black signs', () => app.hardware.signs.status === 'dark-content');
    },
  );

  test("a theme that the phone doesn't have reaches the system's own parts", async () => {
    await app.open('SystemSettingScreen');
    for (const [before, name, theme, buttons] of [
      ['Follow phone settings', 'Light mode', 'light', 'dark'],
      ['Light mode', 'Follow phone settings', 'unspecified', 'light'],
    ] as const) {
      await app.press('button', `Appearance${before}`);
      await app.press('button', name);
      expect(app.hardware).toMatchObject({ theme, signs: os === 'android' ? { buttons } : {} });
    }
  });

  test('the long names of tiles and the waves of a page stand still while another page covers them', async () => {
    await app.until('names to run', () => app.moving().length > 0);
    add('defaultaircon', 'Fan', { values: { switch: 'true' } });
    await app.openDevice('Fan');
    await app.until('waves', () => app.moving().length > 0);
    await app.open('SystemSettingScreen');
    expect(app.moving()).toEqual([]);
    await app.openLink('zqv://Home');
    await app.until('names to run again', () => app.moving().length > 0);
  });
}, options);
