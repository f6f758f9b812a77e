import type { Page } from '@playwright/test';
import { demoAccounts, expect, signIn, test } from '../support/fixture';
import { readSlots } from '#/device/appliance/gasHeaterTimers';
import { pick } from '../scenes/editor';
import { button, expectToast, field } from '../support/account';
import { placeDevices } from '../support/devices';
import { loseAnswer } from '../support/loseAnswer';
import { otherPhone } from '../support/otherPhone';
import { deviceNamed } from '../support/tiles';
import { sharesOf } from '../../simulator/cloud/guests';
import { shareRooms } from '../../simulator/homes/shares';
import type { RunningHome } from '../../simulator/server';
import { networksOf } from '../../simulator/service/pairing';

type Other = Awaited<ReturnType<typeof otherPhone>>;

type Kind = {
  route: (home: RunningHome) => string;
  /** The request that creates it, and the one that lists it. */
  paths: [create: string, list: string];
  fill: (page: Page, home: RunningHome) => Promise<unknown>;
  /** Between the two tries. */
  change: (page: Page) => Promise<unknown>;
  save: (page: Page) => Promise<unknown>;
  /** It has a fixed number of places, so that nothing can be there twice. */
  inPlaces?: true;
  /** What the home holds of this kind in the end. */
  held: (home: RunningHome, other: Other) => unknown;
  expected: unknown;
};

const press = (name: string | RegExp) => async (page: Page) => button(page, name).last().click();

async function turn(page: Page, row: RegExp, wheel: number) {
  await button(page, row).click();
  await page.getByRole('spinbutton').nth(wheel).press('ArrowUp');
  await button(page, 'OK').click();
}

async function nameVariable(page: Page, name: string) {
  await button(page, /^Variable name/).click();
  await field(page, 'Variable name').fill(name);
  await page.keyboard.press('Enter');
  await expect(button(page, /^Variable name/)).toContainText(name);
}

const kinds: Record<string, Kind> = {
  schedule: {
    route: (home) => `DeviceDetail?deviceId=${deviceNamed(home, 'Mirror light').deviceId}`,
    paths: ['/device/saveTimeScene', '/device/getDeviceTimeSceneListByDeviceId'],
    async fill(page) {
      await page.getByRole('tab', { name: 'Schedule' }).click();
      await button(page, 'Add').click();
      await button(page, 'Scheduled on').click();
      await expect(button(page, /^Repeat/)).toBeVisible();
    },
    async change(page) {
      await button(page, /^Repeat/).click();
      await button(page, 'Every day').click();
    },
    save: press('Save'),
    held: (home) => deviceNamed(home, 'Mirror light').timers?.map(({ repeatType }) => repeatType),
    expected: [0, 1],
  },
  'door password': {
    route(home) {
      const [station] = placeDevices(home, ['Street', 'akuvoxout']);
      return `AddSecret?deviceId=${station.deviceId}`;
    },
    paths: ['/akuvox/addTempKey', '/akuvox/getTempKeyList'],
    async fill(page) {
      await turn(page, /^Start time/, 4);
      await turn(page, /^End time/, 0);
      await turn(page, /^Uses/, 0);
    },
    async change(page) {
      // The form takes no second tap at once.
      await expect(page.getByRole('status')).toBeHidden();
      await turn(page, /^Uses/, 0);
    },
    save: press('Create temporary password'),
    async held(home, other) {
      const { obj } = await other('getTempKeyList', { deviceId: deviceNamed(home, 'Street').deviceId });
      return (obj as { counts: number }[]).slice(2).map(({ counts }) => counts);
    },
    expected: [2, 3],
  },
  "heater's timer": {
    route(home) {
      const [heater] = placeDevices(home, ['Boiler', 'kavra_gasheater']);
      return `GasHeaterTiming?deviceId=${heater.deviceId}`;
    },
    paths: ['/kavra/setTimedConfig', '/kavra/queryTimedConfig'],
    async fill(page) {
      await button(page, 'Add').click();
      await button(page, /^Start time/i).click();
      await pick(page, '12 h', '00 min');
      await button(page, /^End time/i).click();
      await pick(page, '13 h', '00 min');
      await button(page, /^Repeat/).click();
      await button(page, 'Every day').click();
    },
    async change(page) {
      await button(page, /^End time/i).click();
      await pick(page, '14 h', '00 min');
    },
    save: press('Save'),
    async held(home, other) {
      const { obj } = await other('queryTimedConfig', { deviceId: deviceNamed(home, 'Boiler').deviceId, number: 0 });
      return readSlots(obj).flatMap((slot) => (slot.startTimeHour === 12 ? slot.endTimeHour : []));
    },
    inPlaces: true,
    expected: [14],
  },
  variable: {
    route: () => 'AddVariableScreen',
    paths: ['/ai/addVariable', '/ai/getVariableList'],
    async fill(page) {
      await nameVariable(page, 'Visits');
      await button(page, /^Variable type/).click();
      await pick(page, 'Number');
    },
    change: async (page) => nameVariable(page, 'Guests'),
    save: press('Save'),
    held: ({ world }) => world.homes[0]!.devices.filter(({ name }) => ['Visits', 'Guests'].includes(name)).map(({ name }) => name),
    expected: ['Visits', 'Guests'],
  },
  share: {
    route: () => 'AuthSaveScreen',
    paths: ['/auth/addOrUpdateShareInfo', '/auth/getShareManageList'],
    async fill(page, { world }) {
      // Another phone shares the same home with somebody else, after this list of shares was loaded.
      await expect(field(page, 'Phone number')).toBeVisible();
      shareRooms(world, world.homes[1]!, demoAccounts[3].memberId, []);
      await field(page, 'Phone number').fill(demoAccounts[1].phone);
      await button(page, 'Home').click();
      await page.getByRole('radio', { name: 'Lakeside Villa' }).click();
      await button(page, 'OK').click();
      for (const row of [/^Rooms/, /^Categories/]) {
        await button(page, row).click();
        await page.getByRole('checkbox', { name: 'Select all', exact: true }).click();
        await button(page, 'Cancel').click();
      }
    },
    async change(page) {
      const isEndless = page.getByRole('switch', { name: 'No end date' });
      await isEndless.click();
      await expect(isEndless).toBeChecked();
    },
    save: press('Invite'),
    held: ({ world }) => [...sharesOf(world)].map(({ tel, forever }) => [tel, forever]),
    // The service refuses a second one for the same person.
    expected: [
      ['', true],
      [demoAccounts[1].phone, false],
    ],
  },
  network: {
    route: () => 'NetworkManagement',
    paths: ['/wireless/createNetInfo', '/wireless/getNetList'],
    async fill(page) {
      await button(page, 'Add network').click();
      await page.getByRole('textbox').fill('Attic');
    },
    change: async (page) => page.getByRole('textbox').fill('Cellar'),
    save: async (page) => page.keyboard.press('Enter'),
    held: ({ world }) => networksOf(world.homes[0]!).map(({ name }) => name),
    expected: ['Main network', 'Spare network', 'Attic', 'Cellar'],
  },
};

for (const [kind, { route, paths, fill, change, save, held, inPlaces, expected }] of Object.entries(kinds))
  test(`a new ${kind} whose answer is lost is told to be there before another one is made`, async ({ page, home }) => {
    await signIn(page, undefined, route(home));
    await fill(page, home);
    await loseAnswer(page, home, ...paths);
    await save(page);
    await expectToast(page, 'No answer came, but it may have worked. Check the connection');
    await home.fault();
    await change(page);
    await save(page);
    if (!inPlaces) {
      await expectToast(page, 'It seems that the first try worked. Save again to make another one');
      // Some forms take no second tap at once.
      await expect(page.getByRole('status')).toBeHidden();
      await save(page);
    }
    const other = await otherPhone(home);
    await expect.poll(async () => held(home, other)).toEqual(expected);
  });
