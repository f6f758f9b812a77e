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

/**
 * Runs in the page. Playwright scrolls around a control that it finds moving, and in a pager that can turn to the page beside it. So what neither
 * the app nor a finger, a wheel or a key has turned is turned back, before the app hears of it.
 */
export function keepPagersInPlace() {
  /** Where a pager belongs. `asked` is what the app has asked for, until a finger, a wheel or a key takes over. */
  type Place = { left: number; width: number; asked?: boolean };
  const rests = new WeakMap<Element, Place>();
  const mayTurn = new WeakSet<Element>();
  const turning = new WeakSet<Element>();
  const isPager = (target: EventTarget | null): target is Element =>
    target instanceof Element && getComputedStyle(target).scrollSnapType === 'x mandatory';
  const around = ({ target }: Event, act: (each: Element) => unknown) => {
    for (let each = target instanceof Element ? target : null; each; each = each.parentElement) act(each);
  };
  const isAt = (pager: Element, left: number) => Math.abs(left - pager.scrollLeft) <= 1;
  const letTurn = (each: Element) => {
    mayTurn.add(each);
    const rest = rests.get(each);
    if (rest) rest.asked = false;
  };
  const turn = (event: Event) => (event instanceof KeyboardEvent && event.key === 'Escape') || around(event, letTurn);
  for (const type of ['touchstart', 'wheel', 'keydown']) addEventListener(type, turn, { capture: true, passive: true });
  // A tap was no swipe, and neither was a long press, which ends without a click.
  const endTurn = (event: Event) => around(event, (each) => turning.has(each) || mayTurn.delete(each));
  addEventListener('click', endTurn, true);
  // A quick swipe may turn the pager only now.
  addEventListener('touchend', (event) => setTimeout(endTurn, 200, event), true);

  /** As the app calls it. */
  const scroll = Object.getOwnPropertyDescriptor(Element.prototype, 'scroll')!.value as (to: ScrollToOptions) => void;
  Element.prototype.scroll = function (this: Element, to: ScrollToOptions) {
    const left = to.left ?? this.scrollLeft;
    rests.set(this, { left, width: this.clientWidth, asked: true });
    scroll.call(this, to);
    // What is there at once turns no further.
    if (isAt(this, left)) return;
    mayTurn.add(this);
    turning.add(this);
  } as Element['scroll'];

  addEventListener(
    'scrollend',
    ({ target }) => {
      if (!isPager(target)) return;
      const rest = rests.get(target);
      // The end of an earlier turn may be told after the app has begun the next one.
      if (rest?.asked && !isAt(target, rest.left)) return;
      mayTurn.delete(target);
      turning.delete(target);
      if (!rest?.asked) rests.set(target, { left: target.scrollLeft, width: target.clientWidth });
    },
    true,
  );
  addEventListener(
    'scroll',
    (event) => {
      const { target } = event;
      if (!isPager(target)) return;
      if (mayTurn.has(target)) return void turning.add(target);
      const { left, width } = rests.get(target) ?? { left: 0, width: target.clientWidth };
      if (width !== target.clientWidth || isAt(target, left)) return;
      target.scrollLeft = left;
      if (target.scrollLeft === left) event.stopImmediatePropagation();
    },
    true,
  );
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
