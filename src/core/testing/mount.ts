import { createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { vi } from 'vitest';

/** Renders a hook with the minimum of a DOM that React needs. */
export function mount<Input, Result>(useHook: (input: Input) => Result, first: Input) {
  vi.stubGlobal('window', { HTMLIFrameElement: class {} });
  const root = createRoot({ nodeType: 1, tagName: 'DIV', ownerDocument: null, addEventListener() {} });
  const results: Result[] = [];
  function Probe({ input }: { input: Input }) {
    results.push(useHook(input));
    return null;
  }
  const render = (input: Input) => root.render(createElement(Probe, { input }));
  render(first);
  return { latest: () => results.at(-1), render, unmount: () => root.unmount() };
}
