import type { Page } from '@playwright/test';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { touch } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { requests } from '../support/tiles';

const speechCalls = async (home: Operator) =>
  (await home.bridgeCalls()).flatMap(({ bridge, operation }) => (bridge === 'BaiduSDKBridge' ? operation : [])).join(' ');

async function hold(page: Page) {
  const finger = await touch(button(page, 'Speak'));
  await expect(page.getByText('Release to send')).toBeVisible();
  return finger;
}

const talk = async (page: Page) => (await hold(page)).release();

test('sliding up sends nothing, releasing switches the lamp, a failure shows, and leaving releases the microphone', async ({
  page,
  home,
}) => {
  const [lamp] = placeDevices(home, ['Piano lamp', 'templight', { values: { switch: 'false' } }]);
  await home.phone({ microphone: 'granted', speech: 'Turn on the piano lamp' });
  await signIn(page);
  await button(page, 'Speak').click();
  await expect(page.getByText('You can say')).toBeVisible();
  const log = page.getByRole('log');

  const finger = await hold(page);
  await finger.move(0, -100);
  await expect(page.getByText('Release to send')).toBeHidden();
  await finger.release();
  // A recogniser that starts only after the release is cancelled once more.
  await expect.poll(() => speechCalls(home)).toMatch(/^init start( cancel)+$/);
  // The recogniser had already understood the sentence.
  await home.phoneAction('event', { name: 'speakStatus', payload: { status: 'finishsuc', content: 'Good night' } });

  await talk(page);
  await expect(log).toHaveText('“Turn on the piano lamp”“OK, done.”');
  await expect.poll(() => lamp.values.switch).toBe('true');
  expect(await requests(home, '/voice/exVoiceMsg')).toHaveLength(1);

  await home.phone({ speech: 'Good night' });
  await home.fault({ path: '/voice/exVoiceMsg', kind: 'refuse' });
  await talk(page);
  await expect(page.getByRole('status')).toBeVisible();
  await expect(log).toHaveText(/“OK, done.”“Good night”$/);

  await hold(page);
  await page.goBack();
  await expect.poll(() => speechCalls(home)).toMatch(/ start( cancel)+$/);
});

test('on iOS a broadcast goes to the chosen speakers', async ({ page, home }) => {
  placeDevices(home, ['Kitchen radio', 'sonos']);
  await home.phone({ os: 'ios', microphone: 'granted', speech: 'Dinner is ready' });
  await signIn(page, undefined, 'SpeakScreen');
  await page.getByRole('switch', { name: 'Home broadcast' }).click();
  await button(page, 'Voice devices').click();
  await page.getByRole('checkbox', { name: 'All devices' }).uncheck();
  await page.getByRole('checkbox', { name: 'Kitchen radio' }).check();
  await page.mouse.click(20, 300);
  await expect(page.getByRole('dialog')).toBeHidden();
  await talk(page);
  await expect(page.getByRole('log')).toContainText('Your message was broadcast.');
  expect((await home.log()).filter(({ kind }) => kind === 'broadcast')).toMatchObject([
    { msg: 'Dinner is ready', speakers: ['Kitchen radio'] },
  ]);
});

test('with the microphone refused nothing seems to record, until it is allowed', async ({ page, home }) => {
  await home.phone({ microphone: 'refused' });
  await signIn(page, undefined, 'SpeakScreen');
  const finger = await touch(button(page, 'Speak'));
  await expect(page.getByRole('status')).toContainText("Can't use the microphone");
  await expect(page.getByText('Release to send')).toBeHidden();
  await finger.release();

  await home.phone({ microphone: 'granted' });
  await talk(page);
  await expect(page.getByRole('log')).toContainText('OK, done.');

  // Now only the recogniser knows of the refusal.
  await home.phone({ microphone: 'refused' });
  await touch(button(page, 'Speak'));
  await expect.poll(() => speechCalls(home)).toMatch(/ start( cancel)+$/);
  await expect(page.getByText('Release to send')).toBeHidden();
});
