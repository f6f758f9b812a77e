import type { Page } from '@playwright/test';
import encodeQR from 'qr';
import { button } from '../support/account';
import { expect, signIn, test } from '../support/fixture';

/** Stands in for the browser's questions: each stays open until the test gives the user's answer. */
async function holdQuestions(page: Page) {
  const open: ((error: string) => void)[] = [];
  await page.exposeFunction('askUser', () => new Promise((resolve) => open.push(resolve)));
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = async () => {
      const error = await (window as unknown as { askUser: () => Promise<string> }).askUser();
      if (error) throw new DOMException('', error);
      return new MediaStream();
    };
  });
  return async (granted: boolean, waiting = 1) => {
    await expect.poll(() => open.length).toBe(waiting);
    open.shift()!(granted ? '' : 'NotAllowedError');
  };
}

test('who refuses the camera is told once how to allow it, and gets no camera', async ({ page }) => {
  const answer = await holdQuestions(page);
  const reason = page.getByRole('alert');
  const scanScreen = page.getByRole('heading', { name: 'Scan' });
  await signIn(page);
  await page.getByRole('tab', { name: 'Mine' }).click();

  await button(page, 'Scan').dblclick();
  await expect(reason).toContainText('Camera Permission');
  await answer(false);
  await expect(reason).toContainText('Microphone Permission');
  await answer(false);
  await expect(reason).toHaveCount(0);
  await expect(page.getByRole('alertdialog')).toContainText('Camera permission not opened');
  await button(page, 'OK').click();
  await expect(scanScreen).toHaveCount(0);

  await button(page, 'Scan').click();
  await answer(true);
  await answer(false);
  await expect(scanScreen).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('of two questions at once each takes its own explanation away', async ({ page }) => {
  const answer = await holdQuestions(page);
  await signIn(page, undefined, 'Gallery?section=asking');
  await button(page, 'two permissions at once').click();
  await answer(true, 2);
  await expect(page.getByRole('alert')).toHaveText([/Microphone Permission/]);
  await answer(false);
  await expect(page.getByRole('alert')).toHaveCount(0);
  await expect(button(page, 'two permissions at once [true,false]')).toBeVisible();
});

test('a code is read from a picture, also without a camera; a picture without one says so', async ({ page }) => {
  const answer = await holdQuestions(page);
  await signIn(page, undefined, 'Gallery?section=scanner');
  await answer(false);
  await expect(page.getByRole('group', { name: 'QrScannerView' })).toContainText('Requires the use of Camera');
  await expect(page.locator('video')).toHaveCount(0);

  async function choose(mimeType: string, content: Uint8Array) {
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, 'Album').click()]);
    await chooser.setFiles({ name: 'picture', mimeType, buffer: Buffer.from(content) });
  }

  for (const [content, words] of [
    [await button(page, 'Album').screenshot(), 'No QR code found'],
    [Buffer.from('damaged'), 'The QR code could not be read'],
  ] as const) {
    await choose('image/png', content);
    await expect(page.getByRole('alertdialog')).toContainText(words);
    await button(page, 'OK').click();
  }

  await choose('image/gif', encodeQR('vq://invite_family_member/4711', 'gif', { scale: 8 }));
  await expect(page.getByText('Read: vq://invite_family_member/4711')).toBeVisible();
});

test('a code before the camera is read', async ({ page }) => {
  await page.addInitScript(
    (rows) => {
      navigator.mediaDevices.getUserMedia = async () => {
        const canvas = Object.assign(document.createElement('canvas'), { width: 400, height: 400 });
        const pen = canvas.getContext('2d')!;
        pen.fillStyle = 'white';
        pen.fillRect(0, 0, 400, 400);
        pen.fillStyle = 'black';
        setInterval(() => rows.forEach((row, y) => row.forEach((dark, x) => dark && pen.fillRect(80 + x * 8, 80 + y * 8, 8, 8))), 100);
        return canvas.captureStream();
      };
    },
    encodeQR('hello', 'raw'),
  );
  await signIn(page, undefined, 'Gallery?section=scanner');
  await expect(page.getByText('Read: hello')).toBeVisible({ timeout: 15_000 });
});
