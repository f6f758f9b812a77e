import { button, expectTabs, expectToast } from '../support/account';
import { restOf } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { follow } from '../support/follow';

test('a web page has its picture saved when the user agrees, and an error page is no picture', async ({ page }) => {
  const headers = { 'access-control-allow-origin': '*' };
  const posting = (name: string) => `<button onclick="parent.postMessage('https://pages.test/${name}', '*')">${name}</button>`;
  await page.route('https://pages.test/*', (route) =>
    route.request().url().endsWith('photo')
      ? route.fulfill({ headers, contentType: 'image/png', body: 'picture' })
      : route.fulfill({ headers, contentType: 'text/html', body: posting('photo') + posting('gone') }),
  );
  await signIn(page, undefined, 'WebViewScreen?title=Album&url=https://pages.test/album');
  const post = (name: string) => page.frameLocator('iframe').getByRole('button', { name }).click();

  await post('gone');
  await button(page, 'Save').click();
  await expectToast(page, 'Download failed');

  await post('photo');
  const download = page.waitForEvent('download');
  await button(page, 'Save').click();
  expect((await download).suggestedFilename()).toMatch(/^image_\d+\.png$/);
  await expectToast(page, 'Image saved to your album');
});

test('a web page that asks without end leaves the user time to go, and one that has done its work is left at once', async ({ page }) => {
  const scripts = {
    endless: "setInterval(() => parent.postMessage('https://pages.test/photo', '*'), 50)",
    done: "parent.postMessage('https://pages.test/photo', '*')",
  };
  for (const [name, script] of Object.entries(scripts))
    await page.route(`https://pages.test/${name}`, (route) =>
      route.fulfill({ contentType: 'text/html', body: `<script>${script}</script>` }),
    );
  await signIn(page, undefined, 'WebViewScreen?title=Prize&url=https://pages.test/endless');
  const question = page.getByRole('alertdialog');
  await button(question, 'Cancel').click();
  await expect(question).toBeHidden();
  await button(page, 'Back').click();
  await expectTabs(page);

  await page.goto('/phone/WebViewScreen?title=Sign-in&url=https://pages.test/done');
  await expect(question).toBeVisible();
  await page.frame({ url: 'https://pages.test/done' })!.evaluate(() => parent.postMessage('scanCodeSuccess', '*'));
  await expect(page).toHaveURL(/Mine$/);
  await expect(question).toBeHidden();
});

test('a thumb that lands beside the back button still goes back', async ({ page }) => {
  await signIn(page, undefined, 'Mine');
  await button(page, 'Settings').click();
  await button(page, 'Back').click({ trial: true });
  const { x, y, width, height } = (await button(page, 'Back').boundingBox())!;
  await page.mouse.click(x + width + 20, y + height / 2);
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeHidden();
});

test('the plus that is drawn in an empty list does what the button does', async ({ page, home }) => {
  const { floors } = home.world.homes[0]!;
  for (const floor of floors) floor.rooms = [];
  await signIn(page);
  await page.getByRole('tab', { name: 'Room' }).tap();
  for (const [list, form] of [
    ['', 'FloorManagementScreen'],
    [`RoomManagementScreen?layerId=${floors[0]!.structId}`, 'AddRoomScreen'],
    ['CircRhythmScreen', 'CircRhythmSetScreen'],
    ['MusicFragmentList', 'MusicFragmentEdit'],
    ['VariableScreen', 'AddVariableScreen'],
  ] as const) {
    if (list) await follow(page, list);
    const { x, y, width } = await restOf(page.getByText(list ? 'No data yet' : 'No rooms yet'));
    await page.mouse.click(x + width / 2, y - 100);
    await expect(page).toHaveURL(new RegExp(form));
  }
});
