import { expect, test } from 'vitest';
import { makeDevices } from '../../simulator/device/make';
import { onBothPhones } from './app';
import { nameOf, type View } from './host/views';

onBothPhones((app, os) => {
  const endOf = (view: View) => app.boxOf(view).pageY + app.boxOf(view).height;

  test('a name can be written in Chinese, and is saved with the correction that comes with the return key', async () => {
    await app.open('VoiceName', { deviceId: app.idOf('Floor lamp') });
    for (const [write, alias] of [
      [() => app.compose('Add alias', 'deng', '灯'), '灯'],
      [() => app.type('Add alias', 'Kitche'), 'Kitchen'],
    ] as const) {
      await app.press('button', 'Add');
      await write();
      await app.pressReturn('Add alias', alias.slice(6));
      await expect.poll(app.texts).toContain(alias);
    }
  });

  test('a number that is typed takes the place of the old one', async () => {
    const [blind] = makeDevices(app.home.world, 'daynightcurtain', 'Blind');
    app.home.world.homes[0]!.devices.push(blind);
    await app.open('DeviceDetail', { deviceId: blind.deviceId });
    await app.press('button', 'Edit: Day curtain position');
    await app.type('Day curtain position', '50');
    expect(await app.textIn('Day curtain position')).toBe('50');
    // The box has risen softly with the keyboard.
    expect(endOf(await app.find('button', 'OK'))).toBeLessThanOrEqual(app.keyboardEdge());
    expect(app.transitions).toContainEqual(['paddingBottom', 0, app.hardware.screen.window.height - app.keyboardEdge()]);
    await app.press('button', 'OK');
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ funVal: '50' });
  });

  test("number keys may type the digits of the phone's language", async () => {
    await app.open('YsDoorAccessCardEditScreen', { deviceId: app.idOf('Front door') });
    for (const typed of ['٤٨', '۲۹', '၁၃']) await app.type('Password', typed);
    expect(await app.textIn('Password')).toBe('482913');
  });

  test.runIf(os === 'ios')('number keys bring their "OK"', async () => {
    // An iPhone makes each field from one that has closed, and sets only what differs. So the name is there for all of one line, and no others.
    await app.open('FeedBackScreen');
    const keyOf = async (name: string) => (await app.find('textbox', name)).props.inputAccessoryViewButtonLabel;
    expect(await keyOf('Contact number')).toBe('OK');
    expect(await keyOf('Problem description')).toBeUndefined();
  });

  test.runIf(os === 'ios')("the keys for a Wi-Fi's password make no curly quotes, also while it is shown", async () => {
    await app.open('AddGatewayScreen');
    await app.press('button', 'I have reset it');
    await app.type('Please enter the barcode', 'QGW20260000002');
    await app.press('button', 'Next');
    await app.press('radio', 'Wireless');
    await app.press('button', 'OK');
    const keys = async () => (await app.find('textbox', 'Please enter the Wi-Fi password')).props.keyboardType;
    expect(await keys()).toBe('ascii-capable');
    await app.press('switch', 'Show password');
    expect(await keys()).toBe('ascii-capable');
  });

  test('the keyboard covers neither what opens nor what is said while one types', async () => {
    await app.open('AuthSaveScreen');
    await app.type('Phone number', '13800000000');
    const pageEnd = () => endOf(app.nativeView(/ScrollView$/)!);
    expect(pageEnd()).toBe(app.keyboardEdge());
    await app.press('button', 'Invite');
    await app.see('Please select a home');
    expect(endOf(app.all('status')[0]!)).toBeLessThan(app.keyboardEdge());

    const rows = app.all('button').map(nameOf);
    await app.press(
      'button',
      rows.find((name) => name.startsWith('Start time')),
    );
    const { window, insets } = app.hardware.screen;
    expect(endOf(await app.find('dialog'))).toBe(window.height - insets.bottom);
    expect(app.keyboardEdge()).toBe(window.height);
    await app.press('button', 'Cancel');
  });

  test('the first tap after a search counts', async () => {
    await app.open('AllScenePage');
    await app.press('textbox', 'Search');
    await app.press('button', 'Good night');
    await expect.poll(() => app.lastLogged('scene')).toBeDefined();
  });
});
