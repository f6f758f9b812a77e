import type { Page } from '@playwright/test';
import { runsOf } from '../../simulator/scene/log';
import { runScene } from '../../simulator/scene/run';
import { button, expectToast } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { otherPhone } from '../support/otherPhone';
import type { Operator } from '../support/operator';

// Far from UTC, so that a day cut in the wrong zone holds runs of two days.
const timeZone = 'Asia/Shanghai';
test.use({ timezoneId: timeZone });

const sentTo = async (home: Operator, operation: string) =>
  (await home.log()).filter(({ path }) => String(path).endsWith(operation)).map(({ fields }) => fields);

/** Scrolls the list until it shows its last row. */
async function scrollTo(page: Page, lastRow: () => Promise<void>) {
  await page.getByRole('list').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 20_000);
    await lastRow();
  }).toPass();
}

async function clearList(page: Page) {
  await button(page, 'Clear').first().click();
  await button(page, 'OK').click();
}

test('quiet hours and switches return to what the service last accepted', async ({ page, home }) => {
  async function endFiveMinutesLater() {
    await button(page, /^End time/).click();
    for (let step = 0; step < 5; step++) await page.getByRole('spinbutton', { name: 'Minutes', exact: true }).press('ArrowUp');
    await button(page, 'OK').click();
  }
  await signIn(page, undefined, 'NoticeScreen');
  await button(page, 'Notification settings').click();
  await button(page, /^Quiet hours ?Off/).click();
  await expect(button(page, /^End time/)).toBeDisabled();
  await page.getByRole('switch', { name: 'Quiet hours' }).click();
  await endFiveMinutesLater();
  await expect
    .poll(async () => (await sentTo(home, 'setNoDisturbConfig'))[1])
    .toMatchObject({ enable: 'true', startSec: '79200', endSec: '25500' });

  await home.fault({ path: '/notify/setNoDisturbConfig', kind: 'refuse' });
  await endFiveMinutesLater();
  await expectToast(page, "That didn't work");
  await expect(button(page, /^End time ?07:05/)).toBeVisible();
  await (
    await otherPhone(home)
  )('setNoDisturbConfig', { enable: true, startSec: 21 * 3600, endSec: 25_500 });
  await endFiveMinutesLater();
  await expect(button(page, /^Start time ?21:00/)).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(button(page, /^Quiet hours ?21:00-07:10/)).toBeVisible();

  await page.getByRole('switch', { name: 'Scene Notifications' }).click();
  await expectToast(page, 'Done');
  await home.fault({ path: '/notify/toggleSystemNotify', kind: 'refuse' });
  await page.getByRole('switch', { name: 'System Notifications' }).click();
  await expectToast(page, "That didn't work");
  await expect(page.getByRole('switch', { checked: true })).toHaveCount(2);
  await page.reload();
  await expect(button(page, /^Quiet hours ?21:00-07:10/)).toBeVisible();
  await expect(page.getByRole('switch', { checked: false })).toHaveAccessibleName('Scene Notifications');
});

test('a switch for messages ends as it shows, whatever another phone has done or an answer that was lost', async ({ page, home }) => {
  const other = await otherPhone(home);
  const stored = async () => (await other('getNotifyMsgConfig')).obj;
  const system = page.getByRole('switch', { name: 'System Notifications' });
  await signIn(page, undefined, 'NoticeSettingScreen');
  await expect(system).toBeEnabled();
  await other('toggleSystemNotify');
  await system.click();
  await expectToast(page, 'Done');
  await expect(system).not.toBeChecked();
  expect(await stored()).toMatchObject({ enableSystemNotify: false });

  await home.fault({ path: '/notify/toggleSystemNotify', kind: 'lose', times: 1 });
  await system.click();
  await expect.poll(stored).toMatchObject({ enableSystemNotify: true });
  await expectToast(page, 'Done');
  await expect(system).toBeChecked();

  // Two quick taps end where they began.
  await system.click();
  await expect(system).not.toBeChecked();
  await system.click();
  await expect.poll(async () => (await sentTo(home, 'toggleSystemNotify')).length).toBe(4);
  await expect(system).toBeChecked();
  expect(await stored()).toMatchObject({ enableSystemNotify: true });
});

test('settings for messages that were saved without an answer are not told as failed, and show', async ({ page, home }) => {
  const toggle = page.getByRole('switch').first();
  await signIn(page, undefined, 'NoticeDisturbScreen');
  await home.fault({ path: '/notify/setNoDisturbConfig', kind: 'lose' });
  await toggle.click();
  await expectToast(page, 'No answer came, but it may have worked. Check the connection');
  await expect(toggle).toBeChecked();

  await signIn(page, undefined, 'NoticeSettingScreen');
  await expect(toggle).toBeEnabled();
  await home.fault({ path: '/notify/toggleSystemNotify', kind: 'lose' });
  await page.route('**/toggleSystemNotify*', async (route) => {
    await home.fault({ path: '/notify/getNotifyMsgConfigV2', kind: 'drop', times: 9 });
    await route.continue();
  });
  await toggle.click();
  await expectToast(page, 'No answer came, but it may have worked. Check the connection');
});

test('system notices come in three pages, follow their link and are cleared, and the bell loses its dot', async ({ page, home }) => {
  await signIn(page);
  await button(page, 'Notifications (1)').click();
  await button(page, 'System notifications').click();
  await button(page, /^Your week at home/)
    .first()
    .click();
  await expect(page.getByRole('heading', { name: 'Scene Log' })).toBeVisible();
  await button(page, 'Back').last().click();

  await scrollTo(page, () => expect(page.getByText('Welcome, Mara')).toBeInViewport({ timeout: 500 }));
  // The list shows only the first line of a longer one.
  await page.getByText('Welcome, Mara').click();
  const whole = page.getByRole('alertdialog', { name: 'Welcome, Mara' });
  await expect(whole).toContainText('Your home is ready.');
  await button(whole, 'OK').click();
  expect(await sentTo(home, 'getSystemNotifyMsgPageDTO')).toMatchObject([{ pageNo: '1' }, { pageNo: '2' }, { pageNo: '3' }]);
  await clearList(page);
  await expect(page.getByRole('alertdialog')).toContainText('Done');
  await button(page, 'OK').click();
  await expect(page.getByText('No data yet')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(page.getByText('No data yet')).toHaveCount(0);
  await button(page, 'Back').last().click();
  await expect(button(page, 'Notifications')).toBeVisible();
});

test('the scene log shows runs under their day, in pages, and narrows by name, kind and period @quirks', async ({ page, home }) => {
  const [maple] = home.world.homes;
  for (const name of ['Good night', 'Read', 'Wake up'])
    runScene(home.simulation, maple!, maple!.scenes.find(({ sceneName }) => sceneName === name)!.sceneId);
  const rows = page.getByRole('listitem');
  const days = page.getByRole('list').getByRole('heading');
  const today = new Date().toLocaleDateString('sv', { timeZone });
  // Tall enough to draw the rows of all pages at once.
  await page.setViewportSize({ width: 375, height: 9000 });
  await signIn(page, undefined, 'SceneLogScreen');
  await expect(rows).toHaveCount(50);
  await expect(days.first()).toContainText(today);
  await expect(rows).toContainText([/^Wake up/, /^Read/, /^Good night/]);
  await button(page, 'Next page').click();
  await expect(rows).toHaveCount(100);
  await button(page, 'Next page').click();
  await expect(rows).toHaveCount(runsOf(maple!).length);
  await expect(days).toHaveCount(3);
  await expect(button(page, 'Next page')).toHaveCount(0);
  await page.setViewportSize({ width: 375, height: 812 });

  await page.getByRole('searchbox').fill('read');
  await page.getByRole('searchbox').press('Enter');
  await expect(rows.first()).toContainText('Read');
  await expect(rows.filter({ hasNotText: 'Read' })).toHaveCount(0);
  await button(page, 'Select date').click();
  const day = page.getByRole('radio', { name: new Date().toLocaleDateString('en', { dateStyle: 'full', timeZone }) });
  await day.click();
  await day.click();
  await page.keyboard.press('Escape');
  await expect(button(page, `${today}-${today}`)).toBeVisible();
  await expect(days).toHaveText([new RegExp(today)]);
  await button(page, 'Clear: Select date').click();
  await page.getByRole('searchbox').fill('');

  await button(page, 'All Scenes').click();
  await button(page, 'Captured Scene').click();
  await expect.poll(async () => (await sentTo(home, 'Log4Page')).at(-1)).toMatchObject({ queryKey: '', beginTime: '', jump: '1' });
  await rows.first().getByRole('button').click();
  await expect(button(page, 'Recording')).toHaveCount(2);
  await button(page, 'Photos: 3').click();
  await expect(page.frameLocator('iframe').getByText('Captured by a camera')).toBeVisible();
});

test("clearing one scene's log warns that it clears all, and a refusal leaves the list", async ({ page, home }) => {
  const rows = page.getByRole('listitem');
  await signIn(page, undefined, `SceneLogScreen?sceneId=${home.world.homes[0]?.scenes[0]?.sceneId}`);
  await expect(rows.first()).toContainText('Good night');
  await home.fault({ path: '/ai/delTriggerLog', kind: 'refuse' });
  await button(page, 'Clear').click();
  await expect(page.getByRole('alertdialog')).toContainText('all scenes');
  await button(page, 'OK').click();
  await expectToast(page, "That didn't work！");
  await expect(rows.first()).toBeVisible();
  await clearList(page);
  await expectToast(page, 'Deleted！');
  await expect(rows).toHaveCount(0);
});
