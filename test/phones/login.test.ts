import { expect, test } from 'vitest';
import { onBothPhones } from './app';

onBothPhones(
  (app) => {
    test.each(['Register', 'Forgot password'])('%s opens, and can be swiped back even under Reduce Motion', async (button) => {
      await app.press('button', button);
      await app.see('Get code');
      expect(app.canSwipeBack()).toBe(true);
      await app.press('button', 'Back');
    });

    test('the form ends above the keyboard', async () => {
      const formEnd = () => {
        const { pageY, height } = app.boxOf(app.nativeView(/ScrollView$/)!);
        return pageY + height;
      };
      await app.showKeyboard(await app.find('textbox', 'Enter password'), 500);
      await expect.poll(formEnd).toBe(500);
      await app.hideKeyboard();
      await expect.poll(formEnd).toBe(app.hardware.screen.window.height);
    });
  },
  { signedOut: true, hardware: { reduceMotion: true } },
);
