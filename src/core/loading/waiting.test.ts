import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emitMsg } from '../events/bus';
import { createPager, type Pages } from './pager';
import { pollUntil } from './pollUntil';
import { waitFor } from './waitFor';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] }));
afterEach(() => void vi.useRealTimers());

// "-" is a response without a result, "x" a failure, "y" the result.
test.each([
  ['-y', 'end', true, 2],
  ['---y', 'end', undefined, 3],
  ['xy', 'end', undefined, 1],
  ['xxxy', 'count', undefined, 3],
  ['xxxy', 'ignore', true, 4],
  ['xxx-y', 'ignore', undefined, 4],
] as const)('polling %s three times, with failures that %s', async (answers, onFailure, result, questions) => {
  let asked = 0;
  const ask = () => (answers[asked++] === 'x' ? Promise.reject(new Error()) : Promise.resolve(answers[asked - 1]));
  const polling = pollUntil({ ask, until: (answer) => answer === 'y' || undefined, every: 1000, tries: 3, onFailure });
  await vi.advanceTimersByTimeAsync(60_000);
  expect([await polling, asked, vi.getTimerCount()]).toEqual([result, questions, 0]);
});

test('waitFor catches an immediate response, and ends on timeout, on abort and when sending fails', async () => {
  const leaving = new AbortController();
  const wait = (id: string, more = {}) =>
    waitFor({ on: 'http_local_cb', until: (answer) => answer.id === id || undefined, limit: 1000, ...more });
  const [late, left] = [wait('late'), wait('left', { signal: leaving.signal })];
  expect(await wait('now', { send: () => emitMsg('http_local_cb', { id: 'now' }) })).toBe(true);
  expect(await wait('unsent', { send: () => Promise.reject(new Error()) })).toBeUndefined();
  leaving.abort();
  expect([await left, vi.getTimerCount()]).toEqual([undefined, 1]);
  vi.advanceTimersByTime(1000);
  expect(await late).toBeUndefined();
});

test('pages load one at a time, a failed one is requested again, and a reload drops the pending one', async () => {
  const asked: { page: number; give: (items: string[]) => void; fail: () => void }[] = [];
  let shown: Pages<string> | undefined;
  const load = (page: number) => new Promise<string[]>((give, fail) => asked.push({ page, give, fail }));
  const pager = createPager(load, (pages) => (shown = pages), { pageSize: 2 });
  const settled = () => vi.advanceTimersByTimeAsync(0);

  void pager.reload();
  void pager.loadMore();
  asked[0]?.give(['a', 'b']);
  await settled();
  void pager.loadMore();
  asked[1]?.fail();
  await settled();
  expect(shown).toMatchObject({ items: ['a', 'b'], failed: true });
  void pager.loadMore();
  void pager.reload();
  asked[3]?.give(['new']);
  asked[2]?.give(['c', 'd']);
  await settled();
  void pager.loadMore();
  expect([shown?.items, asked.map(({ page }) => page)]).toEqual([['new'], [1, 2, 2, 1]]);
});

test.each([
  ['begins with pages of nothing to list', (page: number) => (page < 4 ? [] : ['film']), ['film'], 4],
  ['has such pages in its middle', (page: number) => (page > 1 && page < 4 ? [] : ['film']), ['film'], 1],
  ['never brings anything', () => [], [], 10],
])('a list that %s is asked for further pages, but not for ever', async (_, itemsOf: (page: number) => string[], items, asked) => {
  let shown: Pages<string> | undefined;
  const load = vi.fn<(page: number) => Promise<{ items: string[]; more: boolean }>>(async (page) => ({ items: itemsOf(page), more: true }));
  const pager = createPager(load, (pages) => (shown = pages));
  await pager.reload();
  expect([shown, load.mock.calls.length]).toEqual([{ items, loading: false, loadingMore: false, failed: false, more: true }, asked]);
  await pager.loadMore();
  expect(shown?.items).toEqual([...items, ...items]);
  load.mockClear();
  await pager.reload();
  expect([shown?.items, load.mock.calls.length]).toEqual([items, asked]);
});
