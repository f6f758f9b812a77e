import { chromium } from '@playwright/test';
import { phone, signedIn } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

const FILMS = 500;

/** A player's 500 films on one wall: which pictures it fetches at first, and how it scrolls. */
export default async function films(origin: string): Promise<Figures> {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage(phone);
  const pictures = new Set<string>();
  page.on('request', (request) => request.url().includes('/pictures/film-') && pictures.add(request.url()));
  const operate = (call: string, data: object) => page.request.post(`${origin}/operator/${call}`, { data });
  const { deviceId } = (await (await operate('device', { kind: 'aimei_player', name: 'Measured player' })).json()) as { deviceId: string };
  await signedIn(page, origin, undefined, `VideoSearch?deviceId=${deviceId}`);
  await page.getByRole('button', { name: 'The Long Coast' }).waitFor();
  await page.waitForTimeout(1000);
  const atFirst = pictures.size;

  await page.mouse.move(180, 600);
  for (let turns = 0; pictures.size < FILMS; turns++) {
    if (turns > 1000) throw new Error(`Only ${pictures.size} films came into sight.`);
    await page.mouse.wheel(0, 700);
    await page.waitForTimeout(50);
  }
  const scrolled = () => page.evaluate<number>(`Math.max(...[...document.querySelectorAll('*')].map((each) => each.scrollTop))`);
  const from = await scrolled();
  await slowDown(page);
  const touch = await page.context().newCDPSession(page);
  const swipe = { x: 180, y: 500, yDistance: 4000, speed: 1200, gestureSourceType: 'mouse' } as const;
  const scrolling = await countFrames(page, () => touch.send('Input.synthesizeScrollGesture', swipe));
  const distance = from - (await scrolled());
  if (distance < 3000) throw new Error(`The wall scrolled by only ${distance}.`);
  await operate('remove', { deviceId });
  await browser.close();
  return {
    [`pictures that a wall of ${FILMS} films fetches at first`]: { measured: atFirst, unit: 'requests' },
    'scrolling the wall; phone': scrolling,
  };
}
