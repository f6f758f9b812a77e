import { devices, type BrowserContext, type Page } from '@playwright/test';
import { buildSync } from 'esbuild';
import type { secure } from '#/platform/secure.web';
import { demoAccounts } from '../../simulator/accounts';
import { tokenOf } from '../../simulator/caller';
import { PHONE_COOKIE } from '../../simulator/phone/phones';

export const phone = {
  ...devices['Pixel 7'],
  viewport: { width: 375, height: 812 },
  deviceScaleFactor: 2,
  colorScheme: 'dark',
  locale: 'en-US',
} as const;

/** Runs in the page. Takes away what the phones' JavaScript engine lacks, so that code which needs it fails here too. */
export function removeWhatPhonesLack() {
  for (const name of ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale'])
    Reflect.deleteProperty(Intl, name);
  Reflect.deleteProperty(Array.prototype, 'toSorted');
}

export type Login = { phone: string; password: string };

let secureStore: string | undefined;

/**
 * Leaves a login in the browser's profile, written by the app's own secure store, without starting the app. Without a home the app starts
 * as on a new phone: once it has learned which home is the user's, its screens ask for everything again.
 */
export async function storeLogin(page: Page, origin: string, account: Login = demoAccounts[0], homeId = '') {
  const token = await tokenOf(origin, account);
  secureStore ??= buildSync({ entryPoints: ['src/platform/secure.web.ts'], bundle: true, globalName: 'store', write: false })
    .outputFiles[0]!.text;
  const address = `${origin}/store-login`;
  await page.route(
    address,
    (route) => route.fulfill({ contentType: 'text/html', body: `<link rel="icon" href="data:,"><script>${secureStore}</script>` }),
    { times: 1 },
  );
  await page.goto(address);
  await page.evaluate(
    ([token, homeId]) => {
      // A secret that the settings don't list belongs to an app that was deleted.
      localStorage.setItem('settings.secretKeys', '["userToken"]');
      if (homeId) localStorage['settings.homeId'] ??= homeId;
      return (window as unknown as { store: { secure: typeof secure } }).store.secure.set('userToken', token);
    },
    [token, homeId] as const,
  );
}

/** Opens the app with a stored login: at a route, or else at the tab bar, for which it waits. */
export async function signedIn(page: Page, origin: string, account?: Login, route = '', homeId?: string) {
  await storeLogin(page, origin, account, homeId);
  await page.goto(addressOf(origin, route));
  if (!route) await page.getByRole('tablist').last().waitFor();
}

/** Makes a browser profile a simulated phone of its own. The operator's calls take the same name. */
export const namePhone = (context: BrowserContext, origin: string, name: string) =>
  context.addCookies([{ name: PHONE_COOKIE, value: name, url: origin }]);

export const addressOf = (origin: string, route: string) => `${origin}/phone/${route.replace(/^\/(phone\/)?/, '')}`;
