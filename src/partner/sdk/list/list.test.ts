import { beforeEach, expect, test, vi } from 'vitest';
import { useDeviceFunValMapStore } from '../device/stores';
import { createPagedRows, noRows, type Rows, type RowSource } from './pagedRows';
import { watchResourceIds } from './resourceIds';

beforeEach(() => void vi.useFakeTimers());

function listOf(load: RowSource<number>['load']) {
  const seen: { state: Rows<number>; told: string[] } = { state: noRows, told: [] };
  const tell = (what = 'end') => void seen.told.push(what);
  const source = { load, timeout: 10_000, supportLoadMore: true, onFailure: tell, onEnd: tell };
  const list = createPagedRows(
    () => source,
    (state) => (seen.state = state),
  );
  async function run(...steps: ('start' | 'refresh' | 'loadMore')[]) {
    for (const step of steps) {
      list[step]();
      await vi.advanceTimersByTimeAsync(0);
    }
  }
  return { seen, run };
}

test('a failed page is requested again, and the end is told', async () => {
  let failures = 1;
  const { seen, run } = listOf(async (page) => {
    if (page === 2 && failures-- > 0) throw new Error('No answer');
    return { items: [page], more: page < 3 };
  });
  await run('start', 'loadMore', 'loadMore', 'loadMore', 'loadMore');
  expect(seen).toEqual({ state: { rows: [1, 2, 3], loaded: true, refreshing: false, loadingMore: false }, told: ['more', 'end'] });
  await run('refresh');
  expect(seen.state.rows).toEqual([1]);
});

test.each([
  [['start'], { loaded: false }],
  [['start', 'refresh'], { refreshing: true }],
  [['start', 'loadMore'], { loadingMore: true }],
] as const)('after %j a source that stays silent is waited for ten seconds', async (steps, waiting) => {
  let answers = steps.length - 1;
  const { seen, run } = listOf(() => new Promise((resolve) => answers-- > 0 && resolve({ items: [1], more: true })));
  await run(...steps);
  vi.advanceTimersByTime(9999);
  expect(seen.state).toMatchObject(waiting);
  vi.advanceTimersByTime(1);
  expect(seen.state).toMatchObject({ loaded: true, refreshing: false, loadingMore: false });
});

test('a resource arrives whether the device reports it before or after the service has named it', async () => {
  const { arrivalOf, stop } = watchResourceIds();
  const arrived: string[] = [];
  for (const syncResource of ['early', 'other']) useDeviceFunValMapStore.setState({ syncResource });
  for (const id of ['early', 'late', 'never', '']) void arrivalOf(id).then(() => arrived.push(id));
  for (const syncResource of ['late', '']) useDeviceFunValMapStore.setState({ syncResource });
  await vi.advanceTimersByTimeAsync(0);
  stop();
  expect(arrived).toEqual(['early', 'late']);
});
