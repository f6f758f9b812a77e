import type { Locator, Page } from '@playwright/test';

/**
 * Where a control stands once its screen or sheet has stopped moving. A `click` or `hover` waits for that too,
 * but scrolls the list around the control with each try, and a pull would then begin in a list that is scrolled.
 */
export async function restOf(control: Locator) {
  await control.evaluate(async (element) => {
    for (let last = '', stillFrames = 0; stillFrames < 3;) {
      await new Promise(requestAnimationFrame);
      const box = element.getBoundingClientRect();
      const now = JSON.stringify(box);
      const rising = document
        .getAnimations()
        .some(({ effect, playState }) => playState === 'running' && (effect as KeyframeEffect).target?.contains(element));
      stillFrames = now === last && !rising ? stillFrames + 1 : 0;
      last = now;
    }
  });
  return (await control.boundingBox())!;
}

/** Holds the mouse down on a control and moves it from one share of its width to another. `pad` is free at both ends. */
export async function dragAcross(control: Locator, from: number, to: number, { pad = 0, steps = 8 } = {}) {
  await restOf(control);
  await control.click({ trial: true, force: (await control.getAttribute('aria-disabled')) === 'true' });
  const { x, y, width, height } = (await control.boundingBox())!;
  const { mouse } = control.page();
  const move = (share: number) => mouse.move(x + pad + share * (width - 2 * pad), y + height / 2, { steps });
  await move(from);
  await mouse.down();
  await move(to);
  return { move, release: () => mouse.up() };
}

const STEPS = 10;

/** A real finger, which the browser may take for scrolling, over the middle of a control. */
async function fingerOver(control: Locator) {
  await restOf(control);
  await control.click({ trial: true });
  const box = (await control.boundingBox())!;
  const at = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const session = await control.page().context().newCDPSession(control.page());
  return {
    down: () => session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ ...at }] }),
    move: async (x: number, y: number) => {
      for (let step = 0; step < STEPS; step++) {
        at.x += x / STEPS;
        at.y += y / STEPS;
        await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ ...at }] });
      }
    },
    release: () => session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] }),
  };
}

/** Puts a finger down, which is then moved by so many points. */
export async function touch(control: Locator) {
  const { down, move, release } = await fingerOver(control);
  await down();
  return { move, release };
}

/**
 * Down, away and up. The finger sets off without waiting for the page: on a busy machine that wait would be a long press.
 * To turn a page, cross more than half of it: a finger on a busy machine is too slow to fling it over.
 */
export async function swipe(control: Locator, x: number, y: number) {
  const { down, move, release } = await fingerOver(control);
  await Promise.all([down(), move(x, y)]);
  await release();
}

/**
 * Puts a finger down and moves it down by `way` at `speed` points a millisecond; gives what lifts it.
 * The touches bring their own times, so that a throw is as fast on a busy machine.
 */
export async function dragDown(page: Page, { x, y }: { x: number; y: number }, way: number, speed = 1.5) {
  const session = await page.context().newCDPSession(page);
  const start = Date.now();
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x, y: y + way * share }],
      timestamp: (start + (Math.abs(way) * share) / speed) / 1000,
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= STEPS; step++) await touch('touchMove', step / STEPS);
  return () => touch('touchEnd', 1);
}
