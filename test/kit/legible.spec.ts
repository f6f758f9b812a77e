import { roomsOf } from '../../simulator/world';
import { inspectorOf } from '../showroom/inspect';
import { button } from '../support/account';
import { addressOf } from '../support/browser';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { follow } from '../support/follow';
import { faintTexts } from '../support/legible';
import { cutWords, unreachable } from '../support/reach';

/** Screens that open by their address. ROOM, SCENE and DEVICE stand for ids of the demo home. */
const screens = {
  'sign-in': ['Login', 'Register', 'ForgetPwd'],
  tabs: ['Home', 'Room', 'Category', 'Mine', 'RunDeviceScreen', 'WeatherDetail'],
  rooms: ['RoomDetailScreen?roomId=ROOM', 'RoomSetting?roomId=ROOM', 'RoomScreenSetting', 'CategoryDetail?id=15', 'SearchScreen'],
  scenes: ['AllScenePage', 'AddSceneScreen', 'AddSceneScreen?sceneId=SCENE', 'SceneSettingsList?sceneId=SCENE', 'AllTempScene'],
  notices: [
    'NoticeScreen',
    'NoticeSettingScreen',
    'NoticeDisturbScreen',
    'SystemNoticeScreen',
    'SceneLogScreen',
    'DeviceLog?deviceId=DEVICE',
  ],
  account: ['PersonInfoScreen', 'SystemSettingScreen', 'HomeSettingScreen', 'VoiceManageScreen', 'ModifyPwd', 'CallPurchaseLog'],
  homes: [
    'HomeListScreen',
    'HomeManageScreen',
    'HomeMemberManageScreen',
    'FloorManagementScreen',
    'RoomManagementScreen',
    'AuthListScreen',
  ],
  support: ['AfterSaleScreen', 'FeedBackScreen', 'PurchaseServiceScreen', 'HomePageDeviceConfigScreen', 'HomeDeviceQuickConfigScreen'],
  adding: [
    'WirelessDeviceListScreen',
    'GroupDeviceManageScreen',
    'AddGatewayScreen',
    'ThirdCloudDeviceSelectAddScreen',
    'FindDeviceScreen',
  ],
  widgets: ['DeviceConfigActivity?pageName=widgetConfigure&appWidgetId=1&widgetType=device'],
};

test.slow();
// High enough for most lists.
test.use({ reducedMotion: 'reduce', deviceScaleFactor: 1, viewport: { width: 375, height: 1400 } });

for (const [name, routes] of Object.entries(screens)) {
  test(`every text can be read in both themes: ${name}`, async ({ page, home }) => {
    const inspect = inspectorOf(page);
    const [first] = home.world.homes;
    const ids = { ROOM: roomsOf(first!)[0]!.structId, SCENE: first!.scenes[0]!.sceneId, DEVICE: first!.devices[0]!.deviceId };
    const faint: string[] = [];
    if (name !== 'sign-in') await signIn(page);
    for (const route of routes) {
      const address = route.replace(/ROOM|SCENE|DEVICE/, (key) => ids[key as keyof typeof ids]);
      // The first need nobody signed in, the others are a window of their own.
      if (name === 'sign-in' || name === 'widgets') await page.goto(addressOf(home.url, address));
      else await follow(page, address);
      await inspect();
      faint.push(...(await faintTexts(page)).map((text) => `${route}: ${text}`));
    }
    expect(faint).toEqual([]);
  });
}

for (const turn of ['odd', 'even']) {
  test(`every text can be read in both themes, and every key reached at each size: questions, ${turn} rows`, async ({ page }) => {
    const inspect = inspectorOf(page);
    const problems: string[] = [];
    await signIn(page, undefined, 'Gallery?section=asking');
    const rows = page.getByRole('group').getByRole('button');
    await rows.first().waitFor();
    for (let index = turn === 'odd' ? 0 : 1; index < (await rows.count()); index += 2) {
      const question = await rows.nth(index).innerText();
      await rows.nth(index).click();
      await inspect();
      const found = [...(await faintTexts(page)), ...(await unreachable(page)), ...(await cutWords(page))];
      problems.push(...found.map((problem) => `${question.trim()}: ${problem}`));
      // Behind a question the rows are out of reach, and several may lie on each other.
      while (await page.getByRole('dialog').or(page.getByRole('alertdialog')).count()) await page.keyboard.press('Escape');
      await rows.first().waitFor();
    }
    expect(problems).toEqual([]);
  });
}

test('every text can be read in both themes: sheets in the colour of their page', async ({ page, home }) => {
  const [fridge, fan, air] = placeDevices(
    home,
    ['Fridge', 'kavra_fridge'],
    ['Fan', 'stfreshair', { values: { switch: 'true' } }],
    ['Air', 'defaultaircon', { values: { switch: 'true', mode: '1' } }],
  );
  const faint: string[] = [];
  for (const [{ deviceId }, key] of [
    [fridge, /^Cold storage/],
    [fan, /^Air box status/],
    [air, /^Air direction/],
  ] as const) {
    await signIn(page, undefined, `DeviceDetail?deviceId=${deviceId}`);
    await button(page, key).click();
    await page.getByRole('dialog').waitFor();
    faint.push(...(await faintTexts(page)));
  }
  expect(faint).toEqual([]);
});

test('the measure finds faint texts, and only those that are painted', async ({ page }) => {
  await page.setContent(`
    <meta name="viewport" content="width=device-width" />
    <body style="margin: 0; font: 16px sans-serif; color: #333; background: #FFF">
      <script>
        const dark = matchMedia('(prefers-color-scheme: dark)');
        dark.onchange = () => (document.documentElement.style.colorScheme = dark.matches ? 'dark' : 'light');
        dark.onchange();
      </script>
      <p>readable</p>
      <p style="color: #999">faint</p>
      <p style="color: #FFF">unseen</p>
      <p style="color: #8C8C8C; font-size: 24px">large</p>
      <p style="opacity: 0.7">switched off</p>
      <p style="opacity: 0.3">too far off</p>
      <p style="color: #FFF; background: linear-gradient(90deg, #000 50%, #EEE 50%); width: max-content">half on dark, half on light</p>
      <div style="opacity: 0.7"><p style="color: #101010; background: #4AB9A1">switched off button</p></div>
      <div style="height: 20px; overflow: hidden">kept<p style="color: #999">cut off</p></div>
      <div style="position: relative; color: #999">covered<div style="position: absolute; inset: 0; background: #FFF"></div></div>
      <input style="color: #999" value="typed" />
    </body>`);
  const found = (await faintTexts(page)).filter((text) => text.startsWith('dark')).map((text) => /"(.*)"/.exec(text)?.[1]);
  expect(found).toEqual(['faint', 'unseen', 'too far off', 'half on dark, half on light', 'typed']);
});
