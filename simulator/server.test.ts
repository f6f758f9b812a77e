import { expect, onTestFinished, test } from 'vitest';
import { operations } from '#/service';
import type { Row } from '#/service/row';
import { receive, routesOf } from './cloud/match';
import { handlers } from './service';
import { testHome } from './testing';

test('an unknown path is told before the login is checked; a known one without handler gives nothing and is listed', async () => {
  const { getChildDevices } = handlers;
  delete handlers.getChildDevices;
  onTestFinished(() => void Object.assign(handlers, { getChildDevices }));
  const { url, tokenOf, read } = await testHome();
  const token = await tokenOf();
  const status = async (path: string, headers = {}) => (await fetch(url + path, { headers })).status;
  expect(await status('/app/no/such')).toBe(404);
  expect(await status('/app/home/delHome', { token })).toBe(404);
  expect(await status('/app/acme/getChildDevices')).toBe(401);
  expect(await status('/test/member/getMemberInfo', { token })).toBe(401);
  expect(await status('/test/main/getSocketUrl')).toBe(200);
  expect(await status('/operator/page/..%2Fserve.ts')).toBe(404);
  expect(await (await fetch(`${url}/app/acme/getChildDevices`, { headers: { token } })).json()).toEqual({
    code: '200',
    msg: '',
    obj: {},
  });
  expect(JSON.parse(await read('/operator/state')).unanswered).toEqual({ '/acme/getChildDevices': 1 });
});

test('every row can be reached, and rows on one path are told apart', () => {
  const names = (...request: Parameters<typeof routesOf>) => routesOf(...request).map(({ name }) => name as string);
  for (const [name, row] of Object.entries<Row>(operations))
    for (const path of Object.values(row.paths ?? [row.path.replace(/\{\w+\}/, 'acme')]))
      expect(names(row.method === 'GET' ? 'GET' : 'POST', path, {})).toContain(name);
  expect(names('GET', '/main/searchUnits', { topNum: '10' })[0]).toBe('searchUnitsTop');
  expect(names('GET', '/main/searchUnits', {})[0]).toBe('searchUnits');
});

test.each([
  ['GET', '/acme/getChildDevices', { uuid: 'u' }, undefined, { urlPrefix: 'acme', uuid: 'u' }],
  ['GET', '/ai/getSceneActFunInfoV2', {}, undefined, { kind: '2', sceneId: '' }],
  ['POST', '/ai/sortRoomScenes', { structId: '7' }, [1], { structId: '7', body: [1] }],
  ['POST', '/device/saveBindDevices', {}, { ids: 'a,b' }, { ids: ['a', 'b'] }],
  ['POST', '/device/saveBindDevices', {}, { ids: ['a', 'b'] }, { ids: ['a', 'b'] }],
  ['POST', '/device/saveBindDevices', {}, { ids: '' }, { ids: [] }],
])('%s %s hands its handler the fields', (method, path, query, body, fields) => {
  expect(receive(routesOf(method, path, {})[0]!, path, query, body)).toMatchObject(fields);
});

test('faults hit the next requests of their path in order, and an empty body ends them', async () => {
  const { url, post, signIn } = await testHome();
  const mara = await signIn();
  const path = '/member/getMemberInfo';
  for (const fault of [{ kind: 'refuse', times: 2 }, { kind: 'unauthorized' }, { kind: 'drop' }, { kind: 'delay', ms: 80 }])
    await post('/operator/fault', { path, ...fault });
  const next = () =>
    mara('getMemberInfo').then(
      ({ code }) => code,
      () => 'dropped',
    );
  expect((await mara('getMemberCenter')).code).toBe('200');
  expect([await next(), await next(), await next(), await next()]).toEqual(['400', '400', '401', 'dropped']);
  const before = performance.now();
  expect(await next()).toBe('200');
  expect(performance.now() - before).toBeGreaterThan(70);

  await post('/operator/fault', { path, kind: 'refuse', times: 9 });
  await fetch(`${url}/operator/fault`, { method: 'POST', headers: { 'content-type': 'application/json' } });
  expect(await next()).toBe('200');
  expect((await post('/operator/fault', { path, kind: 'explode' })).status).toBe(400);
  expect((await post('/operator/fault', { path: '/main/nothing', kind: 'drop' })).status).toBe(400);
});

test('homes share nothing, and one closes while a request waits', async () => {
  const one = await testHome();
  const other = await testHome();
  const mara = await one.signIn();
  await mara('modifyHomeName', { homeId: '2001', homeName: 'Changed' });
  await mara('delFamilyMembers', { homeId: '2001', memberIds: '1002' });
  expect(other.world).toEqual({ ...(await testHome()).world, accounts: other.world.accounts });
  expect(other.world.homes[0]).toMatchObject({ homeName: 'Maple House', members: { length: 2 } });

  await one.post('/operator/fault', { path: '/member/getMemberInfo', kind: 'delay', ms: 60_000 });
  const waiting = mara('getMemberInfo').catch(() => 'ended');
  await expect.poll(() => one.read('/operator/log')).toContain('getMemberInfo');
  await one.close();
  expect(await waiting).toBe('ended');
});
