import { beforeEach, expect, test, vi } from 'vitest';
import type { SceneResultItem } from '#/service/ai.types';
import { clickAddItem, type From } from './addItems';
import { createFormStore } from './lists';
import { prepareForm, readParams } from './load';
import { newSubState, type PickedItem } from './newItems';

type Opener = { accepts: (picked: PickedItem) => boolean | Promise<boolean> };

const { askScreen, getSceneForm } = vi.hoisted(() => ({
  askScreen: vi.fn<(name: string, params: object, opener: Opener) => void>(),
  getSceneForm: vi.fn<(fields: object) => Promise<object>>(),
}));
vi.mock('#/navigation/askScreen', () => ({ askScreen }));
vi.mock('#/core/request/ServiceApi', () => ({ ServiceApi: { getSceneForm } }));
vi.mock('#/locales/text', () => ({ textNow: (key: string) => key }));
beforeEach(() => void vi.resetAllMocks());

const action: SceneResultItem = { uuid: '', resultType: 1, resultId: 'lamp', funNo: 'switch', funVal: 'true' };

/** The form, and what takes the type picker's answer. */
function openPicker(fromType: From, target?: number) {
  const opening = readParams({ structId: 'hall' });
  const store = createFormStore(prepareForm(opening, { resultList: [action], children: [newSubState()] }));
  void clickAddItem(store, opening, fromType, target);
  return { form: store.get, accepts: askScreen.mock.lastCall![2].accepts };
}

test.each([
  [1, 'triggerList', { conditionType: 1, conditionKey: 'var', conditionId: 'v', varType: 2 }],
  [2, 'statusList', { conditionType: 1, conditionKey: 'var', conditionId: 'v', varType: 2 }],
  [3, 'resultList', { resultType: 1, resultKey: 'var', resultId: 'v', varType: 2 }],
] as const)('a variable picked for list %i is added to %s', (fromType, list, item) => {
  const { form, accepts } = openPicker(fromType);
  const before = form()[list].length;
  expect(accepts({ kind: 'variable', variable: { uuid: 'v', name: 'Guests', varType: 2 } })).toBe(true);
  expect(form()[list].slice(before)).toMatchObject([item]);
});

test('a capture that fails adds nothing and leaves its pickers open; the next try adds its actions, each with a key', async () => {
  const { form, accepts } = openPicker(3, 0);
  const capture = { tempId: '5', structIds: '1,2', categoryIds: '10' };
  getSceneForm.mockRejectedValueOnce(new Error('Refused.')).mockResolvedValue({ resultList: [action, action] });
  expect([await accepts({ kind: 'capture', capture }), form().children[0]?.resultList]).toEqual([false, []]);

  expect(await accepts({ kind: 'capture', capture })).toBe(true);
  expect(getSceneForm.mock.lastCall?.[0]).toMatchObject({ sceneId: '', structId: 'hall', ...capture });
  expect(new Set(form().children[0]?.resultList.map(({ randomId }) => randomId)).size).toBe(2);
  expect(form().resultList).toHaveLength(1);
});

test('a light template and a phone call follow the actions that are there', async () => {
  const { form, accepts } = openPicker(3);
  getSceneForm.mockResolvedValue({ resultList: [{ ...action, resultId: 'spot' }] });
  await accepts({ kind: 'capture', capture: { tempId: '4', structIds: '1' } });
  await accepts({ kind: 'phone', item: { desc: '13800000001', funVal: '{"tel":"13800000001"}' } });
  expect(form().resultList).toMatchObject([
    { resultId: 'lamp' },
    { resultId: 'spot' },
    { resultType: 6, resultId: 'sendNotice', funNo: 'phone', desc: '13800000001', funVal: '{"tel":"13800000001"}', sort: 2 },
  ]);
});
