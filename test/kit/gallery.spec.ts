import { readdirSync } from 'node:fs';
import { expect, signIn, test } from '../support/fixture';
import { faintTexts } from '../support/legible';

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

// High enough for most sections.
test.use({ reducedMotion: 'reduce', deviceScaleFactor: 1, viewport: { width: 375, height: 2400 } });

for (const section of sections) {
  test(`in the gallery's ${section} controls have a role, a name and a state, pictures load, and texts can be read`, async ({ page }) => {
    await signIn(page, undefined, `Gallery?section=${section}`);
    await expect(page.getByRole('heading').first()).toHaveText(section);
    await expect(page.getByRole('group').first()).toBeVisible();

    expect((await page.locator('body').ariaSnapshot()).match(nameless)).toBeNull();
    expect(await page.locator(mute).evaluateAll((all) => all.map(({ outerHTML }) => outerHTML.slice(0, 300)))).toEqual([]);

    const images = page.locator('img');
    const unseen = (all: HTMLImageElement[]) => all.filter(({ src, naturalWidth }) => !naturalWidth || src.includes('missing')).length;
    await expect.poll(() => images.evaluateAll(unseen), { timeout: 20_000 }).toBe(0);

    // Partners' panels keep the palette's own colours.
    if (section !== 'partner') expect(await faintTexts(page)).toEqual([]);
  });
}

test('a device is a glyph in its colour or a drawing, whatever its icon is called', async ({ page }) => {
  await signIn(page, undefined, 'Gallery?section=icons');
  const icon = (sample: string | RegExp, name: string) =>
    page.getByRole('group', { name: sample, exact: true }).getByText(name, { exact: true }).locator('xpath=preceding-sibling::*');

  await expect(icon('DeviceIcon', 'list_block_light')).toHaveCSS('color', 'rgb(255, 219, 15)');
  await expect(icon(/greyed/, 'list_block_light')).toHaveCSS('color', 'rgb(104, 110, 110)');
  await expect(icon(/greyed/, 'list_block_win')).toHaveAttribute('src', /deviceunit\/window/);
  await expect(icon(/unknown/, 'list_block_refrigerator')).toHaveAttribute('src', /fridge/);
  await expect(icon(/unknown/, 'no such name')).toHaveAttribute('src', /unknowndevice/);
});
