import { once } from 'node:events';
import { expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { categories } from '#/device/categories';
import type { FunKey } from '#/service/funKey';
import { demoAccounts } from './accounts';
import { atRest } from './device/activity';
import { control } from './device/control';
import { addLargeHome } from './homes/many';
import { runScene } from './scene/run';
import { testHome } from './testing';
import { roomsOf } from './world';

async function mapleHouse() {
  const running = await testHome();
  const { simulation, world } = running;
  const home = world.homes[0]!;
  Object.assign(simulation.activity.echo, { delayMs: 0, speed: 1000 });
  const heard: [event: string, payload: unknown][] = [];
  simulation.onAnnounce((_homeId, event, payload) => heard.push([event, payload]));
  const device = (name: string) => home.devices.find((each) => each.name === name)!;
  const scene = (name: string) => home.scenes.find((each) => each.sceneName === name)!;
  const rest = () => vi.waitUntil(() => atRest(simulation.activity), { interval: 5, timeout: 4000 });
  const run = (name: string) => runScene(simulation, home, scene(name).sceneId);
  const write = (name: string, funNo: FunKey, funVal: string) => control(simulation, home, device(name).deviceId, funNo, funVal);
  return { ...running, home, heard, device, scene, rest, run, write };
}

test('the homes have their sizes, and the first has every category', async () => {
  const { world, home, signIn, caller, tokenOf } = await mapleHouse();
  expect(world.homes.map(({ devices }) => devices.length)).toEqual([expect.toSatisfy((count: number) => count >= 40), 250, 0, 0]);
  expect(categories.filter(({ uuid }) => !home.devices.some(({ categoryId }) => categoryId === uuid))).toEqual([]);
  expect((await (await signIn())('getMainPage')).obj?.list).toHaveLength(home.favourites.length);

  const large = caller({ token: await tokenOf(), homeid: addLargeHome(world, 120).homeId });
  const pages = await Promise.all(['1', '2', '3'].map(async (page) => (await large('getAllDeviceList', { page })).obj));
  expect(pages.map((page) => page?.length)).toEqual([100, 20, 0]);
  expect(pages[0]?.[0]?.funList).toHaveLength(10);
});

test('the main page of a home that is gone is that of another', async () => {
  const { caller, tokenOf } = await testHome();
  const jonas = caller({ token: await tokenOf(demoAccounts[1]), homeid: '2002' });
  expect((await jonas('getMainPage')).obj).toMatchObject({ homeId: '2001', homeList: { length: 1 } });
  expect((await jonas('getAllDeviceFunValMap')).code).toBe('400');
});

test('writes arrive in order whatever the delay does, and end as the operator says', async () => {
  const { post, heard, device, write, rest } = await mapleHouse();
  const { deviceId } = device('Dining light');
  await post('/operator/echo', { delayMs: 50 });
  write('Dining light', 'bright', '10');
  await post('/operator/echo', { delayMs: 0 });
  write('Dining light', 'bright', '400');
  await post('/operator/echo', { deviceId, value: '33' });
  await post('/operator/echo', { errorMsg: 'Busy' });
  write('Wall light', 'bright', '50');
  write('Dining light', 'bright', '50');
  write('Fairy lights', 'switch', 'true');
  await rest();
  expect(heard).toEqual([
    ['deviceFunChange', { deviceId, funs: { bright: '10', lastbright: '10' } }],
    ['deviceFunChange', { deviceId, funs: { bright: '100', lastbright: '100' } }],
    ['app_control_cb', { code: '1', errorMsg: 'Busy' }],
    ['deviceFunChange', { deviceId, funs: { bright: '33', lastbright: '33' } }],
    ['app_control_cb', { code: '1', errorMsg: 'Fairy lights is offline.' }],
  ]);
});

test('every action of the demo scenes is one that its device can do', async () => {
  const { home } = await mapleHouse();
  const actions = home.scenes.flatMap((scene) => [scene, ...scene.children]).flatMap(({ resultList }) => resultList);
  const able = (id: string, key: string) =>
    home.devices.some(({ deviceId, funs }) => deviceId === id && funs.some((fun) => fun.funNo === key && fun.canControl));
  expect(actions.filter(({ resultType, resultId, funNo }) => resultType === 1 && !able(resultId, funNo))).toEqual([]);
});

test('scenes of each kind run on the devices', async () => {
  const { device, scene, run, rest } = await mapleHouse();
  run('Good night');
  run('Holiday lights');
  await rest();
  expect([device('Floor lamp').values.switch, device('Curtains').values.position]).toEqual(['false', '100']);
  expect([scene('Good night').status, scene('Holiday lights').status]).toEqual([1, 2]);

  for (const [name, light, bright] of [
    ['Dinner', 'Dining light', '70'],
    ['Dinner', 'Dining light', '0'],
    ['Next mood', 'Floor lamp', '40'],
    ['Next mood', 'Floor lamp', '10'],
  ] as const) {
    run(name);
    await rest();
    expect(device(light).values.bright).toBe(bright);
  }

  run('Party colours');
  expect(scene('Party colours').looping).toBe(true);
  await rest();
  expect([scene('Party colours').looping, device('Light strip').values.rgb]).toEqual([false, '#00C2FF']);
  scene('Party colours').loopCount = -1;
  run('Party colours');
  run('Party colours');
  await rest();
});

test('a local host ends the connection of a phone whose clock was set back, for it would take all its commands for late ones', async () => {
  const { url, post } = await testHome();
  const [host] = (await (await post('/outside/hosts', {})).json()) as object[];
  const phone = new WebSocket(url);
  await once(phone, 'open');
  for (const frame of [
    { cmd: 'reg', ...host },
    { cmd: 'syncDevStatus', ts: Date.now() },
    { cmd: 'ctrlDev', ts: Date.now() - 20_000 },
  ])
    phone.send(JSON.stringify(frame));
  await expect.poll(() => phone.readyState).toBe(WebSocket.CLOSED);
});

test('a scene that runs itself ends, and a trigger fires once for each cause', async () => {
  const { post, heard, device, scene, run, rest } = await mapleHouse();
  scene('Next mood').resultList[0]!.resultId = scene('Next mood').sceneId;
  run('Next mood');
  for (const funVal of ['true', 'true', 'false', 'true'])
    await post('/operator/value', { deviceId: device('Hall motion').deviceId, funNo: 'status', funVal });
  await rest();
  expect(heard.filter(([event]) => event === 'sceneFunChange')).toHaveLength(1 + 2);
});

test('an edit moves the stamp and is pushed; a member may not make it', async () => {
  const { signIn, heard, home, device } = await mapleHouse();
  const mara = await signIn();
  const jonas = await signIn(demoAccounts[1]);
  const { deviceId } = device('Floor lamp');
  const { structId } = roomsOf(home)[1]!;
  const edits = [
    ['modifyDeviceName', { deviceId, name: 'Arc lamp' }, { name: 'Arc lamp' }],
    ['modifyDeviceStructId', { deviceId, structId }, { desc: 'Kitchen' }],
    ['modifyStructName', { structId, name: 'Galley' }, { roomName: 'Galley' }],
    ['setDeviceHideStatus', { deviceId, hideStatus: '1' }, { hideStatus: true }],
    [
      'setFunValConfig',
      { deviceId, funNo: 'bright', val: '5', valType: '1' },
      { funList: expect.arrayContaining([expect.objectContaining({ minVal: 5 })]) as unknown },
    ],
  ] as const;
  for (const [name, fields, record] of edits) {
    const before = home.stamps.device;
    heard.length = 0;
    expect((await jonas(name, fields)).code).toBe('400');
    expect([heard, home.stamps.device]).toEqual([[], before]);
    await mara(name, fields);
    expect((await mara('getDeviceDetail', { deviceId })).obj).toMatchObject(record);
    expect((await mara('getMainPage')).obj?.homeSyncTime?.device).toBeGreaterThan(before);
    expect(heard).toContainEqual(['device_modify', expect.objectContaining({ deviceId, modifyType: 1 })]);
  }
});

test('a deleted device leaves with its children, and scenes forget them', async () => {
  const { signIn, home, device, scene } = await mapleHouse();
  const before = home.devices.length;
  await (
    await signIn()
  )('delDeviceByHomeDeviceId', { deviceId: device('Hall switch').deviceId });
  expect(home.devices).toHaveLength(before - 3);
  expect(scene('Welcome home').resultList).toEqual([]);
});

test('timers are kept, changed and deleted; bindings are kept for each key', async () => {
  const { signIn, device } = await mapleHouse();
  const mara = await signIn();
  const { deviceId } = device('Hall switch');
  const timers = async () => (await mara('getDeviceTimeList', { deviceId })).obj?.timeList ?? [];
  const timer = { deviceId, funNo: 'switch', funVal: 'true', timeLimit: '25200000' };
  await mara('saveDeviceTime', timer);
  const timeId = (await timers())[0]!.uuid;
  await mara('saveDeviceTime', { ...timer, uuid: timeId, timeLimit: '-600000' });
  await mara('modifyDeviceTimeStatus', { timeId, status: '2' });
  expect(await timers()).toMatchObject([{ timeLimit: '-600000', status: 2 }]);
  await mara('delTimeScene', { timeId });
  expect(await timers()).toEqual([]);

  await mara('saveBindDevices', { deviceId, ids: device('Wall light').deviceId });
  expect((await mara('getBindedDeviceList', { deviceId, bindType: '0' })).obj?.list).toMatchObject([{ name: 'Wall light' }]);
  expect((await mara('getBindedDeviceList', { deviceId, bindType: '11' })).obj?.list).toEqual([]);
});

test('the operator adds a device of a kind, and sees no password', async () => {
  const { post, read, signIn, home, device } = await mapleHouse();
  expect((await post('/operator/device', { kind: 'toaster' })).status).toBe(400);
  await post('/operator/device', { kind: 'double_curtain', name: 'Bay window' });
  const halves = (await (await signIn())('getCurtainChildDevice', { deviceId: device('Bay window').deviceId })).obj;
  expect(Object.values(halves ?? {})).toEqual(home.devices.slice(-2).map(({ deviceId }) => deviceId));
  expect(await read('/operator/state')).not.toContain(device('Television').properties.password);
});
