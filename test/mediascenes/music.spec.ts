import type { Page } from '@playwright/test';
import type { PageType } from '#/device/kinds';
import { saveScene } from '../scenes/editor';
import { button, expectToast } from '../support/account';
import { expect, test } from '../support/fixture';
import { requests } from '../support/tiles';
import { confirmPicker, confirmUntouched, openPicker, openSceneWith, picker, radio, saveAndRun, says, tab, valueOf } from './media';

async function search(page: Page, text: string) {
  await page.getByRole('searchbox').fill(text);
  await page.getByRole('searchbox').press('Enter');
}

const hosts: [kind: PageType, find: (page: Page) => Promise<void>, name: string, plays?: string][] = [
  ['hope', async (page) => tab(page, 'Collect Song').click(), 'Kitchen Waltz'],
  ['sbk', async (page) => tab(page, 'Local Song').click(), 'Paper Boats'],
  ['backaudio', async () => {}, 'Long drives', 'Night Ferry'],
  [
    'miyue',
    async (page) => {
      await button(page, 'Playlist').click();
      await picker(page).getByRole('listitem').nth(1).getByRole('button').click();
    },
    'Kitchen Waltz',
  ],
  ['backaudio_new', async (page) => search(page, 'waltz'), 'Kitchen Waltz'],
  ['defaultmusic2', async (page) => search(page, 'waltz'), 'Kitchen Waltz'],
  ['pad_86', async (page) => search(page, 'waltz'), 'Kitchen Waltz'],
  ['defaultmusic2', async (page) => tab(page, 'Local Playlist').click(), 'Long drives', 'Night Ferry'],
  ['pad_86', async (page) => tab(page, 'Custom playlists').click(), 'Long drives', 'Night Ferry'],
];

for (const [kind, find, name, plays = name] of hosts)
  test(`${kind}: "${name}" is kept, plays when the scene runs, and stays when confirmed untouched`, async ({ page, home }) => {
    const { device, scene } = await openSceneWith(page, home, kind);
    await openPicker(page, 'Play music');
    await find(page);
    await radio(page, new RegExp(name)).click();
    // Some hosts have to keep the command first.
    await expect(radio(page, new RegExp(name))).toBeChecked();
    await confirmPicker(page);
    await saveAndRun(page, home, scene);
    await expect.poll(() => says(device)).toContain(plays);
    const kept = valueOf(scene);
    expect(kept.name).toBe(name);

    await confirmUntouched(page, scene, 'Play music');
    expect(valueOf(scene)).toEqual(kept);
  });

test('a song of one list never stands in another, and a command that is not kept leaves the old choice whole', async ({ page, home }) => {
  const old = { funNo: 'musicselect', funVal: '{"resourceId":"cmd1"}', funValName: 'Old song', funShowType: 'music_down_sel' };
  const { device, scene } = await openSceneWith(page, home, 'backaudio_new', {}, old);
  await openPicker(page, 'Play music');
  await tab(page, 'My favorites').click();
  await tab(page, 'Local Song').click();
  await expect(radio(page, /./)).toBeVisible();
  const listed = await page.getByRole('listitem').allInnerTexts();
  await tab(page, 'My favorites').click();
  await expect.poll(() => page.getByRole('listitem').allInnerTexts()).not.toEqual(listed);

  await home.fault({ path: '/music/submitLargeDownCmdLog', kind: 'refuse', times: 1 });
  await radio(page, /./).click();
  await expectToast(page, "That didn't work");
  await confirmPicker(page);
  await saveScene(page);
  expect(valueOf(scene)).toEqual({ value: old.funVal, name: old.funValName });
  expect(device.values.largeResourceId ?? '').toBe('');
});

test('a silent host ends the wait after ten seconds', async ({ page, home, clocks }) => {
  const { device } = await openSceneWith(page, home, 'hope');
  await page.request.post(`${home.url}/operator/music`, { data: { deviceId: device.deviceId, answers: 'never' } });
  await openPicker(page, 'Play music');
  await expect.poll(() => requests(home, '/music/downGetResource')).not.toHaveLength(0);
  await clocks.advance(10_500);
  await expect(button(picker(page), 'Retry')).toBeVisible();
  await button(picker(page), 'OK').click();
  await expectToast(page, 'Please select music');
});
