import { readdirSync, readFileSync } from 'node:fs';
import { expect, expectTypeOf, onTestFinished, test, vi } from 'vitest';
import { operations } from '#/service';
import type { SceneForm } from '#/service/ai.types';
import { fieldsOf, type Row } from '#/service/row';
import { withoutSecrets } from '../../../simulator/operator/log';
import { handlers } from '../../../simulator/service';
import { testHome } from '../../../simulator/testing';
import type { ServiceApi } from './ServiceApi';
import { startPhone } from '../testing/startPhone';

async function setUp() {
  const home = await testHome();
  const phone = await startPhone({ url: home.url });
  await phone.signIn();
  phone.setHomeId('2001');
  const arrived = () => home.simulation.operator.log.entries.at(-1);
  return { home, phone, arrived };
}

const outcome = (result: Promise<unknown>) =>
  result.then(
    (value) => ({ value }),
    (error: unknown) => ({ error }),
  );

const rows = Object.entries<Row>(operations);
const awkward = (name: string) => `${name}&admin=1?a/../b#c+ 厅`;

/** Fields for a row, with values that need escaping in a URL or a form, and what the service must then see. */
function trial(row: Row, kind: string, path: string) {
  const values = Object.fromEntries(
    fieldsOf(row)
      .filter(({ place }) => place !== 'path')
      .map(({ name }) => [name, awkward(name)]),
  );
  const body = row.body && { inBody: awkward('body') };
  const fixed = Object.entries(row.fixed ?? {}).map(([name, value]) => [name, row.method === 'json' ? value : String(value)] as const);
  return {
    fields: { kind, urlPrefix: 'acme', ...(body && { body }), ...values } as never,
    path: path.replace('{urlPrefix}', 'acme'),
    seen: { ...body, ...values, ...Object.fromEntries(fixed) },
  };
}

const trials = rows.flatMap(([name, row]) =>
  Object.entries(row.paths ?? { '': row.path }).map(([kind, path]) => ({ name, row, ...trial(row, kind, path) })),
);

const refused = { code: '400', msg: expect.any(String) };
const succeeded = { code: '200', obj: 7 };
const byKind = {
  standard: { success: 7, failure: { error: refused }, told: ['center'] },
  plain: { success: 7, failure: { error: refused }, told: ['bottom'] },
  silent: { success: 7, failure: { error: refused }, told: [] },
  soft: { success: 7, failure: { value: undefined }, told: [] },
  ignored: { success: undefined, failure: { value: undefined }, told: [] },
  envelope: { success: succeeded, failure: { error: refused }, told: ['bottom'] },
  reply: { success: succeeded, failure: { value: refused }, told: [] },
};

test('every row reaches the service with its fields intact, and settles as its result kind prescribes', { timeout: 120_000 }, async () => {
  const { home, phone, arrived } = await setUp();
  const network = vi.spyOn(globalThis, 'fetch');
  onTestFinished(() => network.mockRestore());

  for (const { name, row, fields, path, seen } of trials) {
    // A path that the service doesn't know is a 404 before any fault.
    await home.post('/operator/fault', { path, kind: 'refuse' });
    const failure = await outcome(phone.call(row, fields));
    const told = phone.screen.toasts.splice(0).map(({ position }) => position);
    expect({ name, ...arrived() }).toMatchObject({ name, path, method: row.method === 'GET' ? 'GET' : 'POST' });
    expect([name, arrived()?.fields]).toEqual([name, withoutSecrets(seen, path)]);

    // No handler would accept these ids, so the success is mocked.
    network.mockResolvedValueOnce(Response.json(succeeded));
    const success = await phone.call({ ...row, answer: undefined }, fields);
    expect({ name, success, failure, told }).toEqual({ name, ...byKind[row.result ?? 'standard'] });
    expect(phone.screen).toEqual({ toasts: [], loading: 0 });
  }
});

test('the simulated home answers every operation that the app calls', () => {
  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => /^(?!service\b).*(?<!test)\.tsx?$/.test(file));
  const words = new Set(sources.flatMap((file) => readFileSync(`src/${file}`, 'utf8').match(/\w+/g) ?? []));
  const answered = rows.filter(([name]) => name in handlers).map(([, { path }]) => path);
  const called = rows.filter(([name]) => words.has(name));
  expect(called.length).toBeGreaterThan(400);
  // `openDoor` is also the name of a key.
  expect(called.filter(([name, { path }]) => !answered.includes(path) && name !== 'openDoor').map(([name]) => name)).toEqual([]);
});

test.each(['a/b', '../member', 'a?b', 'a#b', 'a%2Fb', ''])('the prefix "%s" fails before anything is sent', async (urlPrefix) => {
  const { phone, arrived } = await setUp();
  const before = arrived();
  await expect(phone.ServiceApi.getChildDevices({ urlPrefix, uuid: '1' })).rejects.toMatchObject({ code: '404' });
  expect(arrived()).toBe(before);
  expect(phone.screen).toEqual({ toasts: [{ text: 'request_wrong', position: 'bottom' }], loading: 0 });
});

test.each(['getDynamicPassword', 'getDJPassword'] as const)('%s is never answered from a stored copy', async (name) => {
  const { home, phone } = await setUp();
  const deviceId = home.world.homes[0]!.devices.find(({ categoryId }) => categoryId === '2')!.deviceId;
  const ask = () => phone.ServiceApi[name]({ deviceId, regenerate: 0 });
  expect(await ask()).toMatchObject({ password: expect.stringMatching(/^\d{6}$/) as string });
  await home.close();
  await expect(ask()).rejects.toMatchObject({ code: '404' });
});

test.each([
  ['getTempKeyList', '/akuvox/getTempKeyList', [{ tempKey: '482913' }]],
  ['getGateLockExConfig', '/gatelock/getGateLockConfigDTO', { cloudToken: '482913' }],
  ['getDeviceProperties', '/device/getDeviceProperties', { login_pwd: '482913' }],
] as const)('%s is available offline, but never stored unencrypted', async (name, path, obj) => {
  const { home, phone } = await setUp();
  const deviceId = home.world.homes[0]!.devices.find(({ categoryId }) => categoryId === '2')!.deviceId;
  await home.post('/operator/fault', { path, kind: 'alter', set: { obj } });
  await phone.ServiceApi[name]({ deviceId });
  await home.close();
  expect(await phone.ServiceApi[name]({ deviceId })).toEqual(obj);
  expect([...phone.store.cache.values(), ...phone.store.settings.values()].join()).not.toContain('482913');
});

test("the operator's log shows no door code or password", async () => {
  const { home, phone } = await setUp();
  const api = phone.ServiceApi;
  const deviceId = '1';
  await Promise.allSettled([
    api.delTempKey({ deviceId, tempKey: 'Open sesame' }),
    api.addHostToHome({ deviceId, passcode: 'Open sesame' }),
    api.updateDeviceProperty({ deviceId, key: 'login_pwd', val: 'Open sesame' }),
  ]);
  const logged = home.simulation.operator.log.entries.slice(-3).map(({ fields }) => JSON.stringify(fields));
  expect(logged.filter((fields) => fields.includes('•••') && !fields.includes('sesame'))).toHaveLength(3);
});

test('fields that are computed or left out', async () => {
  const { home, phone, arrived } = await setUp();
  const api = phone.ServiceApi;
  await api.getConActSelectList({ kind: 2 });
  expect(arrived()).toMatchObject({ path: '/ai/getSceneConActSelectList', fields: { type: '2', sceneId: '' } });
  expect(await api.getActFunInfo({ kind: 5, resultId: '1' })).toEqual({});
  expect(arrived()).toMatchObject({ path: '/ai/getSceneConActSelectList' });

  await api.uploadCategoryImgBig({ categoryId: '10', imgData: '/9j/4AAQ', fileName: 'a.b.png' });
  expect(arrived()?.fields).toMatchObject({ fileName: 'a.b', suffix: 'png' });

  const { deviceId } = home.world.homes[0]!.devices.find(({ pageType }) => pageType === 'defaultfloorheat')!;
  const body = { ...(await api.getFloorHeatAiModeForm({ deviceId, mode: 'eco' }))!, modeName: 'Away', homeId: 'old' };
  await api.submitFloorHeatAiModeForm({ body, homeId: '2001' });
  expect(arrived()).toMatchObject({ path: '/floorHeat/submitAiModeForm', fields: { modeName: 'Away', homeId: '2001' } });

  await api.bindHostSecurityDevice({ hostId: '1', homeDeviceId: '831' });
  expect(await api.getHostSecurityDeviceHomeDeviceId({ hostId: '1' })).toBe('831');
});

test('a scene and a template with the same id have separate cache entries', async () => {
  const { home, phone } = await setUp();
  const kept = await phone.ServiceApi.getConActSelectList({ kind: 1, sceneId: '5' });
  await home.close();
  expect(await phone.ServiceApi.getConActSelectList({ kind: 1, sceneId: '5' })).toEqual(kept);
  await expect(phone.ServiceApi.getConActSelectList({ kind: 1, tempId: '5' })).rejects.toMatchObject({ code: '404' });
});

test("a category's page comes from the cache only while the push channel is down, and only with devices", async () => {
  const { home, phone } = await setUp();
  home.world.homes[0]!.devices = home.world.homes[0]!.devices.filter(({ categoryId }) => categoryId !== '2');
  const ask = (categoryId: string) => phone.ServiceApi.getCategoryDetail({ categoryId });
  const lights = await ask('10');
  await ask('2');
  await home.close();
  expect(await ask('10')).toMatchObject({ sortStructIds: lights.sortStructIds, deviceList: { length: lights.deviceList?.length } });
  await expect(ask('2')).rejects.toMatchObject({ code: '404' });
  phone.setCloudConnected(true);
  await expect(ask('10')).rejects.toMatchObject({ code: '404' });
});

// The compiler checks this test: an expected error that does not occur fails the type check.
test('misspelt, missing or mistyped fields do not compile', () => {
  const wrong = (api: typeof ServiceApi) => [
    // @ts-expect-error misspelt
    api.delScene({ sceneID: '1' }),
    // @ts-expect-error misspelt, although it may be left out
    api.getSceneForm({ tempID: '1' }),
    // @ts-expect-error missing
    api.setAirConAiMode({ deviceId: '1' }),
    // @ts-expect-error required, but undefined
    api.getDeviceDetail({ deviceId: undefined }),
    // @ts-expect-error required, but null
    api.delScene({ sceneId: null }),
    // @ts-expect-error misspelt in an operation with code of its own
    api.getConFunInfo({ kind: 1, conditionId: '1', valType: 1 }),
    // @ts-expect-error misspelt in the body
    api.addMusicFrag({ body: { musicName: 'Bell', musicURL: '' } }),
    // @ts-expect-error misspelt in the answer
    api.getCategoryList().then(({ lst }) => lst),
  ];
  expectTypeOf(wrong).toBeFunction();
  expectTypeOf<ReturnType<typeof ServiceApi.getSceneForm>>().resolves.toEqualTypeOf<Partial<SceneForm>>();
});
