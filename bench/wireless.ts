import { chromium } from '@playwright/test';
import { makeDevices } from '../simulator/device/make';
import { roomsOf, type World } from '../simulator/world';
import { phone, signedIn } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

const DEVICES = 250;
const kinds = ['templight', 'defaulthorcurtain', 'movesensor', 'defaultlight', 'commonplug'] as const;

/** The list of wireless devices, of which the home has 250. */
export default async function wireless(origin: string, world: World): Promise<Figures> {
  const home = world.homes[0]!;
  const traits = { wirelessTag: 1, lastTag: 1, instanceType: 1, wirelessNetId: '7001', roomId: roomsOf(home)[0]?.structId };
  for (let index = 0; index < DEVICES; index++)
    home.devices.push(...makeDevices(world, kinds[index % kinds.length]!, `Wireless ${index}`, traits));

  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage(phone);
  await signedIn(page, origin, undefined, 'WirelessDeviceListScreen');
  await page.getByRole('group', { name: 'Wireless 2', exact: true }).waitFor();
  await page.waitForTimeout(4000);
  await slowDown(page);

  const input = await page.context().newCDPSession(page);
  const swipe = { x: 180, y: 600, yDistance: -7000, speed: 1200, gestureSourceType: 'mouse' } as const;
  const frames = await countFrames(page, () => input.send('Input.synthesizeScrollGesture', swipe));
  await browser.close();
  return { [`scrolling ${DEVICES} wireless devices; phone`]: frames };
}
