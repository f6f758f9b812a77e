// Renders the app's icon and start picture to the PNG files that `app.json` names.
import { chromium } from '@playwright/test';
import { all } from '../src/img/draw/launcher.mjs';
import { chromiumPath } from './chromium';

async function render() {
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage();
  for (const [name, svg] of Object.entries<string>(all())) {
    await page.setContent(svg);
    await page.locator('svg').screenshot({ path: `src/img/launcher/${name}.png`, omitBackground: true });
  }
  await browser.close();
}

void render();
