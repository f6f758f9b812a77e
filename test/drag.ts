import type { Locator } from '@playwright/test';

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

/** A real finger, which the browser may take for scrolling: down in the middle of a control, and then moved by so many points. */
export async function touch(control: Locator) {
  await restOf(control);
  await control.click({ trial: true });
  const box = (await control.boundingBox())!;
  const at = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const session = await control.page().context().newCDPSession(control.page());
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at] });
  return {
    async move(x: number, y: number) {
      for (let step = 0; step < 10; step++) {
        at.x += x / 10;
        at.y += y / 10;
        await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [at] });
      }
    },
    release: () => session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] }),
  };
}
