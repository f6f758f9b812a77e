import { expect, test } from 'vitest';
import type { SceneConditionItem, SceneForm, SceneResultItem, SceneSubState, SceneTimeItem } from '#/service/ai.types';
import { withoutDefaults } from '../../../../../simulator/quirks/defaults';
import { isSameForm } from './isSameForm';
import { createFormStore } from './lists';
import { mergeEdits, prepareForm, readParams } from './load';
import { sameTypeActions } from './sameType';
import { problemOf, requestOf, screensToClose } from './save';

const condition: SceneConditionItem = { uuid: '', conditionType: 1, conditionId: 'a', compareType: 0, funNo: 'switch', funVal: 'true' };
const action: SceneResultItem = { uuid: '', resultType: 1, resultId: 'a', funNo: 'switch', funVal: 'true' };
const schedule: SceneTimeItem = { uuid: '', valType: 0, timeLimit: '0', timeType: '0', repeatType: 1 };
const state: SceneSubState = { sceneId: '8', statusCheckType: 1, statusList: [condition], timeList: [], resultList: [action] };
const unset = { ...condition, funNo: '' };
const endless = { ...condition, supportCheckContinueTime: true };

const existing = readParams({ sceneId: '7' });
const formWith = (fields: Partial<SceneForm>) =>
  prepareForm(existing, { sceneName: 'Read', structId: '1', resultList: [action], ...fields });
const multi = { sceneType: 9, triggerList: [condition], children: [state] };

test.each<[Partial<SceneForm>, string | undefined]>([
  [{}, undefined],
  [{ sceneName: '', structId: '' }, 'enter_scene_name'],
  [{ structId: '' }, 'combined_please_select_room'],
  [{ resultList: [], triggerList: [unset] }, 'combined_please_select_at_least_one_execute_action'],
  [{ triggerList: [endless, unset] }, 'please_select_trigger'],
  [{ triggerList: [unset], statusList: [endless] }, 'combined_please_select_duration'],
  [{ statusList: [unset] }, 'combined_please_select_additional_condition'],
  [{ triggerList: [{ ...condition, conditionKey: 'var', funVal: '' }] }, 'please_select_trigger'],
  [{ triggerList: [unset], resultList: [{ ...action, funNo: '' }] }, 'combined_please_select_execute_action'],
  [{ sceneType: 5, resultList: [] }, undefined],
  [{ sceneType: 6, sceneName: '', structId: '', resultList: [] }, undefined],
  [multi, undefined],
  [{ ...multi, triggerList: [] }, 'combined_please_select_at_least_one_trigger_condition'],
  [{ ...multi, triggerList: [], clientClick: 1 }, undefined],
  [{ ...multi, triggerList: [], timeList: [schedule] }, undefined],
  [{ ...multi, triggerList: [unset], children: [] }, 'please_select_trigger'],
  [{ ...multi, triggerList: [endless], children: [] }, 'combined_please_select_at_least_one_substate'],
  [{ ...multi, triggerList: [endless] }, 'combined_please_select_duration'],
  [
    { ...multi, children: [{ ...state, statusList: [], resultList: [] }] },
    'combined_substate_please_select_at_least_one_additional_conditi',
  ],
  [{ ...multi, children: [{ ...state, resultList: [] }, state] }, 'combined_substate_please_select_at_least_one_execute_action'],
  [{ ...multi, children: [{ ...state, statusList: [unset] }] }, 'combined_please_select_substate_additional_condition'],
  [{ ...multi, children: [{ ...state, resultList: [{ ...action, funNo: '' }] }] }, 'combined_please_select_substate_execute_action'],
])('the check of %j gives %s', (fields, problem) => expect(problemOf(formWith(fields))).toBe(problem));

test('annual dates lose their year in the form and get a valid one in the request; a copy has no scene ids', () => {
  const timeList = [{ ...schedule, repeatType: 4, assignDates: [{ timeStart: '2024-02-29', timeEnd: '2024-04-01' }, { timeStart: '' }] }];
  const form = formWith({ ...multi, timeList, children: [{ ...state, timeList }] });
  expect(form.children[0]?.timeList[0]?.assignDates?.[0]).toEqual({ timeStart: '02-29', timeEnd: '04-01' });
  const sent = { sceneId: '', timeList: [{ assignDates: [{ timeStart: '2024-02-29', timeEnd: '2027-04-01' }, { timeStart: '' }] }] };
  expect(requestOf(form, true, 2027)).toMatchObject({ ...sent, children: [sent] });
});

test.each<[string, Partial<SceneForm>, boolean]>([
  ['what it was sent', {}, true],
  ['an id of its own for a new sub-state', { children: [{ ...state, sceneId: '9' }] }, true],
  ['another name', { sceneName: 'Sleep' }, false],
  ['a scene that is switched off', { sceneStatus: 0 }, false],
  ['a schedule that is switched off', { timeList: [{ ...schedule, timeStatus: 0 }] }, false],
])('a service that leaves out what is as in a new scene, and holds %s, is understood', (_, change, isSame) => {
  const sent = requestOf(formWith({ ...multi, timeList: [{ ...schedule, timeStatus: 1 }] }), false);
  const stored = withoutDefaults({ ...sent, ...change }) as Partial<SceneForm>;
  expect(isSameForm(existing, stored, sent)).toBe(isSame);
});

test.each<[Parameters<typeof readParams>[0], number]>([
  [{}, 2],
  [{ sceneType: '4' }, 1],
  [{ deviceScene: true }, 1],
  [{ sceneId: '7' }, 1],
  [{ sceneId: '7', isCopy: true }, 1],
  [{ fromRecommend: true }, 3],
])('saving with %j closes %i screens', (params, screens) =>
  expect(screensToClose(prepareForm(readParams(params)), readParams(params))).toBe(screens),
);

test('items without an id, or with the same one, are changed one at a time', () => {
  const store = createFormStore(formWith({ resultList: [action, action, { ...action, uuid: '5' }, { ...action, uuid: '5' }] }));
  const [first, second, , fourth] = store.get().resultList;
  const list = store.list('resultList');
  list.update(second!, { funVal: 'second' });
  list.update(fourth!, { funVal: 'fourth' });
  expect(store.get().resultList[0]).toBe(first);
  list.copy(store.get().resultList[3]!);
  list.remove(first!);
  list.update(first!, { funVal: 'too late' });
  list.move(0, 1);
  expect(store.get().resultList.map(({ uuid, funVal }) => `${uuid} ${funVal}`)).toEqual(['5 true', ' second', '5 fourth', ' fourth']);
});

test("a new scene's late form keeps what the user has entered, and a key's binding is there once", () => {
  const opening = readParams({ sceneType: '6', item: condition, clientClick: 1 });
  const start = prepareForm(opening);
  const edited = { ...start, sceneName: 'Typed', resultList: [{ ...action, funVal: 'mine' }] };
  const loaded = prepareForm(opening, { sceneName: 'Template', iconIndex: 'night', clientClick: 0, resultList: [action] });
  expect(mergeEdits(loaded, start, edited)).toMatchObject({
    sceneName: 'Typed',
    iconIndex: 'night',
    clientClick: 1,
    triggerList: [condition],
    resultList: [action, { funVal: 'mine' }],
  });
});

test('a value is copied only between device actions whose page type is known and the same', () => {
  const on = (resultId: string, resultType = 1) => ({ ...action, resultId, resultType });
  const pageTypes: Record<string, string> = { a: 'light', b: 'light', c: 'curtain' };
  const resultList = [on('a'), on('b'), on('b', 2), on('c'), on('gone'), on('lost')];
  const from = (source: SceneResultItem, sceneType = 1) => sameTypeActions({ sceneType, resultList }, source, (id) => pageTypes[id]);
  expect(from(on('a'))).toEqual([on('b')]);
  expect([from(on('c')), from(on('gone')), from(on('a', 5))]).toEqual(Array(3).fill('no_same_type_devices_detected'));
  expect([from({ ...action, funNo: '' }), from(action, 9)]).toEqual([
    'please_select_function_value',
    'multi_state_scene_sync_not_supported',
  ]);
});
