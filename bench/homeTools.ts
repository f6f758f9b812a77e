import { chromium } from '@playwright/test';
import { UnitType } from '#/service/main';
import { makeDevices } from '../simulator/device/make';
import { roomsOf, type World } from '../simulator/world';
import { addressOf, phone, storeLogin } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

const CARDS = 100;
const kinds = ['templight', 'colorlight', 'defaultaircon', 'defaultplug', 'defaultlight', 'defaulthorcurtain', 'sonos'] as const;

/** Drags the first of 100 mixed cards across the screen, and then holds it at the lower edge while the list scrolls. */
export default async function homeTools(origin: string, world: World): Promise<Figures> {
  const home = world.homes[0]!;
  const roomId = roomsOf(home)[0]!.structId;
  const scenes = home.scenes.map(({ sceneId }) => ({ type: UnitType.scene, uuid: sceneId }));
  const before = home.favourites;
  home.favourites = [];
  for (let index = 0; home.favourites.length < CARDS; index++) {
    const made = makeDevices(world, kinds[index % kinds.length]!, `Card ${index}`, { roomId });
    home.devices.push(...made);
    home.favourites.push({ type: UnitType.device, uuid: made[0].deviceId }, ...(index % 7 === 4 ? scenes.splice(0, 2) : []));
  }

  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage(phone);
  await storeLogin(page, origin);
  await page.goto(addressOf(origin, 'Home'));
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  const card = page.getByRole('checkbox', { name: 'Card 0', exact: true });
  await card.waitFor();
  await page.waitForTimeout(4000);
  await slowDown(page);

  const input = await page.context().newCDPSession(page);
  const finger = (type: 'touchStart' | 'touchMove', x: number, y: number) =>
    input.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] });
  await finger('touchStart', 100, 120);
  await page.waitForTimeout(1500);
  const dragging = await countFrames(page, async () => {
    for (let step = 0; step <= 240; step++) await finger('touchMove', 190 - 90 * Math.cos(step / 20), 120 + step * 2.4);
  });
  const scrolling = await countFrames(page, () => page.waitForTimeout(8000));
  await input.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await page.waitForTimeout(2000);
  await browser.close();

  const dragged = home.devices.find(({ name }) => name === 'Card 0')!;
  const place = home.favourites.findIndex(({ type, uuid }) => type === UnitType.device && uuid === dragged.deviceId);
  home.favourites = before;
  if (place < 10) throw new Error(`The card came only to place ${place}.`);
  return { [`dragging one of ${CARDS} cards; phone`]: dragging, 'holding it at the edge while the list scrolls; phone': scrolling };
}
