import { openPage, words } from '../covers/open';
import { button, expectToast } from '../support/account';
import { placeDevices } from '../support/devices';
import { touch } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { missPushes } from '../support/missPushes';

test('a tap moves the bed a little, and a held key until the finger, the page or the foreground is gone', async ({ page, home }) => {
  const sent = await openPage(page, home, ...placeDevices(home, ['Bed', 'sim_bed']));
  const headUp = button(page, 'Head: Raise');
  await headUp.click();
  await sent('service_control=253', 'bed_control=1');

  const finger = await touch(headUp);
  await sent('bed_control=97');
  await finger.release();
  await sent('bed_control=255');

  const held = await touch(headUp);
  await sent('bed_control=97');
  await home.phone({ foreground: false });
  await sent('bed_control=255');
  await home.phone({ foreground: true });
  await held.release();

  await touch(button(page, 'Foot: Lower'));
  await sent('bed_control=104');
  await page.evaluate(() => history.back());
  await sent('bed_control=255');
});

test('a bed whose key was let go during a gap stops after it', async ({ page, home, clocks }) => {
  const sent = await openPage(page, home, ...placeDevices(home, ['Bed', 'sim_bed']));
  const held = await touch(button(page, 'Head: Raise'));
  await sent('service_control=253', 'bed_control=97');
  await missPushes(home, async () => {
    await held.release();
    await clocks.advance(6000);
    await expectToast(page, 'Control failed, please check the network');
  });
  await sent('bed_control=255');
});

test('an alarm that rings once is set for the next time, and one that has rung stays as it is @quirks', async ({ page, home }) => {
  const [bed] = placeDevices(home, ['Bed', 'sim_bed']);
  const before = JSON.parse(bed.values.alarm_clock!) as object[];
  await page.clock.install({ time: new Date(2026, 11, 26, 8, 0) });
  await signIn(page, undefined, `SimBedTiming?deviceId=${bed.deviceId}`);
  await button(page, 'Add').click();
  await button(page, 'Schedule: 08:00').click();
  await page.getByRole('spinbutton').first().press('ArrowDown');
  await button(page, 'OK').click();
  await button(page, 'Save').click();
  await expect(words(page, 'Rise to zero gravity | Once')).toBeVisible();
  const sunday = { hour: 7, minute: 0, wday: [0, 0, 0, 0, 0, 0, 0, 1], clock_type: 16 };
  await expect.poll(() => JSON.parse(bed.values.alarm_clock!) as object[]).toEqual([before[0], before[1], sunday]);
  await expect(button(page, 'Add')).toHaveCount(0);
});
