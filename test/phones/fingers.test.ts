import { expect, onTestFinished, test } from 'vitest';
import type { PageType } from '#/device/kinds';
import { addDevice, removeDevice } from '../../simulator/changes';
import { makeDevices } from '../../simulator/device/make';
import { roomsOf } from '../../simulator/world';
import { onBothPhones } from './app';
import { sideways, upright } from './host/hardware';
import { flatten } from './host/views';

/** What the recogniser of speech was last told. */
let speech = '';
const BaiduSDKBridge = Object.fromEntries(['start', 'stop', 'cancel'].map((operation) => [operation, () => (speech = operation)]));
const options = { hardware: { bridges: { BaiduSDKBridge } } };

onBothPhones((app, os) => {
  async function openNew(kind: PageType, values = {}) {
    const [device] = makeDevices(app.home.world, kind, kind, { values });
    app.home.world.homes[0]!.devices.push(device);
    await app.open('DeviceDetail', { deviceId: device.deviceId });
    return device.deviceId;
  }

  test('on a page that scrolls, an input of a matrix and a swipe over the gesture pad go where the finger goes', async () => {
    await app.rotate({ ...upright, window: { ...upright.window, height: 440 } });
    onTestFinished(() => app.rotate(upright));
    await openNew('common_vm');
    const input = await app.find('button', 'Video input 3');
    const output = await app.find('button', 'Cinema: Laptop');
    const from = app.boxOf(input);
    const to = app.boxOf(output);
    await app.drag(input, to.pageX - from.pageX, to.pageY - from.pageY);
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ funNo: 'output2', funVal: '3' });
    expect(app.boxOf(output)).toEqual(to);

    await openNew('samsung_tv');
    await app.press('button', 'Use gestures');
    await app.drag(await app.find('button', 'Use gestures'), 0, -60);
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ funNo: 'keyclick', funVal: '3' });
  });

  test('a volume bar and a switch keep a finger that drifts', async () => {
    await app.drag(await app.find('slider', 'Volume'), -100, 12);
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ deviceId: app.idOf('Speaker'), funNo: 'vol' });
    await app.open('SystemSettingScreen');
    await app.rotate(sideways);
    onTestFinished(() => app.rotate(upright));
    await app.drag(await app.find('switch', 'Home Recommend'), 30, 12);
    expect((await app.find('switch', 'Home Recommend')).props.accessibilityState).toMatchObject({ checked: true });
  });

  test('a volume bar, a switch and a spoken command stay with their finger when the other hand touches the screen', async () => {
    const volume = await app.find('slider', 'Volume');
    const { pageX, pageY, width, height } = app.boxOf(volume);
    const from = { x: pageX + width * 0.2, y: pageY + height / 2 };
    await app.drag(volume, width * 0.1, 0, from, await app.find('tab', 'Mine'));
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ deviceId: app.idOf('Speaker'), funNo: 'vol' });
    // Of 255.
    expect(Number((await app.lastLogged('control'))?.funVal)).toBeLessThan(90);

    await app.open('SystemSettingScreen');
    await app.drag(await app.find('switch', 'Home Recommend'), 30, 0, undefined, await app.find('button', 'Back'));
    expect((await app.find('switch', 'Home Recommend')).props.accessibilityState).toMatchObject({ checked: true });

    await app.open('SpeakScreen');
    await app.drag(await app.find('button', 'Speak'), 2, 0, undefined, await app.find('switch', 'Home broadcast'));
    expect(speech).toBe('stop');
  });

  test.runIf(os === 'ios')('a thumb that rests on the edge closes no page while the other hand taps', async () => {
    await app.openDevice('Floor lamp');
    const isOnEdge = ({ pageX, width, height }: ReturnType<typeof app.boxOf>) => pageX === 0 && width > 0 && width < 20 && height > 300;
    const edge = flatten(app.nativeView(/Root/)!).find((view) => isOnEdge(app.boxOf(view)))!;
    await app.drag(edge, 0, 1, undefined, await app.find('button', 'More'));
    expect(app.all('button', 'More')).toHaveLength(1);
  });

  test('a button takes a finger that trembles while its page still slides in', async () => {
    await app.open('SystemSettingScreen');
    const back = await app.find('button', 'Back');
    const { pageX, pageY } = app.boxOf(back);
    // Until the slide has ended, React Native measures the button where the page came from, here 400 points further right.
    await app.drag(back, 2, 0, { x: pageX + 10 - 400, y: pageY + 10 });
    await app.until('the page to close', () => app.all('button', 'Back').length === 0);
    expect(app.texts()).toContain('Maple House');
  });

  test.runIf(os === 'android')('a list takes taps again after the phone has taken away the finger that stopped it', async () => {
    await app.open('Room');
    await app.find('button', 'Audiovisual');
    const list = app.nativeView(/^RCTScrollView$/)!;
    // The gesture for Home or Back began on the rolling list. Android then tells neither the end of its roll nor that of the drag.
    await app.send(list, 'topMomentumScrollBegin', {});
    await app.send(list, 'topScrollBeginDrag', {});
    await app.press('button', 'Audiovisual');
    await expect.poll(() => app.lastLogged('click')).toMatchObject({ page: 'RoomDetailScreen' });
  });

  test('a slider at its least follows the finger, and the page stays', async () => {
    const deviceId = await openNew('commonpoweramp', { switch: 'true', vol: '0' });
    const slider = await app.find('slider', 'Volume');
    const { pageX, pageY, height } = app.boxOf(slider);
    await app.drag(slider, 120, 0, { x: pageX + 10, y: pageY + height / 2 });
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ deviceId, funNo: 'vol' });
    expect(app.all('slider', 'Volume')).toHaveLength(1);
  });

  test('a page turns again after the speaker on which a finger held it was deleted', async () => {
    const { simulation, world } = app.home;
    const home = world.homes[0]!;
    const { structId: roomId } = roomsOf(home).find(({ structName }) => structName === 'Study')!;
    const [speaker] = makeDevices(world, 'defaultmusic', 'Old speaker', { roomId, values: { switch: 'true' } });
    addDevice(simulation, home, speaker);
    await app.open('RoomDetailScreen', { roomId });
    const isHeld = () => flatten(app.nativeView(/Root/)!).some(({ props }) => props.pagingEnabled && props.scrollEnabled === false);
    const dragged = app.drag(await app.find('slider', 'Volume'), 60, 0);
    await app.until('the finger to hold the page', isHeld);
    removeDevice(simulation, home, speaker);
    await dragged;
    await expect.poll(() => app.all('slider', 'Volume')).toEqual([]);
    expect(isHeld()).toBe(false);
  });

  test('a finger beside an open menu moves nothing below it', async () => {
    await openNew('defaultaircon', { switch: 'true', settemp: '23' });
    const dial = await app.find('slider', 'Set temperature');
    const { pageX, pageY, width } = app.boxOf(dial);
    const knob = { x: pageX + width / 2, y: pageY + 30 };
    await app.drag(dial, 60, 20, knob);
    await expect.poll(() => app.lastLogged('control')).toMatchObject({ funNo: 'settemp' });
    const sent = await app.lastLogged('control');
    await app.press('button', 'Select mode: Manual');
    await app.drag(await app.find('menu'), -60, 20, { x: knob.x + 60, y: knob.y + 20 });
    expect(await app.lastLogged('control')).toEqual(sent);
  });

  test('with a screen reader one press of the talk button starts a command, and the next sends it', async () => {
    await app.open('SpeakScreen');
    for (const [press, next, busy] of [
      ['Speak', 'Send', true],
      ['Send', 'Speak', false],
    ] as const) {
      await app.doubleTap('button', press);
      expect((await app.find('button', next)).props.accessibilityState).toMatchObject({ busy });
    }
  });

  test('a list in a sheet scrolls down and up again, and only a pull from its top closes the sheet', async () => {
    await app.open('AllScenePage');
    // So low that the filter's rooms don't fit.
    await app.rotate({ ...sideways, window: { ...sideways.window, height: 260 } });
    onTestFinished(() => app.rotate(upright));
    await app.press('button', 'Filter');
    const chip = await app.find('checkbox', 'Study');
    for (const way of [-150, 60]) await app.drag(chip, 0, way);
    expect(app.all('dialog')).toHaveLength(1);
    await app.drag(chip, 0, 120);
    // Android's list keeps the finger even at its top.
    await app.drag(os === 'ios' ? chip : await app.find('button', 'OK'), 0, 120);
    await app.until('the sheet to close', () => app.all('dialog').length === 0);
  });
}, options);
