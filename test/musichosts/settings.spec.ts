import type { Page } from '@playwright/test';
import { membersOf } from '../../simulator/device/behaviour';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { controls } from '../support/tiles';
import { answer, openFor, row, toast, typeInto } from '../settings/helpers';

const titled = (page: Page, title: string) => page.getByText(title, { exact: true });

test('each kind of host shows its own settings @quirks', async ({ page, home }) => {
  test.slow();
  const kinds = {
    miyue: ['Sync status', 'Bluetooth', 'Coaxial input', 'Clear data'],
    wise: ['Sync status'],
    sbk: ['Sync status', 'Voice devices', 'Voice scenes', 'Channel switch', 'Upload photos', 'Broadcast volume'],
    zxf_music: ['Voice devices', 'Voice scenes', 'Channel switch', 'Upload photos', 'Broadcast volume', 'Wake word'],
    pad_86: ['Wake word', 'Broadcast volume'],
    sonos: ['Cloud/local auto switch', 'Create group', 'Broadcast volume'],
    backaudio_new: ['Host information', 'Casting settings', 'Cascade settings', 'Volume protection', 'Do not disturb', 'Turn off later'],
    defaultmusic2: [
      'Host information',
      'Casting settings',
      'Remote control',
      'Turn off later',
      'Upload log',
      'Check for updates',
      'Broadcast volume',
    ],
  } as const;
  const all = [...new Set(Object.values(kinds).flat())];
  for (const [kind, titles] of Object.entries(kinds)) {
    const [host] = placeDevices(home, [kind, kind as keyof typeof kinds]);
    await openFor(page, host);
    for (const title of titles) await expect(titled(page, title), `${kind}: ${title}`).toBeVisible();
    for (const title of all.filter((each) => !(titles as readonly string[]).includes(each)))
      await expect(titled(page, title), `${kind}: ${title}`).toHaveCount(0);
  }
});

test('a library sync ends with one toast, and a wake word takes Chinese characters alone', async ({ page, home, clocks }) => {
  const [wise, pad] = placeDevices(home, ['Wise', 'wise', { values: { syncstatus: '2' } }], ['Pad', 'pad_86']);
  await openFor(page, wise);
  await expect(row(page, 'Sync status')).toContainText('Synced');
  await expect(toast(page)).toHaveCount(0);
  await row(page, 'Sync status').click();
  await expect(row(page, 'Sync status')).toContainText('Syncing');
  await clocks.advance(3000);
  await expect(toast(page)).toHaveText('Synced');

  await openFor(page, pad);
  await typeInto(page, 'Wake word', '你好 a');
  await expect(toast(page)).toHaveText('Only Chinese characters are allowed');
  await page.getByRole('textbox').fill('你好');
  await page.keyboard.press('Enter');
  await expect(row(page, 'Wake word')).toContainText('你好');
  expect(await controls(home)).toEqual(['Wise syncResource {"type":"local"}', 'Pad wakeup_words 你好']);
});

test('two BackAudio hosts join a cascade and leave it, and a push switch sends the whole list', async ({ page, home }) => {
  const [host, other] = placeDevices(home, ['Hall', 'backaudio_new', { cDevId: 'a' }], ['Bar', 'backaudio_new', { cDevId: 'b' }]);
  await openFor(page, host);
  await row(page, 'Cascade settings').click();
  await page.getByRole('checkbox', { name: 'Hall' }).click();
  await button(page, 'Join cascade').click();
  await expect(toast(page)).toHaveText('At least 2 hosts required');
  await page.getByRole('checkbox', { name: 'Bar' }).click();
  await button(page, 'Join cascade').click();
  await row(page, 'Cascade settings').click();
  await button(page, 'Leave cascade').click();
  await answer(page);
  await row(page, 'Casting settings').click();
  const bar = page.getByRole('switch', { name: 'Bar' });
  await expect(bar).toBeChecked();
  const answerWith = (answers: string) => page.request.post(`${home.url}/operator/music`, { data: { deviceId: host.deviceId, answers } });
  // While the host can't say what the list is by now, none is sent.
  await answerWith('error');
  await bar.click();
  await expect(toast(page)).toHaveText('Request failed');
  await expect(bar).toBeChecked();
  await answerWith('fine');
  // Another phone switches the first one off meanwhile.
  host.values.push_config = JSON.stringify({ Stats: [{ cDevId: 'a', state: 2 }] });
  await bar.click();
  const entry = { cDevId: 'b', state: 2 };
  await expect
    .poll(() => controls(home))
    .toEqual([
      'Hall cascade {"enable":"true","cascadeClients":[{"cDevId":"a"},{"cDevId":"b"}]}',
      'Hall cascade {"enable":"false"}',
      `Hall push_config ${JSON.stringify({ Stats: [{ cDevId: 'a', state: 2 }, entry, entry] })}`,
    ]);
  expect(other.online).toBe(true);
});

test.describe('hosts that answer late', () => {
  test.use({ quirks: 'lateEcho' });

  test('a cascade that was just joined can be left at once', async ({ page, home }) => {
    const [host] = placeDevices(home, ['Hall', 'backaudio_new', { cDevId: 'a' }], ['Bar', 'backaudio_new', { cDevId: 'b' }]);
    await openFor(page, host);
    await row(page, 'Cascade settings').click();
    for (const name of ['Hall', 'Bar']) await page.getByRole('checkbox', { name }).click();
    await button(page, 'Join cascade').click();
    await row(page, 'Cascade settings').click();
    await expect(page.getByRole('checkbox', { name: 'Bar' })).toBeChecked();
    await button(page, 'Leave cascade').click();
    await answer(page);
    await row(page, 'Cascade settings').click();
    await expect(page.getByRole('checkbox', { name: 'Bar' })).not.toBeChecked();
    await expect(button(page, 'Join cascade')).toBeVisible();
  });
});

test('a Yodar host keeps the name that it has when it refuses another', async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'defaultmusic2']);
  await openFor(page, host, 'YodarHost');
  await expect(row(page, 'Host Name')).toContainText('Host');
  home.simulation.activity.echo.next.push({ errorMsg: 'The host is busy.' });
  await typeInto(page, 'Host Name', 'Attic');
  await expect(toast(page)).toHaveText('The host is busy.');
  await expect(row(page, 'Host Name')).not.toContainText('Attic');
  await typeInto(page, 'Host Name', 'Attic');
  await expect(row(page, 'Host Name')).toContainText('Attic');
});

test("a Yodar host's password is masked, stored nowhere, and survives a change of another setting", async ({ page, home }) => {
  const [host] = placeDevices(home, ['Host', 'defaultmusic2', { values: { party: '{"airplayPartyPassword":"2468","onlyLocalHost":1}' } }]);
  // The device page asks as well, and its answer would serve the settings, too.
  await home.fault({ path: '/device/getDevicePageInfoV2', kind: 'delay', ms: 60_000, times: 9 });
  await openFor(page, host, 'DeviceDetail');
  await expect(page.getByRole('heading', { name: 'Top lists' })).toBeVisible();
  await button(page, 'Settings').click();
  const remote = page.getByRole('switch', { name: 'Remote control' });
  await expect(remote).toBeDisabled();
  await home.fault();
  home.simulation.advanceClock(60_000);
  await remote.click();
  await expect.poll(() => membersOf(host.values.party)).toEqual({ airplayPartyPassword: '2468', onlyLocalHost: 1, remoteControl: 1 });

  await row(page, 'Casting settings').click();
  await expect(page.getByText('Host#Party')).toBeVisible();
  await expect(row(page, 'Airplay Password')).toContainText('******');
  await row(page, 'Airplay Password').click();
  await expect(page.getByRole('textbox')).toHaveValue('2468');
  await page.getByRole('textbox').fill('13579');
  await answer(page);
  await page.getByRole('switch', { name: 'Cascade' }).click();
  await expect.poll(() => membersOf(host.values.party)).toEqual({ airplayPartyPassword: '1357', onlyLocalHost: 0, remoteControl: 1 });
  // Leaving the app saves the values.
  await home.phone({ foreground: false });
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  await home.phone({ foreground: true });
  expect(stored).toContain('device_type');
  // A time may have the same digits.
  expect(stored).not.toMatch(/(?<!\d)(2468|1357)(?!\d)/);

  await page.getByRole('tab', { name: 'Channel setting' }).click();
  await page.getByRole('switch', { name: 'DLNA casting' }).click();
  await expect.poll(() => membersOf(host.values.channel_config).dlna).toBe(0);
});
