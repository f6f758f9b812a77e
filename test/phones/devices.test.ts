import { expect, test } from 'vitest';
import { onBothPhones } from './app';

onBothPhones((app) => {
  const lastControl = () => app.lastLogged('control');

  test("a tile's switch reaches the home, and a pushed value reaches a tile", async () => {
    await app.press('switch', 'Floor lamp');
    await expect.poll(lastControl).toMatchObject({ deviceId: app.idOf('Floor lamp'), funVal: 'false' });
    await app.home.value({ deviceId: app.idOf('Wall light'), funNo: 'bright', funVal: 12 });
    await app.see('Hall · Brightness 12%');
  });

  test("a drag on a light's bar reaches the home", async () => {
    await app.openDevice('Wall light');
    await app.drag(await app.find('slider', 'Brightness'), 0, -1000);
    await expect.poll(lastControl).toMatchObject({ deviceId: app.idOf('Wall light'), funNo: 'bright', funVal: '100' });
  });
});
