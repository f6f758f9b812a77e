import { DRIFT_MS, startDrift } from '../../simulator/device/drift';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { openPage, slider, words } from './open';

test('an amplifier takes the second of two sources of one name, mutes, and opens its sheet', async ({ page, home }) => {
  const sent = await openPage(page, home, ...placeDevices(home, ['Stereo', 'defaultpoweramp', { funs: 'switch source vol mute reset' }]));
  await expect(button(page, /^Input source/)).toBeDisabled();
  await button(page, 'Turn on').click();
  await sent('switch=true');

  await button(page, /^Input source/).click();
  const wheel = page.getByRole('spinbutton');
  await wheel.press('ArrowUp');
  await wheel.press('ArrowUp');
  await button(page, 'OK').click();
  await sent('source=2');

  await button(page, 'Volume 30').click();
  await sent('mute=true');
  await expect(slider(page, 'Volume')).toHaveAttribute('aria-disabled', 'true');

  // Whatever the page lacks is folded away under "More".
  await button(page, 'More settings').click();
  await button(page, /^More ?Expand/).click();
  await button(page, 'Reset').click();
  await button(page, 'OK').click();
  await page.getByRole('switch', { name: 'Mute' }).click();
  await sent('reset=true', 'mute=false');
});

test("a projector's sheet opens its pickers", async ({ page, home }) => {
  const sent = await openPage(page, home, ...placeDevices(home, ['Beamer', 'gfd30', { values: { switch: 'true', picmode: '2' } }]));
  await button(page, 'More settings').click();
  await button(page, /Game$/).click();
  await button(page, 'OK').click();
  await sent('picmode=2');
});

test('projectors without a power key take commands', async ({ page, home }) => {
  const [beamer, screen] = placeDevices(
    home,
    ['Beamer', 'gfd30', { funs: 'bright picmode', values: { picmode: '2' } }],
    ['Screen', 'pjlinkprojector', { funs: 'audio_mute' }],
  );
  const sent = await openPage(page, home, beamer);
  await slider(page, 'Brightness').press('ArrowRight');
  await sent('bright=61');
  await button(page, 'More settings').click();
  await button(page, /Game$/).click();
  await button(page, 'OK').click();
  await sent('picmode=2');

  await page.goto(`/phone/DeviceDetail?deviceId=${screen.deviceId}`);
  await page.getByRole('switch', { name: 'Mute' }).click();
  await sent('Screen: audio_mute=true');
});

test("a projector's keys say what they do, and an amplifier that can't mute keeps its slider", async ({ page, home }) => {
  const values = { switch: 'true' };
  const [projector, amplifier] = placeDevices(
    home,
    ['Beamer', 'pjlinkprojector', { values }],
    ['Stereo', 'defaultpoweramp', { funs: 'switch vol', values }],
  );
  const sent = await openPage(page, home, projector);
  const mute = page.getByRole('switch', { name: 'Mute' });
  await expect(mute).toHaveText('Mute');
  await mute.click();
  await expect(mute).toHaveText('Cancel Mute');
  await sent('audio_mute=true');

  await page.goto(`/phone/DeviceDetail?deviceId=${amplifier.deviceId}`);
  await words(page, 'Volume 30').click();
  await slider(page, 'Volume').press('ArrowRight');
  await sent('Stereo: vol=31');
});

const twelve = Array.from({ length: 12 }, (_, index) => index + 1);

const sequencers = [
  {
    kind: 'commonseqpower' as const,
    funs: twelve.map((channel) => `chan${channel}`).join(' '),
    values: twelve.map((channel) => [`chan${channel}`, String(channel === 1)] as const),
    command: 'chan12=true',
  },
  {
    kind: 'seqpower' as const,
    funs: 'channelswitch',
    values: [['channelswitch', JSON.stringify(Object.fromEntries(twelve.map((channel) => [channel, channel === 1])))] as const],
    command: 'channelswitch={"12":true}',
  },
];

for (const { kind, funs, values, command } of sequencers)
  test(`a ${kind} that was opened before its values came shows twelve channels, to name and to switch`, async ({ page, home }) => {
    const [rack] = placeDevices(home, ['Rack', kind, { funs }]);
    rack.values = {};
    const sent = await openPage(page, home, rack);
    const channel = (name: string) => page.getByRole('switch', { name, exact: true });
    // One has a function for each channel. The other reports all channels in one value.
    await expect(page.getByRole('switch')).toHaveCount(kind === 'seqpower' ? 8 : 12);
    for (const [funNo, funVal] of values) await home.value({ deviceId: rack.deviceId, funNo, funVal });
    await expect(page.getByRole('switch')).toHaveCount(12);

    await channel('Socket 12').click();
    await sent(command);
    await expect(channel('Socket 12')).toBeChecked();
    await expect(channel('Socket 1')).toBeChecked();

    await button(page, 'Settings').click();
    await button(page, /12/).click();
    await page.getByRole('textbox').fill('Subwoofer');
    await button(page, /^(Save|OK)$/).click();
    await expect(button(page, /12.*Subwoofer/)).toBeVisible();
    await button(page, 'Back').click();
    await expect(channel('Subwoofer')).toBeChecked();
  });

test('a plug is switched, and its readings drift', async ({ page, home }) => {
  const [plug] = placeDevices(home, 'Power strip');
  const sent = await openPage(page, home, plug);
  await expect(words(page, '42kW·h')).toBeVisible();
  await button(page, 'Turn on').click();
  await sent('plug_status=true');
  await expect(words(page, '86w')).toBeVisible();

  plug.values.energy = '42.99999';
  startDrift(home.simulation);
  home.simulation.advanceClock(DRIFT_MS);
  await expect(words(page, '43kW·h')).toBeVisible();
});

test('a breaker shows its readings only while it is on', async ({ page, home }) => {
  const sent = await openPage(page, home, ...placeDevices(home, ['Mains', 'elecairswitch']));
  await expect(button(page, 'Turn on')).toBeVisible();
  await expect(words(page, 'Voltage')).toHaveCount(0);
  await button(page, 'Turn on').click();
  await sent('switch=true');
  for (const name of ['Power 86W', 'Voltage 230V', 'Current 374mA', 'Energy used 42.70kwh'])
    await expect(page.getByRole('group', { name })).toBeVisible();
});
