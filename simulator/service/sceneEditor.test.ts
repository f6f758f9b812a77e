import { expect, test } from 'vitest';
import type { SceneResultItem } from '#/service/ai.types';
import { startPhone } from '#/core/testing/startPhone';
import { runScene } from '../scene/run';
import { testHome } from '../testing';

async function setUp(loginName?: string) {
  const { url, simulation } = await testHome();
  const phone = await startPhone({ url, load: () => import('#/core/home/scenes') });
  await phone.signIn(loginName);
  phone.setHomeId('2001');
  const home = simulation.world.homes[0]!;
  const lamp = home.devices.find(({ categoryId, online, values }) => categoryId === '10' && online && 'bright' in values)!;
  const dimTo = (funVal: string): SceneResultItem => ({ uuid: '', resultType: 1, resultId: lamp.deviceId, funNo: 'bright', funVal });
  const pushes: unknown[] = [];
  simulation.onAnnounce((_, event, payload) => event === 'scene_modify' && pushes.push(payload));
  return { simulation, phone, api: phone.ServiceApi, home, lamp, dimTo, pushes };
}

test('what is saved is what is read and what runs; a copy goes its own way', async () => {
  const { simulation, phone, api, home, lamp, dimTo, pushes } = await setUp();
  const stamp = home.stamps.scene;
  const fresh = { ...(await api.getSceneForm({ structId: lamp.roomId })), sceneName: 'Read', resultList: [dimTo('37')], unknownField: 1 };
  await api.saveScene({ body: fresh });
  const { sceneId } = home.scenes.at(-1)!;
  const form = await api.getSceneForm({ sceneId });
  expect(form).toMatchObject({ sceneName: 'Read', unknownField: 1, resultList: [{ name: lamp.name, funVal: '37' }] });
  expect(home.stamps.scene).toBeGreaterThan(stamp);

  await api.saveScene({ body: { ...form, sceneId: '', sceneName: 'Copy' } });
  const copyId = home.scenes.at(-1)!.sceneId;
  await api.setSceneHideStatusBatch({ hideStatus: 1, body: [sceneId] });
  await api.saveScene({ body: { ...form, resultList: [dimTo('62')] } });
  await api.getSceneDetail({ sceneId });
  expect(phone.getScene(sceneId)).toMatchObject({ name: 'Read', hideStatus: 1 });

  runScene(simulation, home, sceneId);
  await expect.poll(() => lamp.values.bright).toBe('62');
  runScene(simulation, home, copyId);
  await expect.poll(() => lamp.values.bright).toBe('37');

  await expect(api.delSceneBatch({ body: [copyId, 'none'] })).rejects.toMatchObject({ code: '400' });
  await api.delScene({ sceneId });
  await expect(api.saveScene({ body: form })).rejects.toMatchObject({ code: '400' });
  const listed = (await api.getSceneListCache()).lstScene?.map(({ uuid }) => uuid);
  expect([listed?.includes(sceneId), listed?.includes(copyId)]).toEqual([false, true]);
  expect(pushes).toMatchObject([0, 0, 1, 1, 2].map((modifyType) => ({ modifyType })));
});

test("a key's own scene stays out of the phone's list, and goes with its last action", async () => {
  const { phone, api, home, dimTo } = await setUp();
  await api.saveScene({ body: { ...(await api.getSceneForm({ sceneType: 6 })), resultList: [dimTo('5')] } });
  const { sceneId } = home.scenes.at(-1)!;
  expect(await api.getSceneDetail({ sceneId })).toMatchObject({ uuid: sceneId });
  expect(phone.getScene(sceneId)).toBeUndefined();
  await api.saveScene({ body: { ...(await api.getSceneForm({ sceneId })), resultList: [] } });
  await expect(api.getSceneForm({ sceneId })).rejects.toMatchObject({ code: '400' });
});

test('a plain member changes no scene', async () => {
  const { api, home } = await setUp('13800000002');
  expect(await api.getSceneAuth()).toEqual({ canOperate: false });
  await expect(api.delScene({ sceneId: home.scenes[0]!.sceneId })).rejects.toMatchObject({ code: '400' });
});

test.each(['manual', 'auto'])('every %s template becomes a scene once its devices are assigned', async (templateType) => {
  const { api, home } = await setUp();
  const templates = (await api.getSceneCanAddTempListDTO({ templateType })).obj?.recommendList ?? [];
  expect(templates).not.toEqual([]);
  for (const { tempId, title } of templates) {
    const body = await api.getSceneTemplateDetailDTO({ tempId });
    await expect(api.saveSceneTemplateDetailDTO({ body })).rejects.toMatchObject({ code: '400' });
    for (const row of body.dataList) {
      const { dataKey, dataType, funNo = '', funVal = '' } = row.detail!;
      const { deviceId } = (await api.getSceneTemplateAssignDeviceListDTO({ dataKey }))[0]!;
      if (dataType === 3) row.resultList = [{ uuid: '', resultType: 1, resultId: deviceId, funNo, funVal }];
      else row.triggerList = [{ uuid: '', conditionType: 1, conditionId: deviceId, compareType: 0, funNo, funVal }];
    }
    await api.saveSceneTemplateDetailDTO({ body });
    const form = await api.getSceneForm({ sceneId: home.scenes.at(-1)!.sceneId });
    expect([form.sceneName, form.resultList!.length + form.triggerList!.length]).toEqual([title, body.dataList.length]);
  }
});
