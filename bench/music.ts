import { chromium } from '@playwright/test';
import { phone, signedIn } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

/** An SBK host's 1,000 local songs, scrolled while it plays. */
export default async function music(origin: string): Promise<Figures> {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage(phone);
  const operate = (call: string, data: object) => page.request.post(`${origin}/operator/${call}`, { data });
  const { deviceId } = (await (await operate('device', { kind: 'sbk', name: 'Measured host' })).json()) as { deviceId: string };
  await operate('music', { deviceId, localSongs: 1000 });
  await signedIn(page, origin, undefined, `DeviceDetail?deviceId=${deviceId}`);
  await page.getByRole('tab', { name: 'Local Song' }).click();
  await page.getByRole('button', { name: /Night Ferry/ }).click();
  await page.getByRole('button', { name: 'Pause' }).waitFor();

  await page.mouse.move(180, 400);
  const end = page.getByText('No more music');
  for (let turns = 0; !(await end.count()); turns++) {
    if (turns > 1000) throw new Error('The list did not reach its end.');
    await page.mouse.wheel(0, 3000);
    await page.waitForTimeout(50);
  }
  // Rows are recycled, so their order in the document says nothing about the position.
  const scrolled = () => page.evaluate<number>(`Math.max(...[...document.querySelectorAll('*')].map((each) => each.scrollTop))`);
  const from = await scrolled();
  if (from < 50_000) throw new Error(`The list ends at ${from}, too early for 1,000 songs.`);
  await slowDown(page);

  const touch = await page.context().newCDPSession(page);
  const swipe = { x: 180, y: 300, yDistance: 4000, speed: 1200, gestureSourceType: 'mouse' } as const;
  const scrolling = await countFrames(page, () => touch.send('Input.synthesizeScrollGesture', swipe));
  const distance = from - (await scrolled());
  if (distance < 3000) throw new Error(`The list scrolled by only ${distance}.`);
  await operate('remove', { deviceId });
  await browser.close();
  return { 'scrolling 1,000 songs; phone': scrolling };
}
