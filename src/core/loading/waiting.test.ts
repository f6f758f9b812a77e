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
  const request = () => (answers[asked++] === 'x' ? Promise.reject(new Error()) : Promise.resolve(answers[asked - 1]));
  const polling = pollUntil({ request, until: (answer) => answer === 'y' || undefined, every: 1000, tries: 3, onFailure });
  await vi.advanceTimersByTimeAsync(60_000);
  expect([await polling, asked, vi.getTimerCount()]).toEqual([result, questions, 0]);
});

test('waitFor catches an immediate response, and ends on timeout, on abort and when sending fails', async () => {
  const leaving = new AbortController();
  const wait = (id: string, more = {}) =>
    waitFor({ on: 'http_local_cb', until: (answer) => answer.id === id || undefined, timeout: 1000, ...more });
  const late = wait('late');
  const left = wait('left', { signal: leaving.signal });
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

test('after a change elsewhere all shown pages are replaced at once, and what the user loads meanwhile goes first', async () => {
  const asked: string[] = [];
  let version = 'old';
  let failing = false;
  async function load(page: number, silent: boolean) {
    asked.push(`${page}${silent ? ' silent' : ''}`);
    const items = [`${version} ${page}`];
    await new Promise((done) => setTimeout(done, 100));
    if (failing) throw new Error();
    return { items, more: page < 20 };
  }
  const shown: string[] = [];
  let last = '';
  const pager = createPager(load, ({ items, loading, failed }) => {
    const state = [...items, ...(loading ? ['loading'] : []), ...(failed ? ['failed'] : [])].join();
    if (state !== last) shown.push(state);
    last = state;
  });
  const during = async (work: () => unknown) => {
    asked.length = shown.length = 0;
    work();
    await vi.advanceTimersByTimeAsync(5000);
    return [asked.join(), shown];
  };
  await during(() => pager.reload());
  await during(() => pager.loadMore());

  version = 'new';
  expect(await during(() => pager.follow())).toEqual(['1 silent,2 silent', ['new 1,new 2']]);
  failing = true;
  expect(await during(() => pager.follow())).toEqual(['1 silent', []]);
  failing = false;

  version = 'newer';
  const scrolled = during(() => {
    void pager.follow();
    void pager.loadMore();
    void pager.follow();
  });
  expect(await scrolled).toEqual(['1 silent,3,1 silent,2 silent,3 silent', ['new 1,new 2,newer 3', 'newer 1,newer 2,newer 3']]);

  expect(await during(() => pager.remove('newer 2'))).toEqual(['', ['newer 1,newer 3']]);
});

test('a long list skips nothing after a deletion, and follows a change elsewhere', async () => {
  const songs = Array.from({ length: 40 }, (_, index) => `song ${index}`);
  let shown: Pages<string> | undefined;
  const pager = createPager(
    async (page) => songs.slice(2 * page - 2, 2 * page),
    (pages) => (shown = pages),
    { pageSize: 2 },
  );
  await pager.reload();
  for (let page = 2; page <= 12; page += 1) await pager.loadMore();

  const [deleted] = songs.splice(3, 1);
  await pager.remove(deleted);
  await pager.loadMore();
  await vi.advanceTimersByTimeAsync(0);
  expect(shown?.items).toEqual(songs.slice(0, 26));

  songs.unshift('new');
  await pager.follow();
  expect(shown?.items).toEqual(songs.slice(0, 26));
});

test.each([
  ['gets no answer', { code: '404', fault: 'timeout' }, 'new', 3],
  ['is put off by a service that has too much to do', { code: '404', fault: 'unavailable', rejected: true }, 'new', 3],
  ['is refused', { code: '500' }, 'old', 1],
])('when the reload of changed pages %s, the old ones stay, and only a lost answer is asked for again', async (_, reason, shown, asked) => {
  let version = 'old';
  let failing = 0;
  let latest: Pages<string> | undefined;
  const load = vi.fn<() => Promise<string[]>>(async () => {
    if (failing-- > 0) throw reason;
    return [version];
  });
  const pager = createPager(load, (pages) => (latest = pages));
  await pager.reload();
  load.mockClear();

  version = 'new';
  failing = 2;
  await pager.follow();
  expect(latest).toMatchObject({ items: ['old'], failed: false });
  await vi.advanceTimersByTimeAsync(60_000);
  expect([latest?.items, load.mock.calls]).toEqual([[shown], Array(asked).fill([1, true])]);

  failing = 1;
  await pager.follow();
  pager.stop();
  expect(vi.getTimerCount()).toBe(0);
});
