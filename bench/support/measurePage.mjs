// Measures how fast the app shows a page and answers a tap. For the files in `bench/`; the options are told at the end.
//
// Gives median, min and max of the runs, each in a new browser with an empty profile.
// 'plain' is the machine as it is; 'phone' has 4x CPU slow-down, 9 Mbit/s down and 60 ms round trip.
//   js..KB, allTransferredKB, requests: what was asked for before home was shown (kB = 1000 bytes), not what the app fetches ahead
//     for later; gzip is the only encoding accepted, and no service worker starts
//   homeMs: from the page's navigation until the first frame with `home` in view is painted
//   lcpMs: largest contentful paint before the tap
//   blockingMs: what each long task took over 50 ms, until home is shown
//   heapMB: the page's own JS heap after a forced GC, before the tap (MB = 1e6 bytes)
//   tapMs: from the finger's touch until the first frame with `effect` is painted
import { chromium } from '@playwright/test';

const timeout = 90_000;

// Runs in the page, before the app's own code.
function probe(homeSelector) {
  if (window !== top) return;
  const roots = [new WeakRef(document)];
  // oxlint-disable-next-line typescript/unbound-method -- Called below with its element.
  const { attachShadow } = Element.prototype;
  Element.prototype.attachShadow = function (init) {
    return roots[roots.push(new WeakRef(attachShadow.call(this, init))) - 1].deref();
  };
  function* matches(selector) {
    for (const root of roots.map((ref) => ref.deref()).filter(Boolean)) {
      if (!selector.startsWith('text=')) yield* root.querySelectorAll(selector);
      else
        for (const walk = document.createTreeWalker(root, NodeFilter.SHOW_TEXT); walk.nextNode();) {
          if (walk.currentNode.data.includes(selector.slice(5))) yield walk.currentNode.parentElement ?? root.host;
        }
    }
  }
  // Transparent elements count only as something to tap: web switches often have one on top.
  const find = (selector, { anywhere = false, seen = false } = {}) =>
    matches(selector).find((el) => {
      const box = el.getBoundingClientRect();
      const inView = box.bottom > 0 && box.right > 0 && box.top < innerHeight && box.left < innerWidth;
      return box.width && box.height && (inView || anywhere) && el.checkVisibility({ opacityProperty: seen, visibilityProperty: true });
    });
  // Looks once per frame; a message sent from there arrives when that frame has been painted.
  const painted = (test) =>
    new Promise((done) => {
      requestAnimationFrame(function look() {
        if (!test()) return requestAnimationFrame(look);
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => done(performance.now());
        port2.postMessage(0);
      });
    });
  const p = (window.__probe = { find, origin: performance.timeOrigin, lcp: 0, tasks: [] });
  const observe = (type, take) => new PerformanceObserver((l) => take(l.getEntries())).observe({ type, buffered: true });
  observe('largest-contentful-paint', (entries) => {
    p.lcp = entries.at(-1).startTime;
  });
  observe('longtask', (entries) => p.tasks.push(...entries.map((e) => [e.startTime, e.duration])));
  void painted(() => find(homeSelector, { seen: true })).then((ms) => {
    p.home = ms;
  });
  p.watch = (what) => {
    const [, selector, name] = /^(.*?)(?:@([\w-]+))?$/s.exec(what);
    const state = (el = find(selector, { seen: !name })) => (el && name ? `${el.getAttribute(name)} ${el[name]}` : !!el);
    const before = state();
    addEventListener(
      'pointerdown',
      (e) => {
        void painted(() => state() !== before).then((ms) => {
          p.tap = ms - e.timeStamp;
        });
      },
      { capture: true, once: true },
    );
  };
}

async function measure({ url, home, tap, effect, first, chromium: executablePath }, slow, shots) {
  const browser = await chromium.launch({
    executablePath,
    args: [
      '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1',
      // The inspector asks on which line things happen, for which Chromium would parse whole files again. No user's browser does.
      '--js-flags=--no-enable-lazy-source-positions',
    ],
  });
  try {
    const context = await browser.newContext({
      viewport: { width: 412, height: 915 },
      deviceScaleFactor: 2,
      isMobile: true,
      hasTouch: true,
      serviceWorkers: 'block',
    });
    if (first) {
      const page = await context.newPage();
      await first(page);
      await page.close();
    }
    const page = await context.newPage();
    // tsx wraps named functions in a helper of its own, which the page lacks.
    await page.addInitScript(`{ const __name = (f) => f; (${String(probe)})(${JSON.stringify(home)}); }`);
    const cdp = await context.newCDPSession(page);
    await cdp.send('Network.clearBrowserCache');
    const requests = new Map();
    let lastTraffic;
    const on = (event, take) =>
      cdp.on(`Network.${event}`, (e) => {
        lastTraffic = Date.now();
        if (!requests.has(e.requestId)) requests.set(e.requestId, { sent: 0, decoded: 0 });
        take(requests.get(e.requestId), e);
      });
    on('requestWillBeSent', (r, e) => {
      r.askedAt ??= e.wallTime * 1000;
    });
    on('responseReceived', (r, e) => {
      r.response = e.response;
    });
    on('dataReceived', (r, e) => {
      r.decoded += e.dataLength;
    });
    on('loadingFinished', (r, e) => {
      r.sent = e.encodedDataLength;
    });
    await cdp.send('Network.enable');
    await cdp.send('Network.setExtraHTTPHeaders', { headers: { 'Accept-Encoding': 'gzip' } });
    if (slow) {
      await cdp.send('Network.emulateNetworkConditions', {
        offline: false,
        latency: 60,
        downloadThroughput: 9e6 / 8,
        uploadThroughput: 1.5e6 / 8,
      });
      await cdp.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    }
    await page.goto(url, { waitUntil: 'commit', timeout });
    await page.waitForFunction(() => window.__probe?.home, null, { polling: 200, timeout });
    if (shots) await page.screenshot({ path: `${shots}-home.png` });
    for (const end = Date.now() + 30000; Date.now() < Math.min(end, lastTraffic + 2000);) await page.waitForTimeout(100);
    const seen = await page.evaluate(() => window.__probe);
    for (let i = 0; i < 2; i++) await cdp.send('HeapProfiler.collectGarbage');
    const all = [...requests.values()].filter(({ askedAt }) => askedAt < seen.origin + seen.home);
    const js = all.filter((r) => /(java|ecma)script/.test(r.response?.mimeType));
    const sum = (list, key) => list.reduce((n, r) => n + r[key], 0) / 1000;
    const result = {
      jsTransferredKB: sum(js, 'sent'),
      jsDecodedKB: sum(js, 'decoded'),
      allTransferredKB: sum(all, 'sent'),
      requests: all.length,
      homeMs: seen.home,
      lcpMs: seen.lcp,
      blockingMs: seen.tasks.reduce((n, [at, ms]) => n + Math.max(0, Math.min(ms, seen.home - at) - 50), 0),
      heapMB: (await cdp.send('Runtime.getHeapUsage')).usedSize / 1e6,
    };
    if (tap) {
      const at = await page.evaluate(
        ([selector, what]) => {
          const { find, watch } = window.__probe;
          const el = find(selector) ?? find(selector, { anywhere: true });
          if (!el) throw new Error(`nothing to tap: ${selector}`);
          if (!find(selector)) el.scrollIntoView({ block: 'center', behavior: 'instant' });
          watch(what);
          const box = el.getBoundingClientRect();
          return [box.x + box.width / 2, box.y + box.height / 2];
        },
        [tap, effect],
      );
      await page.waitForTimeout(500);
      await page.touchscreen.tap(...at);
      result.tapMs = await (await page.waitForFunction(() => window.__probe.tap, null, { polling: 100, timeout })).jsonValue();
      if (shots) await page.screenshot({ path: `${shots}-tapped.png` });
    }
    return result;
  } finally {
    await browser.close();
  }
}

/** @typedef {Record<'jsTransferredKB' | 'jsDecodedKB' | 'allTransferredKB' | 'requests' | 'homeMs' | 'lcpMs' | 'blockingMs' | 'heapMB', number> & { tapMs?: number }} Figures */
/** @typedef {Record<'median' | 'min' | 'max', Figures>} Spread */

/**
 * @param {object} options
 * @param {string} options.url On 127.0.0.1; the page can reach no other host.
 * @param {string} [options.chromium] The browser's path, unless it is Playwright's own.
 * @param {string} options.home The page is shown when this is in view: CSS, or `text=words` within one text node.
 * @param {string} [options.tap] What to tap: its first match in view, else its first match, scrolled into view.
 * @param {string} [options.effect] Shows the tap's effect: `selector` comes or goes, or `selector@attribute` changes.
 * @param {(page: import('@playwright/test').Page) => Promise<unknown>} [options.first] Prepares the profile; the cache is emptied afterwards.
 * @param {string} [options.shots] A prefix for pictures of each first run, to check the selectors. They cost that run time.
 * @param {number} [options.runs]
 * @param {('plain' | 'phone')[]} [options.profiles] Both unless given.
 * @returns {Promise<Record<'plain' | 'phone', Spread>>}
 */
export async function measurePage({ runs = 5, profiles = ['plain', 'phone'], shots, ...options }) {
  const out = {};
  for (const name of profiles) {
    const results = [];
    while (results.length < runs) results.push(await measure(options, name === 'phone', !results.length && shots && `${shots}-${name}`));
    const sorted = (key) => results.map((result) => result[key]).sort((a, b) => a - b);
    const pick = (at) => Object.fromEntries(Object.keys(results[0]).map((key) => [key, +sorted(key).at(at).toFixed(1)]));
    out[name] = { median: pick(runs >> 1), min: pick(0), max: pick(-1) };
  }
  return out;
}
