import { funOf } from '../../simulator/device/behaviour';
import type { Device } from '../../simulator/world';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { dragAcross } from '../support/drag';
import { expect, test } from '../support/fixture';
import { controls, requests } from '../support/tiles';
import { openFor, row, toast, typeInto } from './helpers';

const tunable = (min: number, max: number) => ({ facts: { temp: { min, max } } });
const rangeOf = (light: Device) => [funOf(light, 'temp')?.minVal, funOf(light, 'temp')?.maxVal];

test('a colour-temperature range is narrowed and copied whole, but not to a light that cannot reach it', async ({ page, home }) => {
  const [lamp, warm, narrow] = placeDevices(
    home,
    ['Lamp', 'templight', tunable(2700, 6500)],
    ['Warm', 'templight', tunable(2700, 6500)],
    ['Narrow', 'templight', tunable(3000, 5000)],
  );
  await openFor(page, warm);
  await expect(row(page, 'Maximum')).toContainText('6500');
  await typeInto(page, 'Maximum', '3000');
  await expect(row(page, 'Maximum')).toContainText('3000');

  await openFor(page, lamp);
  await expect(row(page, 'Minimum')).toContainText('2700');
  await typeInto(page, 'Minimum', '2500');
  await expect(toast(page)).toHaveText("The minimum can't be below 2700");
  await typeInto(page, 'Minimum', '4000');
  await expect(row(page, 'Minimum')).toContainText('4000');

  await row(page, 'Color temperature settings').click();
  await page.getByRole('checkbox', { name: 'Narrow' }).click();
  await page.getByRole('checkbox', { name: 'Warm' }).click();
  await button(page, 'OK').click();
  await expect.poll(() => rangeOf(warm)).toEqual([4000, 6500]);
  expect(rangeOf(narrow)).toEqual([3000, 5000]);
});

test('the end of a temperature range may be typed with a comma', async ({ page, home }) => {
  const [cooler] = placeDevices(home, ['Cooler', 'defaultaircon']);
  await openFor(page, cooler);
  await typeInto(page, 'Minimum', '16,5');
  await expect(row(page, 'Minimum')).toContainText('16.5');
});

test('a colour preset is tried at each release, and the panel shows it after OK', async ({ page, home }) => {
  const [strip] = placeDevices(home, ['Strip', 'hsvlight', { values: { switch: 'true' } }]);
  await openFor(page, strip, 'DeviceDetail');
  await expect(button(page, 'Cyan')).toHaveCount(1);
  await button(page, 'Red').hover();
  await page.mouse.down();
  await expect(page).toHaveURL(/LightQuickSetting/);
  await page.mouse.up();
  const { release } = await dragAcross(page.getByRole('slider'), 0.6, 0.15);
  expect(await controls(home)).toEqual([]);
  await release();
  await expect
    .poll(() => controls(home))
    .toEqual([expect.stringMatching(/^Strip hue2 1(79|80)$/), expect.stringMatching(/^Strip sat \d+$/)]);
  await button(page, 'OK').click();
  await expect(button(page, 'Cyan')).toHaveCount(2);
});

test("a sequencer's channel keeps its name when the service refuses, and says so", async ({ page, home }) => {
  const [sequencer] = placeDevices(home, ['Sequencer', 'seqpower']);
  await openFor(page, sequencer);
  await typeInto(page, 'Channel 2', 'Amplifier');
  await expect(row(page, 'Channel 2')).toContainText('Amplifier');
  await home.fault({ path: '/seqpower/modifySeqPowerChannelName', kind: 'refuse' });
  await typeInto(page, 'Channel 2', 'Projector');
  await expect(toast(page)).toBeVisible();
  await button(page, 'Back').click();
  await expect(row(page, 'Channel 2')).toContainText('Amplifier');
  expect(await requests(home, '/seqpower/modifySeqPowerChannelName')).toHaveLength(2);
});

test('a matrix input stays linked to a device until another one takes its place', async ({ page, home }) => {
  const [matrix] = placeDevices(home, ['Matrix', 'videomatrix'], ['Disc player', 'zdplayer'], ['Games', 'zdplayer']);
  await openFor(page, matrix);
  const input = page.getByRole('button', { name: /^No\.001/ }).first();
  await expect(input).toContainText('Disc player');
  await input.click();
  await button(page, 'Link Controllable Device').click();
  await page.getByRole('radio', { checked: true }).click();
  await button(page, 'OK').click();
  await expect(toast(page)).toHaveText('Save failed');
  expect(await requests(home, '/videoMatrix/modifyVideoMatrixConfig')).toEqual([]);
  await page.getByRole('radio', { name: 'Games' }).click();
  await button(page, 'OK').click();
  await expect(input).toContainText('Games');
});

test('a climate panel takes one sensor, and a shower offers only the commands that it has', async ({ page, home }) => {
  const [panel, shower, , sensor] = placeDevices(
    home,
    ['Panel', 'panel_aircon'],
    ['Shower', 'kohler_shower', { funs: 'close' }],
    ['First', 'watersensor'],
    ['Second', 'watersensor'],
  );
  await openFor(page, panel);
  await row(page, 'Bind external sensor').click();
  await page.getByRole('radio', { name: 'First' }).click();
  await page.getByRole('radio', { name: 'Second' }).click();
  await button(page, 'OK').click();
  await expect.poll(() => panel.bindings).toEqual({ '10 ': [sensor.deviceId] });
  await expect(button(page, 'More: Second')).toBeAttached();

  await openFor(page, shower);
  await button(page, /Stop$/).click();
  await expect.poll(() => controls(home)).toEqual(['Shower close true']);
  await expect(button(page, /Reset$/)).toHaveCount(0);
});

test("a sync with the maker's cloud says how it went and is sent once, and a car's key is paired on its maker's page", async ({
  page,
  home,
  context,
}) => {
  const [remote, car] = placeDevices(home, ['Remote', 'orviboself'], ['Car', 'tesla']);
  const path = '/orvibo/initDeviceFun';
  await openFor(page, remote);
  await home.fault({ path, kind: 'refuse', times: 1 });
  await row(page, 'Sync').click();
  await expect(toast(page)).toBeVisible();
  await expect(toast(page)).not.toHaveText('Synced');
  const before = (await requests(home, path)).length;
  await home.fault({ path, kind: 'delay', ms: 1500, times: 1 });
  await row(page, 'Sync').dblclick();
  await expect(toast(page)).toHaveText('Synced');
  expect((await requests(home, path)).slice(before)).toMatchObject([{ fields: { deviceId: remote.deviceId } }]);

  await openFor(page, car);
  const opened = context.waitForEvent('request', (request) => request.url().includes('/_ak/'));
  await row(page, 'Virtual key').click();
  expect(new URL((await opened).url()).pathname).toBe(`/outside/vehicle/_ak/${new URL(page.url()).hostname}`);
});
