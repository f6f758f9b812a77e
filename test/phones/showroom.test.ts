import { beforeAll, expect, test } from 'vitest';
import { addShowroom } from '../../simulator/homes/showroom';
import type { Home } from '../../simulator/world';
import { onBothPhones } from './app';

onBothPhones((app) => {
  let showroom: Home;
  beforeAll(() => {
    showroom = addShowroom(app.home.simulation);
  });

  test('the page of every kind of device renders, and its sliders take a drag', { timeout: 600_000 }, async () => {
    const broken: string[] = [];
    for (const { deviceId, name } of showroom.devices) {
      try {
        await app.openLink(`zqv://DeviceDetail?hId=${showroom.homeId}&deviceId=${deviceId}`);
        await app.find('heading', name);
        for (const slider of app.all('slider')) await app.drag(slider, 30, -30);
        app.throwFaults();
      } catch (fault) {
        broken.push(`${name}: ${String(fault)}`);
      }
    }
    expect(broken).toEqual([]);
  });
});
