import { setImmediate as turn } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emitMsg } from '../events/bus';
import { sleep } from '../format/check';
import { mount } from '../testing/mount';
import { useOptimisticSettings } from './useOptimisticSettings';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

async function pass(ms: number) {
  await vi.advanceTimersByTimeAsync(ms + 20);
  // React renders in turns of its own.
  for (let turns = 0; turns < 10; turns++) await turn();
  await vi.advanceTimersByTimeAsync(20);
  for (let turns = 0; turns < 10; turns++) await turn();
}

/** A TV stands on the table, and is told that it hangs on the wall. `tells` is what it answers, `refused` whether the home refuses. */
test.each([
  {
    what: 'a choice that the TV takes late stays',
    accepted: true,
    tells: [[3000, 'wall']],
    shown: [
      [0, 'wall'],
      [4000, 'wall'],
      [2000, 'wall'],
    ],
  },
  {
    what: 'another phone counts after that',
    accepted: true,
    tells: [
      [3000, 'wall'],
      [5000, 'shelf'],
    ],
    shown: [
      [2000, 'wall'],
      [4000, 'shelf'],
    ],
  },
  {
    what: 'one that the TV never takes goes',
    accepted: true,
    tells: [],
    shown: [
      [4000, 'wall'],
      [2000, 'table'],
    ],
  },
  { what: 'one that could not be sent goes at once', accepted: false, tells: [], shown: [[0, 'table']] },
  {
    what: 'one whose answer was lost is asked for',
    accepted: false,
    answeredAfter: 1000,
    tells: [[500, 'wall']],
    shown: [[1000, 'wall']],
  },
  { what: 'one that the home refuses goes at once', accepted: true, refused: true, tells: [], shown: [[0, 'table']] },
] as const)('$what', async ({ what, accepted, tells, shown, ...more }) => {
  let told = 'table';
  const ask = (): void => screen.render({ place: told });
  const screen = mount(
    (data: { place: string }) => {
      const { chosen, choose } = useOptimisticSettings<string>(what, { data, reload: ask });
      return { place: chosen.place ?? data.place, choose };
    },
    { place: told },
  );
  await pass(0);
  const answer = sleep(('answeredAfter' in more && more.answeredAfter) || 0).then(() => accepted);
  void screen.latest()?.choose('place', 'wall', answer);
  for (const [after, place] of tells) setTimeout(() => (told = place), after);
  if ('refused' in more) emitMsg('control_refused');
  // The user comes back to the screen, which asks anew.
  ask();
  for (const [wait, place] of shown) {
    await pass(wait);
    expect(screen.latest()?.place).toBe(place);
  }
  screen.unmount();
});
