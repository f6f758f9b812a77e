import type { Page } from '@playwright/test';
import { stamp } from '../../simulator/changes';
import { makeDevices } from '../../simulator/device/make';
import type { World } from '../../simulator/world';
import { saveScene } from '../scenes/editor';
import { button } from '../support/account';
import { signedIn } from '../support/browser';
import { placeDevices } from '../support/devices';
import { swipe, touch } from '../support/drag';
import { expect, signIn, test } from '../support/fixture';
import { follow } from '../support/follow';
import { deviceNamed, faceOf } from '../support/tiles';

const PAGE_REQUEST = '/device/getDevicePageInfoV2';

const pageOf = (world: World, name: string) => `DeviceDetail?deviceId=${deviceNamed({ world }, name).deviceId}`;
const tabsOf = (page: Page) => page.getByRole('tablist').first().getByRole('tab');

function add(world: World, kind: Parameters<typeof makeDevices>[1], name: string) {
  const made = makeDevices(world, kind, name, {});
  world.homes[0]!.devices.push(...made);
  return made[0];
}

const tabs = (third: string) => ['Device', 'Scene', third, 'Log'];

for (const [pageType, kind, shownTabs, says] of [
  ['templight', 'templight', tabs('Schedule'), 'Turn on'],
  ['flux_capacitor', 'movesensor', tabs('Statistics'), 'There is nothing to control here'],
  ['TESLA', 'tesla', [], undefined],
  ['akuvoxout', 'akuvoxout', [], 'Unlock'],
] as const)
  test(`a ${pageType} opens by link with an empty cache`, async ({ page, context, home: { world } }) => {
    add(world, kind, 'Novelty').pageType = pageType;
    await context.route('**/getAllDeviceList*', () => {});
    await signIn(page, undefined, pageOf(world, 'Novelty'));
    await expect(page.getByRole('heading', { name: 'Novelty' })).toBeVisible();
    await expect(page.getByRole('progressbar')).toBeHidden();
    if (says) await expect(page.getByText(says)).toBeVisible();
    await expect(tabsOf(page)).toHaveText([...shownTabs]);
  });

test("a camera's page says that it is a demonstration", async ({ page, home }) => {
  await signIn(page, undefined, pageOf(home.world, 'Porch camera'));
  await page.getByText('Screenshot').click();
  await expect(page.getByText('This is only a demo')).toBeVisible();
});

test("a scene's variable has only scenes and a log, also as a sensor", async ({ page, home }) => {
  await signIn(page, undefined, `${pageOf(home.world, 'Thermometer')}&fromType=sceneSetting`);
  await expect(page.getByRole('heading', { name: 'Thermometer' })).toBeVisible();
  await expect(tabsOf(page)).toHaveText(['Scene', 'Log']);
  await expect(button(page, 'Settings')).toBeHidden();
  await expect(page.getByRole('img', { name: 'Online' })).toBeHidden();
});

for (const [what, fault] of [
  ['never comes', { kind: 'delay', ms: 600_000 }],
  ['fails', { kind: 'refuse' }],
] as const)
  test(`a known light can be controlled although its page record ${what}`, async ({ page, home }) => {
    const lamp = deviceNamed(home, 'Floor lamp');
    await home.fault({ path: PAGE_REQUEST, ...fault });
    await signIn(page, undefined, pageOf(home.world, 'Floor lamp'));
    await expect.poll(async () => JSON.stringify(await home.log())).toContain(PAGE_REQUEST);
    await button(page, 'Turn off').click();
    await expect.poll(() => lamp.values.switch).toBe('false');
  });

test('a device that neither the cache nor the service gives can be asked for again', async ({ page, context, home }) => {
  await context.route('**/getAllDeviceList*', () => {});
  add(home.world, 'templight', 'New lamp');
  // The home has to be known first. Otherwise the page loads again by itself, and offers no "Retry".
  await signIn(page);
  await expect(faceOf(page, 'Floor lamp')).toBeVisible();
  // On a busy machine the page may do so all the same, because the phone connects late.
  await home.fault({ path: PAGE_REQUEST, kind: 'refuse', times: 99 });
  await page.goto(`/phone/${pageOf(home.world, 'New lamp')}&title=Lamp`);
  await expect(page.getByText('Loading failed')).toBeVisible();
  await home.fault();
  await expect(page.getByRole('heading', { name: 'Lamp', exact: true })).toBeVisible();
  await button(page, 'Retry').click();
  await expect(page.getByRole('heading', { name: 'New lamp' })).toBeVisible();
  await expect(tabsOf(page)).toHaveCount(4);
});

async function openScenes(page: Page) {
  await page.getByRole('tab', { name: 'Scene' }).click();
  // A click on what still slides in would scroll the pager on.
  await expect(button(page, 'Add scene')).toBeInViewport({ ratio: 1 });
}

test('a device that is deleted while its page is open keeps its name, and nothing more is asked', async ({ page, home }) => {
  await signIn(page, undefined, pageOf(home.world, 'Floor lamp'));
  await openScenes(page);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  await home.push('device_modify', { deviceId: deviceNamed(home, 'Floor lamp').deviceId, modifyType: 2 });
  await expect(page.getByText('This device was deleted')).toBeInViewport();
  await expect(page.getByRole('heading', { name: 'Floor lamp' })).toBeVisible();
  await expect(button(page, 'Settings')).toBeHidden();
  expect(await home.log()).not.toContainEqual(expect.objectContaining({ outcome: 'refused' }));
});

test('a page that outlives its home asks the next one nothing', async ({ page, home }) => {
  // The page is there before the home is known.
  await home.fault({ path: '/main/getMainPageInfoV2', kind: 'delay', ms: 1500 });
  await signedIn(page, home.url, undefined, pageOf(home.world, 'Floor lamp'));
  await expect(button(page, 'Turn off')).toBeVisible();
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  const asked: (string | undefined)[] = [];
  page.on('request', (request) => request.url().includes(PAGE_REQUEST) && asked.push(request.headers().homeid));
  home.world.homes.shift();
  await home.push('home_auth_modify', { authModifyType: 1 });
  await expect(button(page, 'Lakeside Villa')).toBeVisible();
  await expect(button(page, 'Turn off')).toBeHidden();
  expect(asked).not.toContain('2002');
});

test("a tap asks for a page's code and its panel's at once", async ({ page }) => {
  await signIn(page);
  await expect(faceOf(page, 'Floor lamp')).toBeVisible();
  const asked: string[] = [];
  await page.route(/DeviceDetail.*\.js|LightPanel.*\.js/, (route) => void asked.push(route.request().url()));
  await faceOf(page, 'Floor lamp').click();
  await expect.poll(() => asked.length).toBe(2);
});

test('a resting Home tab fetches the pages of its devices, which then open without a network', async ({ page }) => {
  const panel = page.waitForResponse(/LightPanel.*\.js/, { timeout: 30_000 });
  await signIn(page);
  const askedAt = (await panel).request().timing().startTime;
  expect(askedAt - (await page.evaluate(() => performance.timeOrigin))).toBeGreaterThan(1900);
  await page.route(/\.js$/, (route) => route.abort());
  await faceOf(page, 'Floor lamp').click();
  await expect(page.getByRole('slider', { name: 'Brightness' })).toBeVisible();
});

async function chooseFor(page: Page, scene: string, item: string) {
  const finger = await touch(button(page, scene));
  await expect(page.getByRole('menu')).toBeVisible();
  await finger.release();
  await page.getByRole('menuitem', { name: item, exact: true }).click();
  await expect(page.getByRole('menu')).toBeHidden();
}

test("a device's scene is run, hidden, unhidden, silenced, deleted and copied @quirks", async ({ page, home }) => {
  const { scenes } = home.world.homes[0]!;
  const read = scenes.find(({ sceneName }) => sceneName === 'Read')!;
  await signIn(page, undefined, pageOf(home.world, 'Floor lamp'));
  await openScenes(page);

  await button(page, 'Read').click();
  await expect.poll(() => deviceNamed(home, 'Floor lamp').values.bright).toBe('40');
  await expect(button(page, 'Read')).toHaveAttribute('aria-busy', 'false');

  await chooseFor(page, 'Read', 'Hide');
  await expect(button(page, 'Read')).toBeHidden();
  await button(page, 'Show hidden scenes').click();
  await chooseFor(page, 'Read', 'Unhide');
  await expect(page.getByText('hidden scenes')).toBeHidden();
  await chooseFor(page, 'Read', 'Turn off voice control');
  await expect.poll(() => read.forbidVoice).toBe(true);

  await chooseFor(page, 'Leave home', 'Delete');
  await expect(page.getByText('Delete “Leave home”?')).toBeVisible();
  await button(page, 'OK').click();
  await expect(button(page, 'Leave home')).toBeHidden();
  await chooseFor(page, 'Read', 'Turn on voice control');
  await expect.poll(() => read.forbidVoice).toBe(false);

  await page.getByRole('tab', { name: 'Auto' }).click();
  await expect(page.getByText('No scenes yet')).toBeVisible();
  await page.getByRole('tab', { name: 'Manual' }).click();
  await chooseFor(page, 'Read', 'Copy');
  await expect(page).toHaveURL(new RegExp(`AddSceneScreen.*sceneId=${read.sceneId}`));
  await button(page, /^Trigger Type/).click();
  await button(page, 'Automatic Trigger').click();
  await saveScene(page);
  await expect(page.getByRole('tab', { name: 'Auto' })).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, /^Read/)).toBeInViewport();
});

test("a scene that the home's list lacks stays in the open tab until it is deleted", async ({ page, home }) => {
  const family = home.world.homes[0]!;
  const read = family.scenes.find(({ sceneName }) => sceneName === 'Read')!;
  const sceneList = [{ uuid: '77001', name: 'Wall key', sceneType: 5, sceneStatus: 1 }];
  await page.route('**/getSceneListByDeviceIdV2*', (route) =>
    route.fulfill({ json: { code: '200', obj: { sceneList, canEditScene: true } } }),
  );
  await signIn(page, undefined, pageOf(home.world, 'Floor lamp'));
  await openScenes(page);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);

  read.sceneName = 'Browse';
  stamp(family, 'scene');
  await home.push('home_auth_modify', { authModifyType: 1 });
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage).includes('Browse'))).toBe(true);
  await expect(button(page, 'Wall key')).toBeVisible();
  await home.push('scene_modify', { sceneId: '77001', modifyType: 2 });
  await expect(page.getByText('No scenes yet')).toBeVisible();
});

test('a tap on the last tab builds none of those that slide by', async ({ page, home }) => {
  await signIn(page, undefined, pageOf(home.world, 'Floor lamp'));
  await expect(button(page, 'Turn off')).toBeVisible();
  // A busy machine would skip the slow end of the slide, where the tab before the last is still a little in sight.
  await page.evaluate(() => {
    async function scroll(this: HTMLElement, { left = 0 }: ScrollToOptions) {
      this.style.scrollSnapType = 'none';
      for (const share of [0.3, 0.6, 0.975, 0.98, 0.985, 0.99, 1]) {
        this.scrollLeft = share * left;
        await new Promise((resolve) => setTimeout(resolve, 150));
      }
      // The tab bar scrolls too, but not as far.
      if (this.scrollLeft > innerWidth) this.dataset.slid = 'true';
    }
    Object.assign(Element.prototype, { scroll });
  });
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await page.getByRole('tab', { name: 'Log' }).click();
  await expect.poll(() => asked.join()).toContain('Log4Page');
  await expect(page.locator('[data-slid]')).toBeAttached();
  expect(asked.filter((url) => /TimersSection|SceneSection/.test(url))).toEqual([]);
});

test('the add button follows a finger to the edge, and only a tap presses it', async ({ page, home }) => {
  await signIn(page, undefined, pageOf(home.world, 'Floor lamp'));
  await openScenes(page);
  const add = button(page, 'Add scene');
  await swipe(add, -320, -100);
  await expect.poll(async () => (await add.boundingBox())?.x).toBe(0);
  await expect(page.getByRole('tab', { name: 'Scene' })).toHaveAttribute('aria-selected', 'true');
  // The browser takes the first tap after a fling for stopping it.
  const tap = () => add.tap({ timeout: 1000 }).catch(() => {});
  await expect.poll(() => tap().then(() => page.url())).toContain('AddSceneScreen');
});

test('the scene dialog goes with a deletion, and its caller loads again', async ({ page }) => {
  await signIn(page, undefined, 'Gallery?section=panel');
  await page.getByRole('button', { name: /Scenes.*1/ }).click();
  await chooseFor(page, 'Film night', 'Delete');
  await button(page, 'OK').click();
  await expect(page.getByRole('button', { name: /Scenes.*0/ })).toBeVisible();
});

/** Whether anything moves on its own: what the style sheet animates without an end, or a film or drawing that changes with each frame. */
const moves = (page: Page) =>
  page.evaluate(async () => {
    const drawn = () =>
      [...document.querySelectorAll('svg, img')].map((each) => each.outerHTML + each.parentElement!.style.cssText).join('');
    const before = drawn();
    for (let frame = 0; frame < 10; frame++) await new Promise(requestAnimationFrame);
    const isEndless = ({ playState, effect }: Animation) => playState === 'running' && effect?.getTiming().iterations === Infinity;
    return { drawing: drawn() !== before, style: document.getAnimations().some(isEndless) };
  });

test('while a running device is offline, nothing moves on its page, and then all of it again', async ({ page, home }) => {
  const on = { values: { switch: 'true' } };
  const travels = {
    facts: { status: { access: 'rw' as const } },
    values: { status: '1' },
    properties: { anime_show_mode: '1' },
  };
  const devices = placeDevices(
    home,
    ['Cooler', 'defaultaircon', on],
    ['Ventilation', 'defaultfreshair', on],
    ['Fan', 'kavra_fan', on],
    ['Steamer', 'kavra_humidifier', on],
    ['Sync box', 'hue_sync', on],
    ['Drapes', 'noposhorcurtain', travels],
  );
  await signIn(page);
  await expect.poll(async () => (await home.channel()).cloud.phones).not.toEqual([]);
  for (const { deviceId, name } of devices) {
    const setOnline = (online: boolean) => page.request.post('/operator/online', { data: { deviceId, online } });
    await follow(page, `DeviceDetail?deviceId=${deviceId}`);
    await expect(page.getByRole('img', { name: 'Online' })).toBeVisible();
    const moving = { drawing: !['Sync box'].includes(name), style: !['Drapes'].includes(name) };
    await expect.poll(() => moves(page), name).toEqual(moving);
    await setOnline(false);
    await expect.poll(() => moves(page), `${name} offline`).toEqual({ drawing: false, style: false });
    await setOnline(true);
    await expect.poll(() => moves(page), `${name} online again`).toEqual(moving);
  }
});
