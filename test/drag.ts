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
