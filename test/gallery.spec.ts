import { readdirSync } from 'node:fs';
import { expect, signIn, test } from './fixture';

const sections = readdirSync('src/screen/Gallery/sections').flatMap((file) => /^(.+)\.tsx$/.exec(file)?.[1] ?? []);

/** A line of what a screen reader is told: a control's role, and no name in quotes after it. */
const nameless =
  /^ *- '?(button|link|switch|checkbox|radio|tab|slider|spinbutton|textbox|searchbox|combobox|menuitem|option)\b(?! ["/]).*/gm;

/** What takes the keyboard's focus without a role, and what has a role that needs a state without one. */
const mute = [
  'div[tabindex="0"]:not([role])',
  ':is([role=switch], [role=checkbox], [role=radio]):not([aria-checked])',
  '[role=tab]:not([aria-selected])',
  ':is([role=slider], [role=spinbutton]):not([aria-valuenow], [aria-valuetext])',
].join();

for (const section of sections) {
  test(`in the gallery's ${section} every control has a role, a name and a state, and every picture loads`, async ({ page }) => {
    await signIn(page, undefined, `Gallery?section=${section}`);
    await expect(page.getByRole('heading').first()).toHaveText(section);
    await expect(page.getByRole('group').first()).toBeVisible();

    expect((await page.locator('body').ariaSnapshot()).match(nameless)).toBeNull();
    expect(await page.locator(mute).evaluateAll((all) => all.map(({ outerHTML }) => outerHTML.slice(0, 300)))).toEqual([]);

    const images = page.locator('img');
    const unseen = (all: HTMLImageElement[]) => all.filter(({ src, naturalWidth }) => !naturalWidth || src.includes('missing')).length;
    await expect.poll(() => images.evaluateAll(unseen), { timeout: 20_000 }).toBe(0);
  });
}
