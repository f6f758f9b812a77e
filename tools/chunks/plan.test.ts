import { expect, test } from 'vitest';
import { evenly, plan, readyIn } from './plan';

const module = (size: number, needs: number[] = [], lazy: number[] = []) => ({ size, needs, lazy });

test('a lazy module brings all that it needs and the start lacks: heavy things shared, light ones copied', () => {
  const root = 0;
  const core = 1;
  const first = 2;
  const second = 3;
  const third = 4;
  const heavy = 5;
  const light = 6;
  const modules = [
    module(10, [core], [first, second, core]),
    module(10),
    module(10, [core, heavy, light], [third]),
    module(10, [heavy]),
    module(10, [light]),
    module(500_000, [core]),
    module(10),
  ];
  const { start, chunks } = plan(new Map(modules.entries()), [root]);
  const loadedBy = (user: number) => chunks.flatMap(({ users, modules }) => (users.includes(user) ? modules : [])).sort((a, b) => a - b);

  expect(start).toEqual([core, root]);
  expect([first, second, third, core].map(loadedBy)).toEqual([[first, heavy, light], [second, heavy], [third, light], []]);
  expect([heavy, light].map((id) => chunks.filter(({ modules }) => modules.includes(id)).length)).toEqual([1, 2]);
});

test('the start is cut into runs that keep the order and are never empty', () => {
  expect(evenly(['aa', 'b', 'c', 'dd'], 3)).toEqual([['aa'], ['b', 'c'], ['dd']]);
  expect(evenly(['a', 'bbbbbbbbbb', 'c'], 5)).toEqual([['a'], ['bbbbbbbbbb'], ['c']]);
});

test('each file runs what it completes, in order, and none runs the app or what only a screen needs', () => {
  const app = 0;
  const library = 1;
  const part = 2;
  const one = 3;
  const other = 4;
  const late = 5;
  const screen = 6;
  const modules = [
    module(1, [library, one, late]),
    module(1, [part]),
    module(1),
    module(1, [other]),
    module(1, [one]),
    module(1),
    module(1),
  ];
  const files = [
    [part, library, other],
    [one, screen],
    [late, app],
  ];
  // `one` and `other` need each other.
  expect(readyIn(new Map(modules.entries()), files, [app])).toEqual([[library], [one], []]);
});
