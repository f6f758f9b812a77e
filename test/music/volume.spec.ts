import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { controls, deviceNamed, openTiles, tileOf } from '../support/tiles';
import { key, open } from '../simplemusic/open';

test.describe('hosts that report late', () => {
  test.use({ quirks: 'lateEcho' });

  test('each press of a volume key counts from the last one', async ({ page, home, clocks }) => {
    const [host] = placeDevices(home, ['Host', 'sbk', { values: { regionvol: '{"1":"7","2":"20"}' } }]);
    await open(page, home, `DeviceDetail?deviceId=${host.deviceId}`);
    await expect(page.getByRole('listitem')).not.toHaveCount(0);
    for (let press = 0; press < 8; press += 1) {
      await home.phoneAction('volumeUp');
      await expect.poll(async () => (await controls(home)).length).toBe(press + 1);
      await clocks.advance(1000);
    }
    const levels = (await controls(home)).map((sent) => Number(/"1":"(\d+)"/.exec(sent)?.[1]));
    expect(levels).toEqual([9, 11, 13, 15, 17, 20, 23, 26]);
  });

  test("a Wise host's zones are set one after the other", async ({ page, home, clocks }) => {
    const [host] = placeDevices(home, ['Host', 'wise', { values: { source: '3' } }]);
    await open(page, home, `WisePlayer?deviceId=${host.deviceId}`);
    const step = async (zone: string, times: number) => {
      await page.getByRole('radio', { name: zone }).click();
      for (let press = 0; press < times; press += 1) {
        await page.getByRole('slider', { name: zone }).press('ArrowRight');
        await clocks.advance(1000);
      }
    };
    await step('Terrace', 8);
    await step('Kitchen', 1);
    await expect(page.getByRole('slider', { name: 'Kitchen' })).toHaveAttribute('aria-valuenow', '6');
    await step('Garden', 1);
    await clocks.advance(5000);
    await expect.poll(() => host.values.regionvol).toBe('{"Kitchen":"6","Garden":"8","Terrace":"11"}');
  });
});

test("a host's tile and sheet show the level of its first zone, and send it there", async ({ page, home }) => {
  const regionvol = '{"1":"7","2":"20"}';
  await openTiles(
    page,
    home,
    ['Told', 'hope', { values: { vol: '50', regionvol }, properties: { area_num: '2', vol_max: '30' } }],
    ['Silent', 'sbk', { values: { vol: '50', regionvol: '' } }],
  );
  for (const [name, level] of [
    ['Told', 7],
    ['Silent', 50],
  ] as const) {
    const slider = tileOf(page, name).getByRole('slider');
    await expect(slider).toHaveAttribute('aria-valuenow', String(level));
    await expect(slider).toBeEnabled();
    await slider.press('ArrowRight');
    await expect(slider).toHaveAttribute('aria-valuenow', String(level + 1));
  }
  await expect.poll(() => controls(home)).toEqual(['Told regionvol {"1":"8"}', 'Silent regionvol {"1":"51"}']);

  // After a link the app first has to learn how many zones there are, and how loud they go.
  await page.goto(`${home.url}/phone/MusicDetailNew?deviceId=${deviceNamed(home, 'Told').deviceId}`);
  await key(page, 'Volume').click();
  const sheet = page.getByRole('dialog', { name: 'Volume' });
  await expect(sheet.getByRole('slider')).toHaveAttribute('aria-valuemax', '30');
  await sheet.getByRole('tab', { name: 'Zone 2' }).click();
  await expect(sheet.getByRole('slider')).toHaveAttribute('aria-valuenow', '20');
});

test("a tile's volume bar waits until it is known how loud the zones go, but not for a service that can't tell", async ({ page, home }) => {
  const path = '/device/getDeviceProperties';
  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  await page.route(`**${path}*`, (request) => held.then(() => request.continue()));
  await openTiles(page, home, ['Told', 'hope', { values: { regionvol: '{"1":"7"}' }, properties: { vol_max: '30' } }]);
  const slider = tileOf(page, 'Told').getByRole('slider');
  await expect(slider).toBeDisabled();
  answer();
  await slider.click();
  await expect.poll(() => controls(home)).toEqual(['Told regionvol {"1":"15"}']);

  await home.fault({ path, kind: 'refuse', times: 99 });
  await page.reload();
  await expect(slider).toBeEnabled();
  await slider.press('ArrowRight');
  await expect.poll(async () => (await controls(home)).slice(1)).toEqual(['Told regionvol {"1":"16"}']);
});
