import { expect, onTestFinished, test } from 'vitest';
import type { PageType } from '#/device/kinds';
import { makeDevices, type Variant } from '../../simulator/device/make';
import { onBothPhones } from './app';

// What happens around the app: another network, another theme, another page on top.
onBothPhones((app) => {
  function add(kind: PageType, name: string, variant: Variant) {
    const devices = makeDevices(app.home.world, kind, name, variant);
    app.home.world.homes[0]!.devices.push(...devices);
  }

  test('after the phone has woken in another Wi-Fi, a player at home is asked over the relay', async () => {
    add('zdplayer', 'Films', { properties: { ip: '192.168.1.45' } });
    const { network } = app.hardware;
    onTestFinished(() => app.leave(() => (app.hardware.network = network)));
    await app.leave(() => (app.hardware.network = { ...network, details: { ipAddress: '10.0.0.7' } }));
    await app.openDevice('Films');
    await expect.poll(() => app.lastLogged('lan')).toMatchObject({ road: 'relay' });
  });
});
