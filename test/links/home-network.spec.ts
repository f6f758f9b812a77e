import { expect, signIn, test } from '../support/fixture';
import { placeDevices } from '../support/devices';
import { tileOf } from '../support/tiles';

for (const [network, via] of [
  ['home', 'direct'],
  ['mobile', 'relay'],
] as const) {
  test(`on the network "${network}" a player is asked via "${via}"`, async ({ page, home }) => {
    placeDevices(home, 'Study cinema');
    // The relay announces its answer before the app knows the request's id.
    const { after } = home.simulation;
    home.simulation.activity.echo.delayMs = 0;
    home.simulation.after = (ms, run) => (ms === 0 ? (run(), () => {}) : after(ms, run));
    await page.route('**/downHttpCmd*', async (route) => {
      await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
      await route.continue();
    });
    await home.phone({ network });
    await signIn(page);

    await expect(tileOf(page, 'Study cinema')).toContainText('The Long Coast');
    const used = (await home.log()).filter(({ kind }) => kind === 'lan').map((entry) => entry.via);
    expect(new Set(used)).toEqual(new Set([via]));
  });
}
