import { usualProperties, wirelessDimmer } from '../../simulator/device/properties';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { requests } from '../support/tiles';
import { answer, openFor, row, swipeAction, toast, typeInto } from './helpers';

test('a dimming limit changes once a slow device confirms it, and stays when the device refuses', async ({ page, home, clocks }) => {
  const [dimmer] = placeDevices(home, ['Dimmer', 'ajustlight', wirelessDimmer({ manner: 'slow' })]);
  await openFor(page, dimmer);
  await row(page, 'Device properties').click();
  const limit = row(page, 'Lowest brightness');
  async function choose(value: string) {
    await limit.click();
    await expect(page.getByText('（0~50%）')).toBeInViewport();
    await page.getByRole('radio', { name: value, exact: true }).click();
    await answer(page);
  }

  await choose('25');
  await expect.poll(() => requests(home, '/device/configProperty')).toMatchObject([{ fields: { l_min_level: 25 } }]);
  await clocks.advance(4000);
  await expect(toast(page)).toHaveText('Property modified successfully');
  await expect(limit).toContainText('25%');

  dimmer.commands = { manner: 'refuses' };
  await choose('50');
  await expect(toast(page)).toHaveText('Failed to modify property');
  await expect(limit).toContainText('25%');

  // The service stores this one, so the device's refusal doesn't matter.
  await page.getByRole('switch', { name: 'Report energy use' }).click();
  await expect(page.getByRole('switch', { name: 'Report energy use' })).not.toBeChecked();
  await row(page, 'Rated power').click();
  await button(page, 'Increase').click();
  await answer(page);
  await expect(row(page, 'Rated power')).toContainText('13');
  expect(dimmer.properties).toMatchObject({ l_min_level: '25', report_energy: 'false', rated_power: '13' });
});

test('three properties are copied to three devices in one run, and the retry sends only the refused key', async ({ page, home }) => {
  const own = { l_min_level: '10', l_max_level: '90', rated_power: '40' };
  const [source, ...targets] = placeDevices(
    home,
    ['Source', 'ajustlight', { ...wirelessDimmer(), properties: own }],
    ['One', 'ajustlight', wirelessDimmer()],
    ['Two', 'ajustlight', wirelessDimmer({ refusedKey: 'l_max_level' })],
    ['Three', 'ajustlight', wirelessDimmer()],
  );
  await openFor(page, source, 'DevicePropertySetting');
  await row(page, 'Bulk operation').click();
  for (const name of ['Rated power', 'Highest brightness', 'Lowest brightness']) await page.getByRole('checkbox', { name }).click();
  await button(page, 'Next').click();
  await button(page, 'Start sync').click();
  await expect(toast(page)).toHaveText('Please select a device');
  await page.getByRole('checkbox', { name: 'Select all' }).click();
  await expect(page.getByRole('checkbox', { name: 'Source' })).toHaveCount(0);

  // Closing the sheet frees the button, which must not start a second run.
  await home.fault({ path: '/device/configProperty', kind: 'delay', ms: 1500, times: 1 });
  await button(page, 'Start sync').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'Start sync').click();
  await expect(page.getByRole('img', { name: 'Synced' })).toHaveCount(2, { timeout: 40_000 });
  const sent = async () => (await requests(home, '/device/configProperty')).map(({ fields }) => fields);
  expect(await sent()).toHaveLength(6);
  for (const { name, properties } of targets)
    expect(properties).toMatchObject(name === 'Two' ? { ...own, ...usualProperties(['l_max_level']) } : own);

  targets[1].commands = {};
  await button(page, 'Retry: Two').click();
  await expect(page.getByRole('img', { name: 'Synced' })).toHaveCount(3);
  expect((await sent()).slice(6)).toEqual([{ deviceId: targets[1].deviceId, l_max_level: '90' }]);
});

test('one property is copied to a single device, again after a refusal', async ({ page, home }) => {
  const [source, target] = placeDevices(
    home,
    ['Source', 'ajustlight', { ...wirelessDimmer(), properties: { r_delay_time: '7' } }],
    ['Target', 'ajustlight', wirelessDimmer({ manner: 'refuses' })],
  );
  await openFor(page, source, 'DevicePropertySetting');
  await swipeAction(page, 'Relay delay', 'Sync');
  await row(page, 'Target').click();
  await expect(row(page, 'Target')).toContainText('Retry');
  target.commands = {};
  await row(page, 'Target').click();
  await expect(page.getByRole('img', { name: 'Synced' })).toBeVisible();
  expect(target.properties.r_delay_time).toBe('7');
});

test('a property whose answer was lost shows its new value', async ({ page, home }) => {
  const [television] = placeDevices(home, ['TV', 'hisense_tv', { properties: { mac: '00:11' } }]);
  await openFor(page, television);
  await expect(row(page, 'MAC')).toContainText('00:11');
  await home.fault({ path: '/device/updateDeviceProperty', kind: 'lose' });
  await typeInto(page, 'MAC', '22:33');
  await expect.poll(() => television.properties?.mac).toBe('22:33');
  await expect(row(page, 'MAC')).toContainText('22:33');
});
