import { act, createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { useAsyncEffect, useDebounceFn, useInterval, useThrottleFn, useUpdateEffect } from './hooks';

beforeEach(() => {
  vi.useFakeTimers();
  // The minimum of a DOM that React needs to render an empty component.
  vi.stubGlobal('window', { HTMLIFrameElement: class {} });
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
});

function mount<Result>(useHook: (drawing: number) => Result) {
  const root = createRoot({ nodeType: 1, tagName: 'DIV', ownerDocument: null, addEventListener() {} });
  const results: Result[] = [];
  function Probe() {
    results.push(useHook(results.length));
    return null;
  }
  const draw = () => act(() => root.render(createElement(Probe)));
  draw();
  return { first: results[0]!, draw, unmount: () => act(() => root.unmount()) };
}

test.each([
  ['debounced', useDebounceFn, ['c1']],
  ['throttled', useThrottleFn, ['a0', 'c1']],
])('a %s burst calls the latest callback, and none after unmount', (_, useFn, expected) => {
  const heard: string[] = [];
  const { first, draw, unmount } = mount((drawing) => useFn((word: string) => heard.push(word + drawing), { wait: 100 }));
  for (const word of 'abc') first.run(word);
  draw();
  vi.advanceTimersByTime(150);
  first.run('d');
  unmount();
  vi.runAllTimers();
  expect(heard).toEqual(expected);
});

test('an interval survives a render and can be stopped; an update effect skips the first render', () => {
  const heard: string[] = [];
  const { first: stop, draw } = mount(function useBoth(drawing) {
    useUpdateEffect(() => void heard.push(`update ${drawing}`), [drawing]);
    return useInterval(() => heard.push(`tick ${drawing}`), 100);
  });
  vi.advanceTimersByTime(60);
  draw();
  vi.advanceTimersByTime(60);
  stop();
  vi.advanceTimersByTime(500);
  expect(heard).toEqual(['update 1', 'tick 1']);
});

test('a generator effect runs until unmount', async () => {
  let steps = 0;
  async function* walk() {
    for (;;) {
      await new Promise((resolve) => setTimeout(resolve, 100));
      yield;
      steps++;
    }
  }
  const { unmount } = mount(function useWalk() {
    useAsyncEffect(walk, []);
  });
  await vi.advanceTimersByTimeAsync(250);
  unmount();
  await vi.advanceTimersByTimeAsync(1000);
  expect(steps).toBe(2);
});
