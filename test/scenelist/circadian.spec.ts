import { shareRooms } from '../../simulator/homes/shares';
import { rhythmsOf } from '../../simulator/service/circRhythm';
import { jonas, secondPhone } from '../homes/support';
import { pick } from '../scenes/editor';
import { button, field } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { deviceNamed } from '../support/tiles';

test('a circadian template is made, previewed and opened again, and a refused switch goes back', async ({ page, home, clocks }) => {
  const family = home.world.homes[0]!;
  const lamp = family.devices.find(({ name }) => name === 'Floor lamp')!;
  const night = page.getByRole('tab', { name: 'At night' });
  await signIn(page, undefined, 'CircRhythmScreen');
  await button(page, 'Add').click();
  await field(page, 'Please enter a name').fill('Daylight');
  await button(page, 'Back').click();
  const ask = page.getByRole('alertdialog').filter({ hasText: 'Leave without saving?' });
  await button(ask, 'Cancel').click();
  await night.click();
  await button(page, /^Time/).click();
  await pick(page, '22 h', '2 min');
  await button(page, 'Add').click();
  await page.getByRole('checkbox', { name: /^Floor lamp/ }).click();
  await button(page, 'OK').click();
  await button(page, 'Save and preview').click();
  await button(page, '1-minute preview').click();
  await expect(button(page, 'Stop preview')).toBeVisible();
  await expect.poll(() => lamp.values.temp).toMatch(/^[23]\d\d\d$/);
  await clocks.advance(20_000);
  await expect.poll(() => Number(lamp.values.temp)).toBeGreaterThan(5000);
  await expect(page.locator('path[stroke-dashoffset]')).toBeVisible();
  await clocks.advance(45_000);
  await expect(button(page, '1-minute preview')).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'Back').click();

  await home.fault({ path: '/circRhythm/updateCircRhythmTempStatus', kind: 'refuse' });
  await page.getByRole('switch', { name: 'Daylight' }).click();
  await expect(page.getByRole('status')).not.toBeEmpty();
  await expect(page.getByRole('switch', { name: 'Daylight' })).toBeChecked();
  await button(page, 'Daylight').click();
  await night.click();
  await expect(button(page, /^Time/)).toContainText('22:02');
  expect(rhythmsOf(family)).toMatchObject([{ status: 1, devices: [lamp.deviceId] }]);

  // Another phone adds a lamp while this one renames the template.
  const strip = family.devices.find(({ name }) => name === 'Light strip')!;
  rhythmsOf(family)[0]!.devices!.push(strip.deviceId);
  await field(page, 'Please enter a name').fill('Sunlight');
  await button(page, 'Save and preview').click();
  await expect(button(page, '1-minute preview')).toBeVisible();
  expect(rhythmsOf(family)).toMatchObject([{ name: 'Sunlight', devices: [lamp.deviceId, strip.deviceId] }]);

  // A save that is under way may still fail.
  await page.keyboard.press('Escape');
  await home.fault({ path: '/circRhythm/saveCircRhythmDTO', kind: 'refuse', ms: 60_000 });
  await field(page, 'Please enter a name').fill('Moonlight');
  await button(page, 'Save and preview').click();
  await expect.poll(() => home.simulation.operator.faults).toEqual([]);
  await button(page, 'Back').click();
  await expect(ask).toBeVisible();
});

test('a guest who adds a light to a circadian template leaves the lights of other rooms in it', async ({ home, browser }) => {
  const maple = home.world.homes[0]!;
  maple.members = maple.members.filter(({ memberId }) => memberId !== jonas.memberId);
  const theirs = deviceNamed(home, 'Floor lamp');
  const other = deviceNamed(home, 'Ceiling light');
  shareRooms(home.world, maple, jonas.memberId, [theirs.roomId!], true);
  rhythmsOf(maple).push({ id: '1', name: 'Daylight', status: 1, devices: [other.deviceId], repeatDays: ['1'], details: [] });
  const page = await secondPhone(browser, home.url, 'CircRhythmSetScreen?id=1');
  await button(page, 'Add').click();
  await expect(page.getByRole('checkbox', { name: /^Ceiling light/ })).toBeHidden();
  await page.getByRole('checkbox', { name: /^Floor lamp/ }).click();
  await button(page, 'OK').click();
  await button(page, 'Save and preview').click();
  await expect(button(page, '1-minute preview')).toBeVisible();
  expect(rhythmsOf(maple)[0]!.devices).toEqual([other.deviceId, theirs.deviceId]);
  await page.context().close();
});
