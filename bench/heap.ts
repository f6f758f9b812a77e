import { chromium } from '@playwright/test';
import { destinationOf } from '#/device/opening';
import { addShowroom } from '../simulator/homes/showroom';
import type { RunningHome } from '../simulator/server';
import type { World } from '../simulator/world';
import { phone, signedIn } from '../test/support/browser';
import { chromiumPath } from '../tools/chromium';
import type { Figures } from './support/figures';

/** Runs in the page. Scrolls through the tiles, and opens and closes the page of each named device. */
const visitAll = (names: string[]) => `(async () => {
  const left = new Set(${JSON.stringify(names)});
  const sleep = (ms) => new Promise((done) => setTimeout(done, ms));
  const until = async (what, find) => {
    for (let turns = 0; turns < 1500; turns++) {
      const found = find();
      if (found) return found;
      await sleep(20);
    }
    throw new Error('Waited in vain for ' + what);
  };
  const shown = (selector) => [...document.querySelectorAll(selector)].filter((element) => !element.closest('[inert]'));
  const isOpen = (route) => () => location.pathname.endsWith('/' + route);
  const list = [...document.querySelectorAll('*')].find((element) => element.scrollHeight > element.clientHeight + 2000);
  list.scrollTop = 0;
  await sleep(300);
  while (left.size > 0) {
    const tile = shown('[role=group]').find(({ ariaLabel }) => left.has(ariaLabel));
    if (!tile) {
      const before = list.scrollTop;
      list.scrollTop += 400;
      await sleep(200);
      if (list.scrollTop === before) throw new Error('No tile shows ' + [...left].join(', '));
      continue;
    }
    const name = tile.ariaLabel;
    left.delete(name);
    [...tile.querySelectorAll('*')].find((element) => !element.childElementCount && element.textContent === name).click();
    await until('the page of ' + name, isOpen('DeviceDetail'));
    await sleep(350);
    (await until('the way back from ' + name, () => shown('[role=button][aria-label=Back]')[0])).click();
    await until('the Home tab after ' + name, isOpen('Home'));
    await sleep(50);
  }
})()`;

/** What stays in the memory when the page of every device has been opened and closed again. The first round brings their code. */
export default async function heap(origin: string, world: World, { simulation }: RunningHome): Promise<Figures> {
  const showroom = addShowroom(simulation);
  world.homes = [showroom];
  const tiles = new Set(showroom.favourites.map(({ uuid }) => uuid));
  const devices = showroom.devices.filter((device) => tiles.has(device.deviceId) && destinationOf(device, 'tile') === 'DeviceDetail');

  const browser = await chromium.launch({ executablePath: chromiumPath() });
  const page = await browser.newPage({ ...phone, reducedMotion: 'reduce', deviceScaleFactor: 1 });
  await signedIn(page, origin);
  await page.getByRole('group').first().waitFor();
  await page.waitForTimeout(2000);
  const session = await page.context().newCDPSession(page);

  async function megabytesAfterRound() {
    await page.evaluate(visitAll(devices.map(({ name }) => name)));
    await page.waitForTimeout(3000);
    for (let turn = 0; turn < 3; turn++) await session.send('HeapProfiler.collectGarbage');
    return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
  }

  const first = await megabytesAfterRound();
  const second = await megabytesAfterRound();
  await browser.close();
  const note = `${first.toFixed(1)} MB, then ${second.toFixed(1)} MB`;
  return {
    [`what a second round through ${devices.length} devices leaves in the heap`]: { measured: second - first, unit: 'MB', most: 2, note },
  };
}
