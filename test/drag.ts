import type { Locator } from '@playwright/test';

/** Holds the mouse down on a control and moves it from one share of its width to another. `pad` is free at both ends. */
export async function dragAcross(control: Locator, from: number, to: number, { pad = 0, steps = 8 } = {}) {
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
