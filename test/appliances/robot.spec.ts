import { open, tip } from '../climate/support';
import { sheet } from '../scenes/editor';
import { button } from '../support/account';
import { expect, test } from '../support/fixture';
import { requests } from '../support/tiles';

test('a robot cleans the picked areas in order, pauses, goes on and returns @quirks', async ({ page, home, clocks }) => {
  await home.fault({ path: '/dreame/syncRegionInfo', kind: 'refuse', times: 1 });
  const { device, report } = await open(page, home, 'DeviceDetail', ['Robot', 'dreame_rvc0']);
  await button(page, /^Cleaning area/).click();
  await button(sheet(page), 'Retry').click();
  for (const area of ['Bedroom2', 'Kitchen1']) await page.getByRole('checkbox', { name: area }).click();
  await button(sheet(page), 'OK').click();
  await button(page, 'Start cleaning').dblclick();
  await expect(tip(page, 'Cleaning')).toBeVisible();
  expect(await requests(home, '/dreame/selectCleaning')).toHaveLength(1);
  const tasks = JSON.parse(device.values.clean_room ?? '[]') as { areaId: string | number; order: number }[];
  expect(tasks.map(({ areaId, order }) => [String(areaId), order])).toEqual([
    ['4', 1],
    ['2', 2],
  ]);
  await clocks.advance(3000);
  await button(page, /^Cleaning area/).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Pause cleaning').click();
  await clocks.advance(3000);
  await button(page, 'Resume cleaning').click();
  await clocks.advance(3000);
  await button(page, 'End task').click();
  await clocks.advance(3000);
  await button(page, 'Return to charge').click();
  await expect.poll(() => device.values.status).toBe('5');
  await report('fault', '42');
  await expect(page.getByRole('alert')).toHaveText('水泵异常');
});

test('the washing interval follows its unit, and is left alone when the unit was refused', async ({ page, home }) => {
  await open(page, home, 'DeviceDetail', ['Robot', 'dreame_rvc0']);
  const written = async () =>
    (await home.log())
      .filter(({ path }) => path === '/dreame/setProp')
      .map(({ fields }) => {
        const { propKey, propValue } = Object(fields) as Record<string, string>;
        return `${propKey}=${propValue}`;
      });
  async function choose(type: string) {
    await button(sheet(page), /^Mop washing frequency/).click();
    await page.getByRole('radio', { name: new RegExp(`^${type}`) }).click();
    await button(sheet(page), 'OK').click();
  }
  await button(page, /^Cleaning mode/).click();
  await home.fault({ path: '/dreame/setProp', kind: 'refuse', times: 1 });
  await choose('By time');
  await expect(tip(page, /./)).toBeVisible();
  await expect(button(sheet(page), /^Mop washing frequency By area/)).toBeVisible();
  await choose('By time');
  await expect(button(sheet(page), /^Mop washing frequency By time 10 min/)).toBeVisible();
  expect(await written()).toEqual(['back_wash_type=2', 'back_wash_type=2', 'backwash_area_or_time=10']);
});

test("the base station shows what it has accepted, although its maker's cloud is behind", async ({ page, home }) => {
  home.world.quirks.add('lateCloud');
  await open(page, home, 'BaseSetting', ['Robot', 'dreame_rvc0']);
  await button(page, /^Mop drying mode/).click();
  await home.fault({ path: '/dreame/setProp', kind: 'refuse', times: 1 });
  await page.getByRole('radio', { name: /^4h/ }).click();
  await expect(tip(page, /./)).toBeVisible();
  await expect(page.getByRole('radio', { name: /^3h/ })).toBeChecked();
  await page.getByRole('radio', { name: /^4h/ }).click();
  await expect(page.getByRole('radio', { name: /^4h/ })).toBeChecked();
  await button(page, 'Back').click();
  await expect(button(page, /^Mop drying mode.*4h/)).toBeVisible();
});
