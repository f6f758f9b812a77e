import { wirelessDimmer } from '../../simulator/device/properties';
import { button } from '../support/account';
import { placeDevices, type WantedDevice } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { follow } from '../support/follow';
import { cutLetters, cutWords, unreachable } from '../support/reach';
import { tileOf } from '../support/tiles';
import { inspectorOf } from './inspect';

const screens = {
  tabs: ['Home', 'Room', 'Category', 'Mine'],
  tools: ['RunDeviceScreen', 'WeatherDetail', 'SearchScreen', 'SpeakScreen', 'NoticeScreen', 'VoiceManageScreen'],
  home: ['HomeListScreen', 'HomeManageScreen', 'AddHomeScreen', 'HomeInviteMemberScreen', 'HomeMemberManageScreen'],
  rooms: ['FloorManagementScreen', 'RoomManagementScreen', 'AuthListScreen', 'HomePageDeviceConfigScreen'],
  scenes: ['AllScenePage', 'AddSceneScreen', 'SceneSettingsList', 'AllTempScene', 'CircRhythmScreen', 'VariableScreen'],
  settings: ['PersonInfoScreen', 'SystemSettingScreen', 'HomeSettingScreen', 'NoticeSettingScreen', 'FeedBackScreen'],
  devices: ['AddDeviceScreen', 'VirtualDeviceList', 'WirelessDeviceListScreen', 'NetworkManagement'],
};

test.use({ reducedMotion: 'reduce', deviceScaleFactor: 1 });
test.slow();

for (const [area, routes] of Object.entries(screens)) {
  test(`on the main screens every control can be reached at each size, and large words fit: ${area}`, async ({ page }) => {
    const inspect = inspectorOf(page);
    const problems: string[] = [];
    await signIn(page);
    for (const route of routes) {
      await test.step(route, async () => {
        await follow(page, route);
        await inspect();
        const found = [...(await unreachable(page)), ...(await cutWords(page))];
        problems.push(...found.map((problem) => `${route}: ${problem}`));
      });
    }
    expect(problems).toEqual([]);
  });
}

test('Burmese, Khmer and Lao letters keep the signs above and below them', async ({ page }) => {
  const problems: string[] = [];
  await signIn(page);
  for (const language of ['my', 'km', 'lo']) {
    await page.evaluate((code) => localStorage.setItem('settings.@lng', code), language);
    await page.goto('/phone/NoticeSettingScreen');
    await expect(page.getByRole('heading')).toHaveText(/[^\x20-\x7e]/);
    problems.push(...(await cutLetters(page)));
  }
  expect(problems).toEqual([]);
});

test('in device settings every control can be reached at each size, and large words fit', async ({ page, home }) => {
  const inspect = inspectorOf(page);
  const problems: string[] = [];
  const [dimmer] = placeDevices(home, ['Dimmer', 'ajustlight', wirelessDimmer()]);
  await signIn(page);
  for (const route of ['DeviceSetting', 'DevicePropertySetting']) {
    await follow(page, `${route}?deviceId=${dimmer.deviceId}`);
    await inspect();
    problems.push(...(await unreachable(page)), ...(await cutWords(page)));
  }
  expect(problems).toEqual([]);
});

const off = { values: { switch: 'false' } };

/** What one opens a device for, and must see in landscape without a scroll. */
const inSight = {
  '812x375': [
    [['Beamer', 'commonprojector', off], 'Turn on'],
    [['Receiver', 'defaultpoweramp', off], 'Turn on'],
    [['Lamp', 'templight', off], 'Turn on', 'Brightness 0%'],
    [['Dryer', 'kavra_dryer', { values: { switch: 'true' } }], 'Power off'],
    ['Air conditioner', 'Turn off'],
    ['Alarm', 'Armed away', 'Armed at home'],
    [['Dishes', 'kavra_dish_washer'], 'Disinfecting wash', 'Eco wash'],
    [['Keys', 'panel_8_1'], 'Key 1'],
    [['Door', 'defaultlock'], 'Unlock'],
    [['Valve', 'eletap', off], 'Turn on'],
  ],
  '667x375': [[['Door', 'defaultlock'], 'Unlock']],
  '1180x820': [
    [['Air', 'defaultaircon', off], 'Turn on'],
    [['TV', 'bolian_tv'], 'Up', 'Down', 'Volume+', 'Volume-'],
    [['Beamer', 'commonprojector', off], 'Turn on'],
    [['Drapes', 'double_curtain'], 'Open', 'Close'],
    [['Keys', 'panel_8_1'], 'Key 1', 'Key 2', 'Key 3'],
  ],
} satisfies Record<string, [WantedDevice, ...string[]][]>;

for (const [size, table] of Object.entries(inSight)) {
  test(`at ${size} a device's page shows its main keys without a scroll`, async ({ page, home }) => {
    const devices = placeDevices(home, ...table.map(([device]) => device));
    const [width = 0, height = 0] = size.split('x').map(Number);
    await page.setViewportSize({ width, height });
    for (const [index, { name, deviceId }] of devices.entries())
      await test.step(name, async () => {
        await signIn(page, undefined, `DeviceDetail?deviceId=${deviceId}`);
        for (const key of table[index]!.slice(1) as string[])
          await expect(
            button(page, key)
              .or(page.getByText(key, { exact: true }))
              .first(),
          ).toBeInViewport({ ratio: 1 });
      });
  });
}

test("a room's page shows its devices in landscape", async ({ page, home }) => {
  const [{ roomId }] = placeDevices(home, ['Lamp', 'templight']);
  await page.setViewportSize({ width: 812, height: 375 });
  await signIn(page, undefined, `RoomDetailScreen?roomId=${roomId}`);
  await expect(tileOf(page, 'Lamp')).toBeInViewport({ ratio: 0.3 });
});

test('a control that is cut or lies under another counts as out of reach, one in a list that scrolls does not', async ({ page }) => {
  await page.setContent(`
    <div style="height: 100px; overflow: hidden"><button role="button" style="margin-top: 80px; height: 50px">Cut</button></div>
    <div style="height: 100px; overflow: auto"><button role="button" style="margin-top: 300px; height: 50px">Scrolled to</button></div>
    <div style="position: relative; height: 50px">
      <button role="button" style="width: 100px; height: 50px">Covered</button>
      <button role="button" style="position: absolute; left: 0; width: 90px; height: 50px">Cover</button>
    </div>`);
  const problems = await unreachable(page);
  expect(problems).toEqual(expect.arrayContaining(['at 375x667 "Cut" is cut by 30 points', 'at 375x667 "Covered" is under "Cover"']));
  expect(problems.join()).not.toMatch(/Scrolled to|"Cover" is/);
});

test('a word counts as cut when its box is too low for it, and as broken when it goes on in the next line', async ({ page }) => {
  await page.setContent(`
    <div style="height: 10px; overflow: hidden; font: 20px/24px sans-serif">Low</div>
    <div style="width: 60px; word-break: break-all; font: 20px/24px sans-serif">A long Appearance</div>
    <div style="height: 24px; overflow: hidden; font: 20px/24px sans-serif">Whole<br>unseen</div>
    ${['46%', 'Temperature', 'The long name of a lamp'].map((text) => `<div style="width: 30px; overflow: hidden; white-space: nowrap; text-overflow: ellipsis">${text}</div>`).join('')}`);
  expect(await cutWords(page)).toEqual(['"Low" is cut', '"Appearance" is broken', '"46%" ends in dots', '"Temperature" ends in dots']);
});
