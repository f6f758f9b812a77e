import { directly } from '../../simulator/device/control';
import { cue } from '../../simulator/music/host';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';

/** Runs in the page. For each render that React commits, it notes the first element of every component that rendered. */
const noteRenders = `{
  const PERFORMED_WORK = 1;
  const elementOf = (fiber) => fiber && (fiber.stateNode instanceof Element ? fiber.stateNode : elementOf(fiber.child));
  const renderedIn = (fiber) => {
    const found = fiber.flags & PERFORMED_WORK ? [elementOf(fiber)] : [];
    if (fiber.child !== fiber.alternate?.child) for (let child = fiber.child; child; child = child.sibling) found.push(...renderedIn(child));
    return found.filter(Boolean);
  };
  window.commits = [];
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_, root) => window.commits.push(renderedIn(root.current)),
  };
}`;

test("the clock's tick renders only time and progress", async ({ page, home }) => {
  const [sbk] = placeDevices(home, ['Host', 'sbk', { values: { switch: 'true' } }]);
  cue(directly(home.simulation, home.world.homes[0]!, sbk), sbk, { sheet: 0, track: 3 });
  await page.addInitScript(noteRenders);
  await signIn(page, undefined, `MusicDetail?deviceId=${sbk.deviceId}`);
  await expect(page.getByText('03:20')).toBeVisible();
  const slider = page.getByRole('slider');
  const position = async () => Number(await slider.getAttribute('aria-valuenow'));

  // A value that the host reports renders the whole page, so two ticks without one are waited for.
  await expect(async () => {
    await page.evaluate('commits.length = 0');
    const from = await position();
    await expect.poll(position).toBeGreaterThan(from + 1);
    const inProgress = await slider.evaluate((element) => {
      const commits: Element[][] = Reflect.get(window, 'commits');
      return commits.flat().map((rendered) => element.closest('[data-testid=progress]')?.contains(rendered));
    });
    expect(new Set(inProgress)).toEqual(new Set([true]));
  }).toPass({ timeout: 20_000 });
});
