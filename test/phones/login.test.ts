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

    test('the key for the next field leaves the keyboard where it is', async () => {
      await app.press('button', 'Register');
      await app.press('textbox', 'Phone number or email');
      await app.pressReturn('Phone number or email');
      await app.type('Enter verification code', '1');
      expect(app.keyboardMoves).toEqual(['up']);
      await app.press('button', 'Back');
    });

    test('the form ends above the keyboard', async () => {
      const formEnd = () => {
        const { pageY, height } = app.boxOf(app.nativeView(/ScrollView$/)!);
        return pageY + height;
      };
      await app.press('textbox', 'Enter password');
      await expect.poll(formEnd).toBe(app.keyboardEdge());
      await app.hideKeyboard();
      await expect.poll(formEnd).toBe(app.hardware.screen.window.height);
    });
  },
  { signedOut: true, hardware: { reduceMotion: true } },
);
