import type { Page } from '@playwright/test';
import { button, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { faintTexts } from '../support/legible';
import { controls, deviceNamed } from '../support/tiles';
import { card, hold, openTab, roomNamed } from './support';

async function openPopup(page: Page, room: string, category: string) {
  const popup = page.getByRole('dialog', { name: category });
  await hold(card(page, room).getByRole('button', { name: category }), popup);
  return popup;
}

test("the light popup dims the room, keeps its switch, and remembers the room's colours", async ({ page, home }) => {
  const roomId = roomNamed(home, 'Bathroom').structId;
  placeDevices(home, ['Bath strip', 'colorlight', { roomId }]);
  await openTab(page, 'Room');
  const popup = await openPopup(page, 'Bathroom', 'Lighting');
  await popup.getByRole('switch', { checked: false }).tap();
  await button(popup, 'Brightness 25%').tap();
  await expect.poll(() => controls(home)).toEqual(['Bath strip switch true', 'Mirror light switch true', 'Bath strip bright 25']);
  await home.push('device_onoffline', { deviceId: deviceNamed(home, 'Mirror light').deviceId, online: false });

  await button(popup, 'Next page').tap();
  await expect(button(popup, 'Next page')).toBeDisabled();
  await button(popup, 'Choose the color').tap();
  for (const name of ['Red', 'Yellow', 'Blue', 'Orange', 'Yellow']) await page.getByRole('checkbox', { name, exact: true }).tap();
  await button(page, 'OK').tap();
  await expect(popup).toContainText('RedBlueOrange');
  await button(popup, 'Previous page').tap();
  await expect(popup.getByRole('switch')).toBeChecked();

  await page.reload();
  await page.getByRole('tab', { name: 'Room' }).tap();
  await openPopup(page, 'Bathroom', 'Lighting');
  await button(popup, 'Next page').tap();
  await button(popup, 'Blue').tap();
  await expect.poll(async () => (await controls(home)).at(-1)).toMatch(/^Bath strip rgb #0000(?!00)/);
});

test('the power key of a room follows each tap, also for lamps that the home page leaves out or that have no switch', async ({
  page,
  home,
}) => {
  const { structId: roomId } = roomNamed(home, 'Bathroom');
  home.world.homes[0]!.devices = home.world.homes[0]!.devices.filter((device) => device.roomId !== roomId);
  placeDevices(
    home,
    ['Uncounted', 'templight', { roomId, forbidStatStatus: true, values: { switch: 'true', bright: '40' } }],
    ['Level', 'ajustlight', { roomId, funs: 'bright', values: { bright: '0' } }],
  );
  await openTab(page, 'Room');
  const popup = await openPopup(page, 'Bathroom', 'Lighting');
  const key = popup.getByRole('switch');
  await expect(key).toBeChecked();
  await key.tap();
  await expect(key).not.toBeChecked();
  await expect.poll(() => controls(home)).toEqual(['Uncounted switch false']);

  // A colour temperature is thought to light the lamps, but these stay dark.
  await button(popup, 'Next page').tap();
  await button(popup, '2700K').tap();
  await button(popup, 'Previous page').tap();
  await expect(key).toBeChecked();
  await key.tap();
  await expect(key).not.toBeChecked();
  await key.tap();
  await expect(key).toBeChecked();
  await expect.poll(async () => (await controls(home)).slice(-2)).toEqual(['Uncounted switch true', 'Level bright 100']);
});

test('the power key of a room goes back when no lamp takes the brightness that should have lit it', async ({ page, home, clocks }) => {
  const { structId: roomId } = roomNamed(home, 'Bathroom');
  placeDevices(home, ['Bath lamp', 'templight', { roomId, values: { switch: 'false' } }]);
  await openTab(page, 'Room');
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  const popup = await openPopup(page, 'Bathroom', 'Lighting');
  const dim = async () => {
    await button(popup, 'Brightness 25%').tap();
    await expect(popup.getByRole('switch')).toBeChecked();
  };
  home.simulation.activity.echo.delayMs = 1000;
  home.simulation.activity.echo.next.push({ errorMsg: 'The lamp is jammed.' });
  await dim();
  await expect(popup.getByRole('switch')).not.toBeChecked();

  await home.channel({ cloud: false });
  await dim();
  await clocks.advance(5000);
  await expectToast(page, 'Control failed, please check the network');
  await expect(popup.getByRole('switch')).not.toBeChecked();
});

test('the popup steps through devices, shows half degrees, and moves both halves of a double curtain', async ({ page, home }) => {
  const on = (settemp: string) => ({ values: { switch: 'true', settemp } });
  const halves = { facts: { settemp: { step: 0.5, scale: 1 } } };
  const [, right] = placeDevices(
    home,
    ['Left unit', 'defaultaircon', on('20')],
    ['Right unit', 'jfaircons', on('26')],
    ['Warm floor', 'defaultfloorheat', { ...on('22.5'), ...halves }],
    'Terrace drapes',
  );
  await openTab(page, 'Room');
  const climate = await openPopup(page, 'Lounge', 'Air Conditioning');
  await expect(climate).toContainText(/20℃.*Left unit/);
  await button(climate, 'Previous page').tap();
  await button(climate, /warmer/i).tap();
  await expect(climate).toContainText(/27℃.*Right unit/);
  // It saves energy, and runs.
  await home.value({ deviceId: right.deviceId, funNo: 'switch', funVal: '2' });
  await expect(button(climate, /warmer/i)).toBeDisabled();
  await climate.getByRole('switch', { checked: true }).tap();
  await button(climate, 'Next page').tap();
  await expect(climate).toContainText(/20℃.*Left unit/);
  await page.keyboard.press('Escape');

  await expect(await openPopup(page, 'Lounge', 'Floor heating')).toContainText('22.5℃');
  await page.keyboard.press('Escape');

  await button(await openPopup(page, 'Lounge', 'Shades'), 'Close').tap();
  await expect
    .poll(() => controls(home))
    .toEqual([
      'Right unit settemp 27',
      'Right unit switch false',
      expect.stringMatching(/ status 2$/),
      expect.stringMatching(/ status 2$/),
    ]);
  expect(await controls(home)).not.toContain('Terrace drapes status 2');
});

test('each music host is started when the popup steps to it', async ({ page, home }) => {
  const [second] = placeDevices(
    home,
    ['Radio', 'defaultmusic', { roomId: roomNamed(home, 'Kitchen').structId, values: { vol: '45' } }],
    'Speaker',
  );
  home.world.homes[0]!.favourites = [{ type: 3, uuid: second.roomId! }];
  await openTab(page, 'Room');
  const started = async () => (await home.log()).filter(({ path }) => String(path).endsWith('syncPosition')).length;
  const popup = await openPopup(page, 'Kitchen', 'Music');
  await expect.poll(started).toBe(1);
  await button(popup, /volume up/i).tap();
  await button(popup, 'Next page').tap();
  await expect.poll(started).toBe(2);
  await expect.poll(() => controls(home)).toEqual(['Radio vol 55']);
});

test("fresh air takes a speed, and a player's volume goes to the amplifier of its room", async ({ page, home }) => {
  const roomId = roomNamed(home, 'Hall').structId;
  placeDevices(
    home,
    ['Vent', 'defaultfreshair', { roomId, values: { switch: 'false' } }],
    ['Film box', 'wdplayer', { roomId, values: { playstatus: '2' } }],
    ['Hall amp', 'defaultpoweramp', { roomId }],
  );
  await openTab(page, 'Room');
  const air = await openPopup(page, 'Hall', 'Fresh air');
  await air.getByRole('switch', { checked: false }).tap();
  await button(air, 'High').tap();
  await page.keyboard.press('Escape');

  const lookedUp = page.waitForResponse('**/player/getPageInfoV2*');
  const video = await openPopup(page, 'Hall', 'Audiovisual');
  await lookedUp;
  await button(video, 'Play').tap();
  await button(video, 'Volume up').tap();
  await expect
    .poll(() => controls(home))
    .toEqual(['Vent switch true', 'Vent windspeed 2', 'Film box playstatus 1', 'Hall amp volplus true']);
});

test('the popups offer only what a device can do', async ({ page, home }) => {
  const roomId = roomNamed(home, 'Hall').structId;
  home.world.homes[0]!.devices = home.world.homes[0]!.devices.filter((device) => device.roomId !== roomId);
  placeDevices(
    home,
    ['Roof unit', 'outaircon', { roomId }],
    ['Switched heating', 'defaultfloorheat', { roomId, funs: 'switch' }],
    ['Exchanger', 'tmsfreshair', { roomId }],
    ['Two layers', 'daynightcurtain', { roomId }],
    ['Learnt keys', 'bolian_music', { roomId }],
    ['Plain lamp', 'defaultlight', { roomId }],
  );
  await openTab(page, 'Room');
  const keys: Record<string, string[]> = {
    'Air Conditioning': ['Power'],
    'Floor heating': ['Power'],
    'Fresh air': ['Power'],
    Shades: ['Close', 'Pause', 'Open'],
    Music: [],
    Lighting: ['Previous page', 'Power', 'Next page'],
  };
  for (const [category, names] of Object.entries(keys)) {
    const popup = await openPopup(page, 'Hall', category);
    await expect
      .poll(() => popup.locator('[role=button], [role=switch]').evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel)))
      .toEqual(names);
    await expect(popup).not.toContainText('℃');
    if (category === 'Shades') await button(popup, 'Close').tap();
    await page.keyboard.press('Escape');
  }
  await expect.poll(() => controls(home)).toEqual(['Two layers day_status 2', 'Two layers night_status 2']);
});

test.describe('without a connection', () => {
  test.use({ deviceScaleFactor: 1 });

  test('every word of the popups can be read in both themes', async ({ page, home, clocks }) => {
    const { structId: roomId } = roomNamed(home, 'Hall');
    placeDevices(
      home,
      ['Resting unit', 'defaultaircon', { roomId, values: { switch: 'false' } }],
      ['Running unit', 'defaultaircon', { roomId, values: { switch: 'true' } }],
      ['Strip', 'colorlight', { roomId }],
    );
    await openTab(page, 'Room');
    await home.phone({ network: 'none' });
    await clocks.advance(20_000);
    const faint: string[] = [];
    for (const category of ['Air Conditioning', 'Lighting']) {
      const popup = await openPopup(page, 'Hall', category);
      faint.push(...(await faintTexts(page)));
      await button(popup, 'Next page').tap();
      faint.push(...(await faintTexts(page)));
      await page.keyboard.press('Escape');
    }
    expect(faint).toEqual([]);
  });
});
