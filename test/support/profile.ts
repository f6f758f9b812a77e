import type { BrowserContext, BrowserType, LaunchOptions } from '@playwright/test';

/** The next test's page opens before the last one closes: so it gets the process that is there, and needn't start its own. */
const ONE_PROCESS = '--renderer-process-limit=1';

/**
 * A worker's browser, with one profile that is emptied after each test. It keeps only the app's files and their compiled code, so that
 * the next start is shorter. Chromium does that only in a profile on disk, and for files that come from the same port.
 */
export function keepProfile(chromium: BrowserType, { args = [] }: LaunchOptions) {
  let kept: { context: BrowserContext; options: string } | undefined;
  let lastOptions: string | undefined;

  async function close() {
    await kept?.context.close();
    kept = undefined;
  }

  /** Closes all pages, and forgets what the test left. */
  async function wipe(context: BrowserContext) {
    const pages = context.pages();
    const next = await context.newPage();
    await Promise.all(pages.map((page) => page.close()));
    await context.unrouteAll({ behavior: 'ignoreErrors' });
    await context.setOffline(false);
    await context.clearPermissions();
    await context.clearCookies();
    const session = await context.newCDPSession(next);
    const storageTypes = 'local_storage,indexeddb,cache_storage,service_workers,file_systems';
    await session.send('Storage.clearDataForOrigin', { origin: '*', storageTypes });
    await session.detach();
    // The next test would start with it.
    const hasClock = await next.evaluate(() => !String(setTimeout).includes('native'));
    if (hasClock) await close();
  }

  return {
    /** Of the worker's last home. */
    port: 0,
    close,
    /** An empty context with the current test's options, which Playwright adds by itself: the kept one, unless the test needs its own. */
    async open(options: string, needsOwn: boolean) {
      // A browser takes longer to start than a new context, so it changes its options only for two tests in a row.
      if (!kept || (kept.options !== options && lastOptions === options && !needsOwn)) {
        await close();
        kept = { context: await chromium.launchPersistentContext('', { args: [...args, ONE_PROCESS] }), options };
      }
      lastOptions = options;
      return kept.options === options && !needsOwn ? kept.context : kept.context.browser()!.newContext();
    },
    async leave(context: BrowserContext, hasFailed: boolean) {
      const isKept = context === kept?.context;
      if (isKept && !hasFailed) return wipe(context);
      if (isKept) kept = undefined;
      await context.close({ reason: 'The test has ended.' });
    },
  };
}
