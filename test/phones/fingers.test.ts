import { expect, onTestFinished, test } from 'vitest';
import { onBothPhones } from './app';
import { sideways, upright } from './host/hardware';

onBothPhones((app, os) => {
  test('a list in a sheet scrolls down and up again, and only a pull from its top closes the sheet', async () => {
    await app.open('AutoSceneConditionSelectScreen');
    await app.rotate(sideways);
    onTestFinished(() => app.rotate(upright));
    await app.press('button', 'Filter');
    const chip = await app.find('checkbox', 'Study');
    for (const way of [-150, 120]) await app.drag(chip, 0, way);
    expect(app.all('dialog')).toHaveLength(1);
    await app.drag(chip, 0, 120);
    // Android's list keeps the finger even at its top.
    await app.drag(os === 'ios' ? chip : await app.find('button', 'OK'), 0, 120);
    await app.until('the sheet to close', () => app.all('dialog').length === 0);
  });
});
