import { chromium } from '@playwright/test';
import type { World } from '../simulator/world';
import { watchRows } from '../test/scenes/redrawn';
import { phone, signedIn } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

const ACTIONS = 100;

/** The scene editor with a scene of 100 actions. */
export default async function sceneEditor(origin: string, world: World): Promise<Figures> {
  const scene = world.homes[0]!.scenes[0]!;
  const own = scene.resultList;
  scene.resultList = Array.from({ length: ACTIONS }, (_, index) => ({ ...own[index % own.length]!, uuid: `action${index}` }));

  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage(phone);
  // The form is held back until the app has started, so that only the editor is timed.
  let answer = () => {};
  const started = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/getSceneFormV2*', (route) => started.then(() => route.continue()));
  const asked = page.waitForRequest('**/getSceneFormV2*');
  await signedIn(page, origin, undefined, `AddSceneScreen?sceneId=${scene.sceneId}`);
  await asked;
  await page.waitForTimeout(2000);
  await slowDown(page);

  // As text: the tools' compiler wraps named functions in a helper that the page doesn't have.
  const watch = await page.evaluateHandle<{ took: Promise<number> }>(`({
    took: new Promise((done) => {
      let answered;
      new PerformanceObserver((list) => {
        answered ??= list.getEntries().find(({ name }) => name.includes('getSceneFormV2'))?.responseEnd;
      }).observe({ type: 'resource' });
      const shown = () => answered && document.querySelector('[role=region] [role=group]');
      const look = () => (shown() ? setTimeout(() => done(performance.now() - answered)) : requestAnimationFrame(look));
      look();
    }),
  })`);
  answer();
  const shows = Math.round(await watch.evaluate(({ took }) => took));

  const touch = await page.context().newCDPSession(page);
  const scroll = (yDistance: number) =>
    countFrames(page, () =>
      touch.send('Input.synthesizeScrollGesture', { x: 180, y: 400, yDistance, speed: 1200, gestureSourceType: 'mouse' }),
    );
  const atOnce = await scroll(-4000);
  await page
    .getByRole('region')
    .getByRole('group')
    .nth(ACTIONS - 1)
    .waitFor();
  const later = await scroll(4000);

  // A button under the mouse renders too.
  await page.mouse.move(1, 1);
  const redrawn = await watchRows(page);
  await page.getByRole('button', { name: 'Run at once' }).first().press('Enter');
  await page.getByRole('spinbutton').first().press('ArrowUp');
  await page.getByRole('button', { name: 'OK' }).press('Enter');
  await page.getByRole('button', { name: 'After 1 min' }).waitFor();
  const rows = (await redrawn()).length;
  await browser.close();

  return {
    [`a scene of ${ACTIONS} actions shows after its response; phone`]: { measured: shows, unit: 'ms', most: 1000 },
    'rows that one change renders': { measured: rows, unit: 'redrawn', most: 1 },
    'scrolling before the rows have filled in; phone': atOnce,
    'scrolling afterwards; phone': later,
  };
}
