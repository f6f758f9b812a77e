import { expect, test } from 'vitest';
import { liveHome, livePhone, soon } from '#/core/channel/testing';

const PAGE = '/main/getMainPageInfoV2';

test('who pulls to refresh hears of a failure, and a reload after a change fails silently', async () => {
  const home = await liveHome();
  const phone = await livePhone(home);
  const { followHome, reloadWholeHome } = await import('./load');
  const { invalidate } = await import('#/core/events/changes');
  const stop = followHome();

  const before = home.asked(PAGE);
  await home.fault({ path: PAGE, kind: 'drop', times: 1 });
  invalidate('homes');
  // The lost page is asked for again.
  await soon(() => home.asked(PAGE)).toBeGreaterThan(before + 1);
  expect(phone.screen.toasts).toEqual([]);

  await home.fault({ path: PAGE, kind: 'drop', times: 1 });
  await reloadWholeHome();
  expect(phone.screen.toasts).toHaveLength(1);
  stop();
});
