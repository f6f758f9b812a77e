import { readFileSync } from 'node:fs';
import type { Page, Request } from '@playwright/test';
import { expect } from '../support/fixture';

const english: Record<string, string> = JSON.parse(readFileSync('src/locales/en.json', 'utf8'));
const englishTexts = new Set(Object.values(english));

/** Keys are Chinese phrases, snake_case or lower-case words. One that the tables lack is shown as it is, so its shape counts too. */
const isTextKey = (text: string) =>
  /\p{Script=Han}/u.test(text) ||
  /^[a-z][a-zA-Z\d]*(_[a-zA-Z\d]+)+$/.test(text) ||
  (/^[a-z]/.test(text) && Object.hasOwn(english, text) && !englishTexts.has(text)) ||
  text.split(/[^\w]+/).some((word) => /_|[a-z][A-Z]/.test(word) && Object.hasOwn(english, word) && !englishTexts.has(word));

function problemOf(text: string) {
  if (text === english.loadFailed || text === english.request_wrong) return 'failure page';
  if (/undefined|NaN|\[object Object\]/.test(text)) return `broken value "${text}"`;
  return isTextKey(text) ? `raw text key "${text}"` : undefined;
}

/** Runs in the page: what the screen on top shows, and what it tells a screen reader. */
function readTexts() {
  const attributes = ['aria-label', 'aria-valuenow', 'aria-valuetext', 'placeholder'];
  return [...document.querySelectorAll('body :not(script, style, noscript, [inert], [inert] *)')]
    .filter((element) => element.checkVisibility())
    .flatMap((element) => [
      ...[...element.childNodes].map((node) => (node instanceof Text ? node.data : '')),
      ...attributes.map((name) => element.getAttribute(name) ?? ''),
      element instanceof HTMLInputElement ? element.value : '',
    ])
    .map((text) => text.trim())
    .filter(Boolean);
}

/** Returns a function that waits until the screen has loaded, and lists what is wrong on it. `data` are texts that only look like keys. */
export function inspectorOf(page: Page) {
  const pending = new Set<Request>();
  let started = 0;
  page.on('request', (request) => {
    if (request.resourceType() !== 'script' && !request.url().includes('/app/')) return;
    pending.add(request);
    started++;
  });
  page.on('requestfinished', (request) => pending.delete(request));
  page.on('requestfailed', (request) => pending.delete(request));
  // Requests of a document that is gone may never be reported as ended.
  page.on('request', (request) => request.isNavigationRequest() && request.frame() === page.mainFrame() && pending.clear());

  return async (data: string[] = []) => {
    let texts: string[] = [];
    let previous = '';
    async function hasLoaded() {
      const idle = pending.size === 0;
      texts = await page.evaluate(readTexts);
      // A running clock or countdown is no sign of loading.
      const current = idle ? `${started} ${texts.join().replace(/\d/g, '')}` : '';
      const unchanged = current !== '' && current === previous;
      previous = current;
      return unchanged && !texts.includes(english.loading_tip!);
    }
    await expect.poll(hasLoaded, { message: 'the screen finishes loading', intervals: [60] }).toBe(true);
    return [...new Set(texts)].filter((text) => !data.includes(text)).flatMap((text) => problemOf(text) ?? []);
  };
}
