import type { Page } from '@playwright/test';

/** Gives a way to ask for the names of the tiles, or other elements, that React has drawn since: it hangs new props on an element each time. */
export async function watchTiles(page: Page, selector = '[role=group]') {
  const watch = await page.evaluateHandle<{ redrawn: () => string[] }>(`(() => {
    const propsOf = (tile) => Object.entries(tile).find(([key]) => key.startsWith('__reactProps'))[1];
    const seen = [...document.querySelectorAll('${selector}')].map((tile) => [tile, propsOf(tile)]);
    return { redrawn: () => seen.filter(([tile, props]) => propsOf(tile) !== props).map(([tile]) => tile.ariaLabel) };
  })()`);
  return () => watch.evaluate(({ redrawn }) => redrawn());
}
