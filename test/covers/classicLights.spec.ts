import { dragAcross } from '../support/drag';
import { expect, test } from '../support/fixture';
import { openPage } from './open';

test('the classic colour panel dims the colour on one page and the white on the other', async ({ page, home }) => {
  const lamp = home.world.homes[0]!.devices.find(({ pageType }) => pageType === 'colorlight')!;
  lamp.values.rgb = '#400000';
  const sent = await openPage(page, home, lamp, 'Gallery?section=classicLights');
  const panel = page.getByRole('group', { name: 'ColorLight' });
  const brightness = panel.getByRole('slider', { name: 'Brightness' });
  await expect(brightness).toHaveAttribute('aria-valuenow', '25');
  await (await dragAcross(brightness, 0.25, 0.99)).release();
  await sent('rgb=#FF0000');

  await panel.getByRole('radio').last().click();
  await expect(panel.getByRole('slider', { name: 'Saturation' })).toHaveCount(0);
  await (await dragAcross(brightness, 0.25, 0.99)).release();
  await sent('bright=100');
});
