import { beforeEach, expect, test, vi } from 'vitest';
import type { ParamsOf } from '#/navigation/goTo';
import type { SceneResultItem } from '#/service/ai.types';
import { clickAddItem, type From } from './addItems';
import { createFormStore } from './lists';
import { prepareForm, readParams } from './load';
import { newSubState } from './newItems';

const { goTo, goBack, getSceneForm } = vi.hoisted(() => ({
  goTo: vi.fn<(name: string, params: ParamsOf<'ConditionTypeListScreen'>) => void>(),
  goBack: vi.fn<() => void>(),
  getSceneForm: vi.fn<(fields: object) => Promise<object>>(),
}));
vi.mock('#/navigation/goTo', () => ({ goTo, goBack }));
vi.mock('#/core/request/ServiceApi', () => ({ ServiceApi: { getSceneForm } }));
vi.mock('#/locales/text', () => ({ textNow: (key: string) => key }));
beforeEach(() => void vi.resetAllMocks());

const action: SceneResultItem = { uuid: '', resultType: 1, resultId: 'lamp', funNo: 'switch', funVal: 'true' };

/** The form, and the callbacks that the type picker gets. */
function openPicker(fromType: From, target?: number) {
  const opening = readParams({ structId: 'hall' });
  const store = createFormStore(prepareForm(opening, { resultList: [action], children: [newSubState()] }));
  clickAddItem(store, opening, fromType, target);
  return { form: store.get, ...goTo.mock.lastCall?.[1] };
}

test.each([
  [1, 'triggerList', { conditionType: 1, conditionKey: 'var', conditionId: 'v', varType: 2 }],
  [2, 'statusList', { conditionType: 1, conditionKey: 'var', conditionId: 'v', varType: 2 }],
  [3, 'resultList', { resultType: 1, resultKey: 'var', resultId: 'v', varType: 2 }],
] as const)('a variable tapped twice for list %i is added to %s once, and the editor stays open', (fromType, list, item) => {
  const { form, saveVariable } = openPicker(fromType);
  const before = form()[list].length;
  for (let tap = 0; tap < 2; tap++) saveVariable?.({ uuid: 'v', name: 'Guests', varType: 2 });
  expect(form()[list].slice(before)).toMatchObject([item]);
  expect(goBack).toHaveBeenCalledTimes(2);
});

test('a capture that fails adds nothing and leaves its picker open; the next try adds its actions once, each with a key', async () => {
  const { form, saveDeviceSnapShot } = openPicker(3, 0);
  const done = vi.fn<() => void>();
  getSceneForm.mockRejectedValueOnce(new Error('Refused.')).mockResolvedValue({ resultList: [action, action] });
  saveDeviceSnapShot?.('5', '1,2', '10', done);
  await vi.waitFor(() => expect(getSceneForm).toHaveBeenCalled());
  expect([done.mock.calls, form().children[0]?.resultList]).toEqual([[], []]);

  for (let tap = 0; tap < 2; tap++) saveDeviceSnapShot?.('5', '1,2', '10', done);
  await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
  expect(getSceneForm.mock.lastCall?.[0]).toMatchObject({
    sceneId: '',
    tempId: '5',
    structId: 'hall',
    structIds: '1,2',
    categoryIds: '10',
  });
  expect(new Set(form().children[0]?.resultList.map(({ randomId }) => randomId)).size).toBe(2);
  expect(form().resultList).toHaveLength(1);
});

test('a light template and a phone call follow the actions that are there', async () => {
  const { form, saveLight, savePhone } = openPicker(3);
  getSceneForm.mockResolvedValue({ resultList: [{ ...action, resultId: 'spot' }] });
  await new Promise<void>((done) => saveLight?.('4', '1', done));
  savePhone?.({ desc: '13800000001', funVal: '{"tel":"13800000001"}' });
  expect(form().resultList).toMatchObject([
    { resultId: 'lamp' },
    { resultId: 'spot' },
    { resultType: 6, resultId: 'sendNotice', funNo: 'phone', desc: '13800000001', funVal: '{"tel":"13800000001"}', sort: 2 },
  ]);
});
