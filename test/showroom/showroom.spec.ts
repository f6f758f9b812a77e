import { deviceFamilies } from '../../simulator/device/family';
import { addShowroom, showroomDevices } from '../../simulator/homes/showroom';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { visitDevices } from './visit';

/** How many devices share one start of the app. A larger family is split, so that its tests run in parallel. */
const DEVICES_PER_TEST = 8;

test.use({ reducedMotion: 'reduce', deviceScaleFactor: 1 });
// At the sizes of all phones and tablets a visit takes a while, on a busy machine above all.
test.describe.configure({ timeout: 300_000 });

for (const family of deviceFamilies) {
  const all = showroomDevices(family).map(([name]) => name);
  const parts = Math.ceil(all.length / DEVICES_PER_TEST);
  for (let part = 0; part < parts; part++) {
    const names = all.filter((_, index) => index % parts === part);
    test(`${family.name}: ${names.join(', ')} @quirks`, async ({ page, home, quirks }) => {
      home.world.homes = [addShowroom(home.simulation)];
      const measured = { legible: !quirks, reachable: !quirks };
      expect(await visitDevices(page, placeDevices(home, ...names), measured)).toEqual([]);
    });
  }
}

test('the visit finds a raw text key, undefined, NaN and a failure page', async ({ page, home }) => {
  await page.route(/LightPanel.*\.js/, (route) => route.abort());
  const devices = placeDevices(
    home,
    ['no_such_text', 'commonplug'],
    ['Hall undefined', 'commonplug'],
    ['NaN℃', 'commonplug'],
    ['Lamp', 'templight'],
  );
  expect(await visitDevices(page, devices)).toEqual(
    expect.arrayContaining([
      'Tiles: raw text key "no_such_text"',
      'no_such_text, page: raw text key "no_such_text"',
      'Hall undefined, page: broken value "Hall undefined"',
      'NaN℃, page: broken value "NaN℃"',
      'Lamp, page: failure page',
    ]),
  );
});
