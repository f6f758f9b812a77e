import { expect, signIn, test } from '../support/fixture';
import { deviceNamed } from '../support/tiles';

test("the words of a light's toggle are not cut", async ({ page, home }) => {
  await signIn(page, undefined, `DeviceDetail?deviceId=${deviceNamed(home, 'Desk lamp').deviceId}`);
  // A third line is clamped away, and would show here as a line's height.
  const hidden = await page.getByText('High brightness').evaluate((words) => words.scrollHeight - words.clientHeight);
  expect(hidden).toBeLessThan(5);
});
