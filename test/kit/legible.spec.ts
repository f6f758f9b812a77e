import { roomsOf } from '../../simulator/world';
import { inspectorOf } from '../showroom/inspect';
import { addressOf } from '../support/browser';
import { expect, signIn, test } from '../support/fixture';
import { faintTexts } from '../support/legible';

/** Screens that open by their address. ROOM, SCENE and DEVICE stand for ids of the demo home. */
const signedIn = {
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

// High enough for most lists.
test.slow();
test.use({ reducedMotion: 'reduce', deviceScaleFactor: 1, viewport: { width: 375, height: 1400 } });

for (const [name, routes] of Object.entries(signedIn)) {
  test(`every text can be read in both themes: ${name}`, async ({ page, home }) => {
    const inspect = inspectorOf(page);
    const [{ scenes, devices }] = home.world.homes as [(typeof home.world.homes)[0]];
    const ids = { ROOM: roomsOf(home.world.homes[0]!)[0]!.structId, SCENE: scenes[0]!.sceneId, DEVICE: devices[0]!.deviceId };
    const faint: string[] = [];
    await signIn(page);
    for (const route of routes) {
      await page.goto(
        addressOf(
          home.url,
          route.replace(/ROOM|SCENE|DEVICE/, (key) => ids[key as keyof typeof ids]),
        ),
      );
      await inspect();
      faint.push(...(await faintTexts(page)).map((text) => `${route}: ${text}`));
    }
    expect(faint).toEqual([]);
  });
}

test('every text can be read in both themes: sign-in', async ({ page, home }) => {
  const inspect = inspectorOf(page);
  const faint: string[] = [];
  for (const route of ['Login', 'Register', 'ForgetPwd']) {
    await page.goto(addressOf(home.url, route));
    await inspect();
    faint.push(...(await faintTexts(page)).map((text) => `${route}: ${text}`));
  }
  expect(faint).toEqual([]);
});
