import { chromium, type Page } from '@playwright/test';
import { UnitType } from '#/service/main';
import { villa } from '../simulator/homes/villa';
import type { World } from '../simulator/world';
import { addressOf, phone, storeLogin } from '../test/support/browser';
import { operatorOf } from '../test/support/operator';
import { watchTiles } from '../test/support/redraws';
import { chromiumPath } from '../tools/chromium';
import type { Figure, Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

// What runs in the page is text: the tools' compiler wraps named functions in a helper that the page doesn't have.

const PUSHES = 500;
const SECONDS = 2;

type Tap = { 'frames until it shows': number; 'ms until it is drawn': number; 'left in the same turn': boolean };

/** Frame 1 is the first after the click. */
async function timeTap(page: Page) {
  const watch = await page.evaluateHandle<{ tap: Promise<Tap> }>(`({
    tap: new Promise((done) => addEventListener('click', ({ target }) => {
      const key = target.closest('[role=switch]');
      const began = performance.now();
      const { send } = WebSocket.prototype;
      const before = key.ariaChecked;
      let frames = 0;
      let sameTurn = false;
      WebSocket.prototype.send = function (data) {
        sameTurn ||= window.event?.type === 'click';
        return send.call(this, data);
      };
      // It speaks up after all that a frame runs, just before the frame is painted.
      const beforePaint = (then) => new ResizeObserver((_, observer) => (observer.disconnect(), then())).observe(document.body);
      const look = () => {
        frames += 1;
        if (key.ariaChecked === before) return setTimeout(() => beforePaint(look));
        WebSocket.prototype.send = send;
        setTimeout(() => done({ 'frames until it shows': frames, 'ms until it is drawn': Math.round(performance.now() - began), 'left in the same turn': sameTurn }));
      };
      beforePaint(look);
    }, { once: true, capture: true })),
  })`);
  await page.getByRole('group').getByRole('switch').first().tap();
  return watch.evaluate(({ tap }) => tap);
}

/** Every second light of the home is switched on, and then dimmed in turn. */
async function burst(page: Page, origin: string) {
  const operator = operatorOf(origin);
  const { devices } = (await operator.state()).homes.find(({ homeId }) => homeId === villa.homeId)!;
  const lights = devices.filter(({ values }) => 'bright' in values).filter((_, index) => index % 2 === 0);
  for (const { deviceId } of lights) await operator.value({ deviceId, funNo: 'switch', funVal: 'true' });
  await page.waitForTimeout(1000);
  const shown = await page.getByRole('group').evaluateAll((tiles) => tiles.map(({ ariaLabel }) => ariaLabel));
  const redrawn = await watchTiles(page);
  const began = Date.now();
  const frames = await countFrames(page, async () => {
    const pushes = Array.from({ length: PUSHES * SECONDS }, async (_, index) => {
      await new Promise((wake) => setTimeout(wake, (index * 1000) / PUSHES));
      await operator.value({ deviceId: lights[index % lights.length]!.deviceId, funNo: 'bright', funVal: (index % 97) + 1 });
    });
    await Promise.all(pushes);
  });
  const rate = Math.round((PUSHES * SECONDS * 1000) / (Date.now() - began));
  const changed = (name: string | null) => lights.some((light) => light.name === name);
  const names = await redrawn();
  if (!names.some(changed)) throw new Error('No push reached a tile.');
  return {
    [`drawing while ${rate} pushes a second come for ${shown.filter(changed).length} of ${shown.length} tiles; phone`]: frames,
    'other tiles that they redraw': { measured: names.filter((name) => !changed(name)).length, unit: 'redrawn', most: 0 },
  } satisfies Figures;
}

/** The Home tab of the home with 250 devices, all of them favourites. */
export default async function tiles(origin: string, world: World): Promise<Figures> {
  const home = world.homes.find(({ homeId }) => homeId === villa.homeId)!;
  home.favourites = home.devices.map(({ deviceId }) => ({ type: UnitType.device, uuid: deviceId }));
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage(phone);
  await storeLogin(page, origin);
  await page.evaluate((homeId) => localStorage.setItem('settings.homeId', homeId), villa.homeId);
  await page.goto(addressOf(origin, 'Home'));
  const first = page.getByRole('group', { name: villa.devices![0]![0] });
  await first.waitFor();
  await page.waitForTimeout(3000);
  await slowDown(page);

  const taps = [await timeTap(page), await timeTap(page), await timeTap(page)];
  await page.waitForTimeout(1500);
  const pushed = await burst(page, origin);
  await page.waitForTimeout(2500);

  const input = await page.context().newCDPSession(page);
  const swipe = { x: 180, y: 700, yDistance: -9000, speed: 1200, gestureSourceType: 'mouse' } as const;
  const scrolling = await countFrames(page, () => input.send('Input.synthesizeScrollGesture', swipe));
  if (await first.count()) throw new Error('The list did not scroll.');
  await browser.close();

  const tapOf = (tap: Tap): Figure => ({
    measured: tap['ms until it is drawn'],
    unit: 'ms',
    most: 90,
    note: `in frame ${tap['frames until it shows']}; ${tap['left in the same turn'] ? 'sent in the same turn' : 'NOT sent in the same turn'}`,
  });
  return {
    'scrolling 250 tiles; phone': scrolling,
    ...Object.fromEntries(taps.map((tap, index) => [`switching one of 250 tiles, tap ${index + 1}; phone`, tapOf(tap)])),
    ...pushed,
  };
}
