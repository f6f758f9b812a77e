// Takes pictures of screens, against a simulated home of its own.
import { parseArgs } from 'node:util';
import { chromium, type Page } from '@playwright/test';
import { demoAccounts } from '../simulator/accounts';
import { servePhone } from '../simulator/phone/webApp';
import { startHome } from '../simulator/server';
import { addressOf, phone, removeWhatPhonesLack, storeLogin } from '../test/support/browser';
import { chromiumPath } from './chromium';
import { buildWeb } from './web';

const usage = `npm run shot -- [route ...] --out file.png
  --light, --both     the light theme, or one picture of each
  --lang zh           the phone's language
  --size 375x812
  --signed-out, --account 2
  --tap name          presses what has this name or text first; may be repeated
With several routes or themes, their names are added to the file's.`;

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    out: { type: 'string' },
    light: { type: 'boolean' },
    both: { type: 'boolean' },
    lang: { type: 'string', default: phone.locale },
    size: { type: 'string', default: '375x812' },
    'signed-out': { type: 'boolean' },
    account: { type: 'string', default: '1' },
    tap: { type: 'string', multiple: true, default: [] },
  },
});
const routes = positionals.length > 0 ? positionals : [''];
const schemes = options.both ? (['dark', 'light'] as const) : ([options.light ? 'light' : 'dark'] as const);
const [width = 375, height = 812] = options.size.split('x').map(Number);

/** Until nothing has been added or changed for a moment. What moves for ever gets three seconds. */
async function settled(page: Page) {
  await page
    .waitForFunction(() => document.getElementById('root')?.innerText, null, { timeout: 15_000 })
    .catch(() => console.error('The page shows no text.'));
  for (let round = 0, before = ''; round < 6; round++) {
    await page.waitForTimeout(500);
    const now = await page.content();
    if (now === before) return;
    before = now;
  }
}

async function shoot(page: Page, origin: string, route: string, path: string) {
  page.on('pageerror', (error) => console.error(`Uncaught: ${error.stack}`));
  page.on('console', (message) => message.type() === 'error' && console.error(`Console: ${message.text()}`));
  await page.addInitScript(removeWhatPhonesLack);
  if (!options['signed-out']) await storeLogin(page, origin, demoAccounts[Number(options.account) - 1]);
  await page.goto(addressOf(origin, route));
  await settled(page);
  for (const name of options.tap) {
    await page
      .getByLabel(name, { exact: true })
      .or(page.getByText(name, { exact: true }))
      .filter({ visible: true })
      .last()
      .click({ timeout: 10_000 });
    await settled(page);
  }
  await page.screenshot({ path });
  console.log(path);
}

async function main(out: string) {
  const home = await startHome({ quiet: true, extend: servePhone(await buildWeb()) });
  const browser = await chromium.launch({ executablePath: chromiumPath() });
  for (const route of routes) {
    const pictures = schemes.map(async (colorScheme) => {
      const page = await browser.newPage({ ...phone, colorScheme, locale: options.lang, viewport: { width, height } });
      const added = [routes.length > 1 && route.replace(/\W+/g, '-'), schemes.length > 1 && colorScheme].filter(Boolean);
      await shoot(page, home.url, route, `${[out.replace(/\.png$/, ''), ...added].join('-')}.png`);
      await page.close();
    });
    await Promise.all(pictures);
  }
  await browser.close();
  await home.close();
}

if (options.out) void main(options.out);
else {
  console.error(usage);
  process.exitCode = 1;
}
