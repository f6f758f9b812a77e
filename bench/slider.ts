import { chromium } from '@playwright/test';
import { signedIn } from '../test/support/browser';
import { dragAcross } from '../test/support/drag';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';
import { countFrames, slowDown } from './support/frames';

/** A plain slider, and one whose every step goes through the device's store. */
const sliders = { sliders: 'Temperature', panel: 'Volume' };

export default async function slider(origin: string): Promise<Figures> {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const figures: Figures = {};
  for (const [section, name] of Object.entries(sliders)) {
    const page = await browser.newPage({ viewport: { width: 375, height: 812 }, locale: 'en' });
    await signedIn(page, origin, undefined, `Gallery?section=${section}`);
    if (section === 'panel') await page.getByRole('group', { name: 'Amplifier' }).getByRole('button', { name: 'Turn on' }).click();
    const control = page.getByRole('slider', { name, exact: true, disabled: false });
    const drag = await dragAcross(control, 0.5, 0.1, { steps: 40 });
    const before = await control.getAttribute('aria-valuenow');
    await slowDown(page);
    figures[`dragging the slider ${name}; phone`] = await countFrames(page, async () => {
      for (const share of [0.9, 0.1, 0.9, 0.1, 0.9]) await drag.move(share);
    });
    if ((await control.getAttribute('aria-valuenow')) === before) throw new Error(`${name} did not follow the drag.`);
    await page.close();
  }
  await browser.close();
  return figures;
}
