import { expect, test } from 'vitest';
import { onBothPhones } from './app';
import { nameOf, type View } from './host/views';

onBothPhones((app) => {
  const endOf = (view: View) => app.boxOf(view).pageY + app.boxOf(view).height;

  test('the keyboard covers neither what opens nor what is said while one types', async () => {
    await app.open('AuthSaveScreen');
    await app.type('Phone number', '13800000000');
    const pageEnd = () => endOf(app.nativeView(/ScrollView$/)!);
    expect(pageEnd()).toBe(app.keyboardEdge());
    await app.press('button', 'Invite');
    await app.see('Please select a home');
    expect(endOf(app.all('status')[0]!)).toBeLessThan(app.keyboardEdge());

    const rows = app.all('button').map(nameOf);
    await app.press(
      'button',
      rows.find((name) => name.startsWith('Start time')),
    );
    const { window, insets } = app.hardware.screen;
    expect(endOf(await app.find('dialog'))).toBe(window.height - insets.bottom);
    expect(app.keyboardEdge()).toBe(window.height);
    await app.press('button', 'Cancel');
  });
});
