import { expect, onTestFinished, test } from 'vitest';
import { makeDevices } from '../../simulator/device/make';
import { addShowroom } from '../../simulator/homes/showroom';
import { onBothPhones } from './app';
import { sideways, upright } from './host/hardware';
import { nameOf, type View } from './host/views';

onBothPhones((app) => {
  const isSelected = ({ props }: View) => (props.accessibilityState as { selected?: boolean } | undefined)?.selected;
  const openPage = () => app.all('tab').flatMap((tab) => (isSelected(tab) ? nameOf(tab) : []))[0];
  /** Drags the row of discs on a room's card from the gap before one, for a disc would take a slow finger for a long press. */
  async function dragRow(room: string, disc: string, right: number) {
    const { pageX, pageY } = app.boxOf(await app.find('button', disc));
    await app.drag(await app.find('group', room), right, 0, { x: pageX - 5, y: pageY + 10 });
  }
  const leftOf = async (name: string) => app.boxOf(await app.find('button', name)).pageX;

  test('on a page that a swipe turns, a row scrolls first, and one that fits leaves the finger to the page', async () => {
    const home = app.home.world.homes[0]!;
    const [airCon] = makeDevices(app.home.world, 'defaultaircon', 'Air con', { roomId: home.floors[0]!.rooms[0]!.structId });
    home.devices.push(airCon);
    await app.open('DeviceDetail', { deviceId: airCon.deviceId });
    await app.open('Room');
    await app.press('switch', 'Grid layout');
    const before = await leftOf('Audiovisual');
    await dragRow('Lounge', 'Audiovisual', -60);
    expect(await leftOf('Audiovisual')).toBeLessThan(before);
    expect(openPage()).toBe('Ground floor');
    await dragRow('Kitchen', 'Background Music, On', -200);
    expect(openPage()).toBe('Upstairs');
  });

  test.each([
    ['Room', 'Upstairs', 'Bedroom'],
    ['AllScenePage', 'Auto', 'Light on the stairs'],
  ])('when the phone is turned, %s stays at its page %s', async (route, page, button) => {
    await app.open(route);
    await app.press('tab', page);
    onTestFinished(() => app.rotate(upright));
    await app.rotate(sideways);
    expect(openPage()).toBe(page);
    expect(await leftOf(button)).toBeGreaterThan(0);
    expect(await leftOf(button)).toBeLessThan(100);
  });

  test('in a home with one floor, the rooms follow a finger that moves up aslant', async () => {
    const { homeId, devices, floors } = addShowroom(app.home.simulation);
    await app.open('DeviceDetail', { hId: homeId, deviceId: devices[0]!.deviceId });
    await app.open('Room');
    const room = await app.find('button', floors[0]!.rooms[2]!.structName);
    const before = app.boxOf(room).pageY;
    await app.drag(room, 60, -60);
    expect(app.boxOf(room).pageY).toBeLessThan(before - 40);
  });
});
