import type { Page } from '@playwright/test';
import { keysOf } from '../../simulator/device/wallKeys';
import type { Device, Home, World } from '../../simulator/world';
import { openFor } from '../settings/helpers';
import { button } from '../support/account';
import { placeDevices, type WantedDevice } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { otherPhone } from '../support/otherPhone';
import { tileOf } from '../support/tiles';

type Other = Awaited<ReturnType<typeof otherPhone>>;

type Visit = {
  wanted: WantedDevice;
  route?: string;
  /** What shows the setting, as it was and as it is after the change. */
  shows: (page: Page) => ReturnType<Page['getByText']>;
  before: RegExp;
  after: RegExp;
  change: (other: Other, device: Device, home: Home, world: World) => unknown;
};

const visits: Record<string, Visit> = {
  'the timer of a heater': {
    wanted: ['Boiler', 'kavra_gasheater', { values: { switch: 'true' } }],
    shows: (page) => button(page, /^Scheduled zero cold water/),
    before: /waterOn/,
    after: /waterOff/,
    change: async (other, { deviceId }) => {
      for (const { timerNumber } of (await other('queryTimedConfig', { deviceId, number: 0 })).obj!)
        await other('setTimedConfig', { deviceId, operation: 2, config: { timerNumber } });
    },
  },
  "the keys that a remote has in its maker's app": {
    wanted: ['Remote', 'orviboself'],
    shows: (page) => page.locator('body'),
    before: /Fan off/,
    after: /Fan light/,
    change: (other, { deviceId }) => other('initDeviceFun', { deviceId }),
  },
  "a wireless knob's bindings": {
    wanted: ['Knob', 'panel_knob_4', { wirelessTag: 1, lastTag: 0 }],
    route: 'RotatePanelScreen',
    shows: (page) => tileOf(page, 'Knob - Key 1'),
    before: /Not bound/,
    after: /Floor lamp/,
    change: (other, knob, home, world) =>
      other('savePanelBindDevices', {
        deviceId: keysOf(world, home, knob)[0]!.deviceId,
        ids: [home.devices.find(({ name }) => name === 'Floor lamp')!.deviceId],
        bindType: 6,
        bindKey: '',
        triggerFunNo: 'rotate',
        actionFunNo: 'bright',
      }),
  },
  "a wireless panel's relays": {
    wanted: ['Panel', 'panel_4_3', { wirelessTag: 1, lastTag: 0 }],
    route: 'WirelessPanelScreen',
    shows: (page) => tileOf(page, 'Key 1'),
    before: /Relay 1/,
    after: /Bind Relay/,
    change: (_, panel, home, world) => (keysOf(world, home, panel)[0]!.properties.p_relay_bind_eid = '00'),
  },
};

for (const [what, { wanted, route = 'DeviceDetail', shows, before, after, change }] of Object.entries(visits))
  test(`a page to which one returns shows what another phone has changed: ${what}`, async ({ page, home }) => {
    const [device] = placeDevices(home, wanted);
    await openFor(page, device, route);
    await expect(shows(page)).toContainText(before);
    await button(page, 'Settings').click();
    await expect(page).toHaveURL(/DeviceSetting/);
    await change(await otherPhone(home), device, home.world.homes[0]!, home.world);
    await button(page, 'Back').click();
    await expect(shows(page)).toContainText(after);
  });

test('a page to which one returns is as it was left: its tab, also when the phone was turned meanwhile, and the place of its list', async ({
  page,
  home,
}) => {
  const [lamp] = placeDevices(home, ['Lamp', 'templight']);
  await openFor(page, lamp, 'DeviceDetail');
  await page.getByRole('tab', { name: 'Scene' }).click();
  const none = page.getByText('No scenes yet');
  for (const size of [
    { width: 812, height: 375 },
    { width: 375, height: 812 },
  ]) {
    await expect(none).toBeInViewport();
    await button(page, 'Settings').click();
    await expect(page).toHaveURL(/DeviceSetting/);
    await page.setViewportSize(size);
    await button(page, 'Back').click();
  }
  await expect(none).toBeInViewport();
  await expect(page.getByRole('tab', { name: 'Scene' })).toHaveAttribute('aria-selected', 'true');

  await signIn(page, undefined, 'SceneLogScreen');
  const details = page.getByText('Look up Detail');
  const last = details.nth(20);
  await last.scrollIntoViewIfNeeded();
  await last.click();
  await expect(page).not.toHaveURL(/SceneLogScreen/);
  await button(page, 'Back').click();
  await expect(last).toBeInViewport();
});
