import { chromium, type Page } from '@playwright/test';
import { CategoryEnum } from '#/service/kinds';
import { makeDevices } from '../simulator/device/make';
import { villa } from '../simulator/homes/villa';
import { roomsOf, type World } from '../simulator/world';
import { addressOf, phone, storeLogin } from '../test/support/browser';
import { operatorOf } from '../test/support/operator';
import { watchTiles } from '../test/support/redraws';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

const LIGHTS = 100;

async function scroll(page: Page, distance: number, first: string) {
  const input = await page.context().newCDPSession(page);
  const swipe = { x: 180, y: 600, yDistance: -distance, speed: 1200, gestureSourceType: 'mouse' } as const;
  const frames = await countFrames(page, () => input.send('Input.synthesizeScrollGesture', swipe));
  const [top = -1] = await page
    .getByRole('group', { name: first, exact: true })
    .evaluateAll((all) => all.map((each) => each.getBoundingClientRect().top));
  if (top > 0) throw new Error('The list did not scroll.');
  return frames;
}

/** The Room tab and the lights' page of the home with 250 devices. All its rooms are put on one floor, and its lights filled up to 100. */
export default async function rooms(origin: string, world: World): Promise<Figures> {
  const home = world.homes.find(({ homeId }) => homeId === villa.homeId)!;
  const all = roomsOf(home);
  home.floors = [{ ...home.floors[0]!, rooms: all }];
  const lights = () => home.devices.filter(({ categoryId }) => categoryId === CategoryEnum.light);
  while (lights().length < LIGHTS)
    home.devices.push(...makeDevices(world, 'templight', `Light ${lights().length}`, { roomId: all.at(-1)!.structId }));
  const inFirstRoom = lights().filter(({ roomId }) => roomId === all[0]!.structId);
  const lamp = inFirstRoom[0]!;
  const switchTo = (on: boolean, { deviceId } = lamp) => operatorOf(origin).value({ deviceId, funNo: 'switch', funVal: String(on) });
  for (const light of inFirstRoom) await switchTo(false, light);

  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage(phone);
  await storeLogin(page, origin);
  await page.evaluate((homeId) => localStorage.setItem('settings.homeId', homeId), villa.homeId);
  await page.goto(addressOf(origin, 'Home'));
  await page.getByRole('tab', { name: 'Room' }).tap();
  await page.waitForTimeout(4000);
  await slowDown(page);

  async function redrawnByPush(on: boolean, selector: string) {
    const redrawn = await watchTiles(page, selector);
    await switchTo(on);
    await page.waitForTimeout(1500);
    const names = await redrawn();
    return { measured: names.length, unit: 'redrawn', most: 1, note: names.join(', ') } as const;
  }

  const shown = ':not([inert] *)';
  const roomTab = {
    'what one push redraws on the Room tab': await redrawnByPush(true, `[role=group] [role=button]${shown}`),
    'scrolling the Room tab; phone': await scroll(page, 2000, all[0]!.structName),
  };
  await page.getByRole('tab', { name: 'Category' }).tap();
  await page.getByRole('button', { name: 'Lighting', exact: true }).tap();
  await page.getByRole('group', { name: lamp.name }).waitFor();
  await page.waitForTimeout(4000);
  const categoryPage = {
    [`what one push redraws on a page of ${LIGHTS} lights`]: await redrawnByPush(false, `[role=group]${shown}`),
    'scrolling that page; phone': await scroll(page, 7000, lamp.name),
  };
  await browser.close();
  return { ...roomTab, ...categoryPage };
}
