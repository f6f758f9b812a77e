import { openLine } from '../../simulator/line';
import { roomsOf } from '../../simulator/world';
import { button, expectToast } from '../support/account';
import { signedIn } from '../support/browser';
import { expect, test as base } from '../support/fixture';
import type { Operator } from '../support/operator';

/** The phone reaches its home over a line that the test can silence. */
const test = base.extend<{ line: Awaited<ReturnType<typeof openLine>> }>({
  async line({ home }, provide) {
    const line = await openLine(home.url);
    await provide(line);
    line.close();
  },
});

const expectRegistered = (home: Operator) =>
  expect.poll(async () => (await home.log()).filter(({ kind }) => kind === 'registration').length, { timeout: 5000 });

test('a tap into a line that died silently is taken back and told, and the phone is there again soon after a long gap @quirks', async ({
  page,
  home,
  clocks,
  line,
}) => {
  const lamp = page.getByRole('switch', { name: 'Floor lamp' });
  await signedIn(page, line.url);
  await expect(lamp).toBeChecked();
  await expectRegistered(home).toBe(1);
  line.silence();
  await lamp.click();
  await expect(lamp).not.toBeChecked();
  for (const step of [300, 4500, 2500]) await clocks.advance(step);
  await expectToast(page, 'Floor lamp\nNo answer came, but it may have worked. Check the connection');
  await expect(lamp).toBeChecked();

  // Two attempts to connect find nobody.
  for (const step of [8000, 1000, 8000, 1000]) await clocks.advance(step);
  line.restore();
  await expectRegistered(home).toBe(2);
});

test('a page that was open during a silent gap shows what was changed meanwhile', async ({ page, home, clocks, line }) => {
  const [room] = roomsOf(home.world.homes[0]!);
  await signedIn(page, line.url, undefined, `RoomSetting?roomId=${room!.structId}`);
  await expect(button(page, /^Room name/)).toContainText(room!.structName);
  await expectRegistered(home).toBe(1);
  line.silence();
  room!.structName = 'Sauna';
  await clocks.advance(45_000);
  line.restore();
  await expect(button(page, /^Room name/)).toContainText('Sauna');
});
