import type { Page } from '@playwright/test';
import { voiceMapsOf } from '../../simulator/service/voice';
import { button, expectToast } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed } from '../support/tiles';

const tick = (page: Page, name: RegExp) => page.getByRole('checkbox', { name });
const answer = (page: Page, text: string) => button(page.getByRole('alertdialog'), text).click();

test('a platform keeps the devices that it was given, and a list that failed to load changes nothing @quirks', async ({ page, home }) => {
  for (const path of ['/device/getDeviceConfigV2', '/main/showSecurityBotton']) await home.fault({ path, kind: 'refuse' });
  await signIn(page, undefined, 'VoiceManageScreen');
  await expect(page.getByText('Siri Shortcuts')).toHaveCount(0);
  await expect(button(page, /^Gateway/)).toContainText('2.0.3');
  await button(page, /^Xiaodu/).click();
  await button(page, /^Living room speaker/).click();
  await button(page, 'Device Config').click();
  await tick(page, /^Floor lamp/).click();
  await tick(page, /^Curtains/).click();
  await button(page, 'OK').click();
  await expectToast(page, 'Saved');

  await home.fault({ path: '/voice/getVoiceMapSelectList', kind: 'refuse' });
  await button(page, /^Living room speaker/).click();
  await button(page, 'Device Config').click();
  await expect(button(page, 'Retry')).toBeVisible();
  await button(page, 'OK').click();
  await home.fault();
  await button(page, 'Retry').click();
  await expect(tick(page, /^Floor lamp/)).toBeChecked();
  await expect(tick(page, /^Curtains/)).toBeChecked();
  const maps = () => [...voiceMapsOf(home.world.homes[0]!).values()];
  expect((await home.log()).filter(({ path }) => path === '/voice/updateDeviceVoiceMaps')).toHaveLength(1);

  const [lamp, strip] = ['Floor lamp', 'Light strip'].map((device) => deviceNamed(home, device).deviceId);
  maps()[0]!.push(strip!);
  await tick(page, /^Curtains/).click();
  await home.fault({ path: '/voice/updateDeviceVoiceMaps', kind: 'refuse', times: 1 });
  await button(page, 'OK').click();
  // The list comes back with what was chosen and what another phone has added.
  await expect(tick(page, /^Light strip/)).toBeChecked();
  await expect(tick(page, /^Curtains/)).not.toBeChecked();
  await button(page, 'OK').click();
  await expect.poll(() => maps()[0]).toEqual([lamp, strip]);
});

test('"Select all" under a search leaves the other devices in Apple Home', async ({ page, home }) => {
  const maple = home.world.homes[0]!;
  const found = (word: string) => maple.devices.flatMap(({ name, deviceId }) => (name.toLowerCase().includes(word) ? deviceId : []));
  const curtains = found('curtains');
  const lamps = found('lamp');
  await signIn(page, undefined, 'VoiceManageScreen');
  for (const [search, kept] of [
    ['curtains', curtains],
    ['lamp', [...curtains, ...lamps]],
    ['lamp', curtains],
  ] as const) {
    await button(page, /^Gateway/).click();
    await button(page, 'Device Config').click();
    await page.getByRole('searchbox').fill(search);
    await page.getByRole('searchbox').press('Enter');
    await expect(tick(page, /^Thermometer/)).toHaveCount(0);
    await tick(page, /^Select all/).click();
    await button(page, 'OK').click();
    await expect.poll(() => [...voiceMapsOf(maple).values()].map((ids) => [...ids].sort())).toEqual([[...kept].sort()]);
  }
});

test('an iPhone copies rooms, devices and scenes into Apple Home, and marks the scene that was refused', async ({ page, home }) => {
  await home.phone({ os: 'ios', appleHomeRefuses: 'Read' });
  await signIn(page, undefined, 'VoiceManageScreen');
  await button(page, 'Sync').click();
  await expect(button(page, /^Family Rooms: 1/)).toBeVisible();
  const prefix = page.getByRole('switch', { name: 'Floor name before room name' });
  await prefix.click();
  await expect(prefix).toBeChecked();
  for (const name of [/^Sync home/i, /^Sync devices/i]) {
    await button(page, name).click();
    await answer(page, 'OK');
    await expect(button(page, name)).toContainText(/created|moved/i);
  }
  await button(page, /^Sync scenes/i).click();
  await tick(page, /^Read/).click();
  await tick(page, /^Film night/).click();
  await button(page, 'OK').click();
  await expect(tick(page, /^Read.*refused/)).toBeChecked();
  await tick(page, /^Read/).click();
  await button(page, 'OK').click();
  await expect(button(page, /^Sync scenes/i)).toContainText('1');
  expect((await home.bridgeCalls()).filter(({ operation }) => operation === 'syncScene')).toHaveLength(2);
});

test('Siri gets the scene whose button was pressed', async ({ page, home }) => {
  await home.phone({ os: 'ios' });
  await signIn(page, undefined, 'SiriShortCutScreen');
  await button(page, 'Add to Siri: Film night').click();
  await expect(page.getByRole('dialog', { name: 'Add to Siri' })).toContainText('Film night');
});
