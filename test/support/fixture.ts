import { test as base, expect, type Page, type WebError } from '@playwright/test';
import { demoAccounts } from '../../simulator/accounts';
import { homesSeenBy } from '../../simulator/cloud/guests';
import { servePhone } from '../../simulator/phone/webApp';
import { startHome, type RunningHome } from '../../simulator/server';
import { accountNamed } from '../../simulator/world';
import { webFolders } from '../../tools/web';
import { keepPagersInPlace, removeWhatPhonesLack, signedIn, type Login } from './browser';
import { operatorOf, type Operator } from './operator';
import { keepProfile } from './profile';

export { demoAccounts } from '../../simulator/accounts';
export { expect };

type Home = RunningHome & Operator;

type Clocks = { advance: (ms: number) => Promise<void> };

/**
 * Runs in the page before its clock is replaced, and leaves a function that brings the browser's own frames back afterwards.
 * A busy machine would leave out simulated ones: a page that slides in then seems to be at rest, and a click on its button misses it.
 */
function keepFrames() {
  const request = requestAnimationFrame;
  const cancel = cancelAnimationFrame;
  const useOwnFrames = () => {
    window.requestAnimationFrame = (draw) => request(() => draw(performance.now()));
    window.cancelAnimationFrame = cancel;
  };
  Object.assign(window, { useOwnFrames });
}

const homes = new WeakMap<object, RunningHome>();

type Fixtures = {
  home: Home;
  clocks: Clocks;
  pageErrors: Error[];
  quirks: string | undefined;
  /** Playwright's own: everything that the configuration and `test.use` ask of the browser context. */
  _combinedContextOptions: object;
};

type Worker = { profile: ReturnType<typeof keepProfile> };

/**
 * Each test has a simulated home of its own and an empty browser profile, and fails on an error that the app leaves uncaught,
 * or on an operation without a handler.
 * The app follows its phone, which is dark and English unless `test.use({ colorScheme: 'light', locale: 'zh' })`.
 */
export const test = base.extend<Fixtures, Worker>({
  profile: [
    async ({ playwright, launchOptions }, provide) => {
      const profile = keepProfile(playwright.chromium, launchOptions);
      await provide(profile);
      await profile.close();
    },
    { scope: 'worker' },
  ],
  /** Of the simulated home: `test.use({ quirks: 'all' })`. Unless given, those of the environment variable QUIRKS. */
  quirks: [undefined, { option: true }],
  home: async ({ quirks, profile }, provide) => {
    const start = (port: number) => startHome({ port, quiet: true, quirks, extend: servePhone(webFolders.everyday) });
    // Somebody else may have taken the port of the worker's last home.
    const home = await start(profile.port).catch(() => start(0));
    profile.port = Number(new URL(home.url).port);
    await provide({ ...home, ...operatorOf(home.url) });
    await home.close();
    expect(home.simulation.operator.unanswered, 'operations that the simulated home lacks').toEqual({});
  },
  baseURL: ({ home }, provide) => provide(home.url),
  context: async ({ profile, _combinedContextOptions }, provide, testInfo) => {
    // Playwright can't take a replaced clock out of a context again, and tells only here that the test will ask for one.
    // Without a network, a file that an earlier test has left in the profile would still come.
    const needsOwn = /clock|setOffline/i.test(testInfo.fn.toString());
    const context = await profile.open(JSON.stringify(_combinedContextOptions), needsOwn);
    await provide(context);
    await profile.leave(context, testInfo.status !== testInfo.expectedStatus);
  },
  page: async ({ context }, provide) => provide(context.pages()[0] ?? (await context.newPage())),
  /**
   * `clocks.advance(ms)` moves the simulated home's time and the page's forward together; between calls both run at the real speed.
   * A repeating timer of the page fires once for each call. After a step of 45 s or more the push channel reconnects, as after a sleep.
   */
  clocks: async ({ context, home }, provide) => {
    await context.addInitScript(keepFrames);
    await context.clock.install();
    await context.addInitScript(() => (window as unknown as { useOwnFrames: () => void }).useOwnFrames());
    await provide({
      async advance(ms) {
        home.simulation.advanceClock(ms);
        await context.clock.fastForward(ms);
      },
    });
  },
  /** A test that provokes one on purpose takes it out of this list. */
  pageErrors: [
    async ({ context, home }, provide) => {
      const errors: Error[] = [];
      homes.set(context, home);
      const note = (event: WebError) => errors.push(event.error());
      context.on('weberror', note);
      const scripts = await Promise.all([removeWhatPhonesLack, keepPagersInPlace].map((script) => context.addInitScript(script)));
      await provide(errors);
      context.off('weberror', note);
      for (const script of scripts) await script.dispose();
      expect(
        errors.map((error) => error.stack ?? error.message),
        'uncaught errors in the page',
      ).toEqual([]);
    },
    { auto: true },
  ],
});

/**
 * Opens the app with a stored login: at the tab bar, or at a route such as `PersonInfoScreen` or `DeviceSetting?deviceId=1`.
 * The phone knows its home, as on each day but the first. For that one use `signedIn(page, home.url)`.
 */
export function signIn(page: Page, account: Login = demoAccounts[0], route?: string) {
  const { url, world } = homes.get(page.context())!;
  const user = accountNamed(world, account.phone);
  return signedIn(page, url, account, route, user && homesSeenBy(world, user)[0]?.homeId);
}
