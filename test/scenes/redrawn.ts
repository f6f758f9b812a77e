import type { Page } from '@playwright/test';

/** Returns a function that gives the positions of the rows that React has rendered since: it hangs new props on an element each time. */
export async function watchRows(page: Page) {
  // As text: the tools' compiler wraps named functions in a helper that the page doesn't have.
  const watch = await page.evaluateHandle<{ redrawn: () => number[] }>(`(() => {
    const propsOf = (element) => Object.entries(element).find(([key]) => key.startsWith('__reactProps'))?.[1];
    const rows = [...document.querySelectorAll('[role=region] [role=group]')];
    const seen = rows.map((row) => [row, ...row.querySelectorAll('*')].map((element) => [element, propsOf(element)]));
    return { redrawn: () => seen.flatMap((parts, index) => (parts.some(([element, props]) => propsOf(element) !== props) ? [index] : [])) };
  })()`);
  return () => watch.evaluate(({ redrawn }) => redrawn());
}
