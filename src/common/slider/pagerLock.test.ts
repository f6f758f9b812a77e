import { act, createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { PagerLockContext, usePagerLock } from './pagerLock';

test("a control that is unmounted under a finger unlocks the pager, and a late call of its gesture doesn't lock it again", async () => {
  // The minimum of a DOM that React needs to render an empty component.
  vi.stubGlobal('window', { HTMLIFrameElement: class {} });
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot({ nodeType: 1, tagName: 'DIV', ownerDocument: null, addEventListener() {} });
  const calls: boolean[] = [];
  let lock: ReturnType<typeof usePagerLock> = () => {};
  function Control() {
    lock = usePagerLock();
    return null;
  }
  const pager = (control?: ReturnType<typeof createElement>) =>
    act(() => root.render(createElement(PagerLockContext, { value: (held: boolean) => void calls.push(held) }, control)));
  pager(createElement(Control));
  lock(true);
  pager();
  expect(calls).toEqual([true, false]);

  pager(createElement(Control));
  pager();
  lock(true);
  expect(calls).toEqual([true, false]);
});
