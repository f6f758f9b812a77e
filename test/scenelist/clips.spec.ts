import type { Page } from '@playwright/test';
import { clipsOf } from '../../simulator/service/clips';
import { chromiumPath } from '../../tools/chromium';
import { sheet } from '../scenes/editor';
import { button } from '../support/account';
import { expect, signIn, test } from '../support/fixture';

test.use({
  launchOptions: { executablePath: chromiumPath(), args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'] },
});

async function answer(page: Page, text: string) {
  await sheet(page).getByRole('textbox').fill(text);
  await button(sheet(page), 'OK').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function chooseKind(page: Page, kind: string) {
  await button(page, /^Resource type/).click();
  await sheet(page).getByText(kind, { exact: true }).click();
}

async function recordNewClip(page: Page, name: string) {
  await button(page, 'Add').click();
  await button(page, /^Resource name/).click();
  await answer(page, name);
  await chooseKind(page, 'Record');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Record').click();
  await expect(page.getByRole('timer')).not.toHaveText('00:00:00');
  await button(page, 'Stop').click();
  await expect(async () => {
    await button(page, 'OK')
      .click({ timeout: 1000 })
      .catch(() => {});
    await expect(button(page, 'Play')).toBeEnabled({ timeout: 2000 });
  }).toPass();
}

test('a clip is recorded, played, saved and renamed, and a discarded recording is not sent with a link', async ({ page, home }) => {
  test.slow();
  const clips = clipsOf(home.world.homes[0]!);
  await home.phone({ microphone: 'granted' });
  await signIn(page, undefined, 'MusicFragmentList');
  await recordNewClip(page, 'Bell');
  await button(page, 'Play').click();
  await expect(button(page, 'Pause')).toBeVisible();
  await button(page, 'Save').click();
  await button(page, 'Bell').click();
  expect(clips).toMatchObject([{ sourceUploadMethod: 0, recordData: expect.any(String) }]);
  await button(page, 'Edit').click();
  await button(page, /^Resource name/).click();
  await answer(page, 'Gong');
  await button(page, 'Save').click();
  await expect(button(page, 'Gong')).toBeVisible();

  await recordNewClip(page, 'Linked');
  await chooseKind(page, 'Link');
  await page.getByRole('alertdialog').getByRole('button').last().click();
  await answer(page, clips[0]!.musicUrl);
  await button(page, 'Save').click();
  await expect(button(page, 'Linked')).toBeVisible();
  expect(clips[1]).toMatchObject({ sourceUploadMethod: 1, musicUrl: clips[0]!.musicUrl, recordData: null });
});

test('a refused microphone shows no recording, and leaving releases an open one', async ({ page, home }) => {
  await page.addInitScript(() => {
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      Object.assign(window, { isListening: () => stream.active });
      return stream;
    };
  });
  await home.phone({ microphone: 'refused' });
  await signIn(page, undefined, 'MusicFragmentList');
  await button(page, 'Add').click();
  await chooseKind(page, 'Record');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Record').click();
  await expect(page.getByRole('status')).not.toBeEmpty();
  await expect(button(page, 'Stop')).toBeHidden();

  await home.phone({ microphone: 'granted' });
  await button(page, 'Record').click();
  await expect(button(page, 'Stop')).toBeVisible();
  expect(await page.evaluate('isListening()')).toBe(true);
  await button(page, 'Back').click();
  await button(page.getByRole('alertdialog'), 'Exit').click();
  await expect.poll(() => page.evaluate('isListening()')).toBe(false);
});
