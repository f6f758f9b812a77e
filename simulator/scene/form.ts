import type { SceneConditionItem, SceneForm, SceneResultItem, SceneSubState } from '#/service/ai.types';
import { Modify } from '../announce';
import { sceneChanged } from '../changes';
import type { Context } from '../cloud/context';
import { zoneOf } from '../cloud/calendar';
import { refuse } from '../cloud/refuse';
import { sceneOf } from '../cloud/things';
import { deviceIn, newId, roomsOf, sceneIn, type Home, type Scene, type SceneState } from '../world';
import { ResultType, SceneType, stopScene } from './run';
import { clockOf } from './times';
import { showTypeOf } from './valueFunctions';

/** Saving a scene of this name always fails, so that a refusal can be tried by hand. */
export const REFUSED_NAME = 'Refuse me';

const blankForm = (): SceneForm => ({
  sceneId: '',
  sceneName: '',
  iconIndex: 'leisuretime',
  structId: '',
  notifyStatus: 0,
  clientClick: 0,
  sceneType: SceneType.default,
  statusCheckType: 1,
  sceneStatus: 1,
  triggerList: [],
  statusList: [],
  resultList: [],
  timeList: [],
  locationList: [],
  loopCount: -1,
  intervalTime: 5000,
  holdTime: 10_000,
  children: [],
});

function structNameOf({ floors }: Home, structId: string) {
  for (const floor of floors) {
    if (floor.structId === structId) return floor.structName;
    const room = floor.rooms.find((each) => each.structId === structId);
    if (room) return `${floor.structName} - ${room.structName}`;
  }
  return '';
}

/** An item shows its device or scene by today's name. */
function named<Item extends SceneConditionItem | SceneResultItem>(home: Home, item: Item, id: string): Item {
  const device = deviceIn(home, id);
  const fun = device?.funs.find(({ funNo }) => funNo === item.funNo);
  const scene = sceneIn(home, id);
  const shown = {
    iconIndex: scene?.iconIndex ?? device?.iconIndex?.toString(),
    desc: roomsOf(home).find(({ structId }) => structId === (scene?.structId ?? device?.roomId))?.structName,
    logicDistributedTaskTag: Number(device?.supportLocal === true),
    funNoName: scene ? 'Run' : fun?.funNoName,
    funValName: scene ? 'Yes' : (fun?.funVals?.[item.funVal] ?? `${item.funVal}${fun?.unit ?? ''}`),
    ...(device && 'resultType' in item && { funShowType: showTypeOf(device, item.funNo) }),
  };
  return { ...shown, ...item, name: device?.name ?? scene?.sceneName ?? item.name };
}

/** What the editor gets: a scene, without what only running it and its settings change. */
export function formOf(home: Home, scene: Partial<Scene>): SceneForm {
  const { hideStatus: _hidden, forbidVoice: _mute, jumpUrl: _link, aliases: _aliases, ...rest } = scene;
  const { status: _status, looping: _looping, lastTap: _tap, ...saved } = rest;
  const form = { ...blankForm(), ...saved };
  const stateOf = (state: SceneState | SceneSubState): SceneSubState => ({
    ...state,
    timeList: state.timeList ?? [],
    statusList: state.statusList.map((item) => named(home, item, item.conditionId)),
    resultList: state.resultList.map((item) => named(home, item, item.resultId)),
  });
  return {
    ...form,
    ...stateOf(form),
    netDeviceName: deviceIn(home, form.netDeviceId ?? '')?.name,
    structName: structNameOf(home, form.structId),
    triggerList: form.triggerList.map((item) => named(home, item, item.conditionId)),
    children: form.children.map(stateOf),
  };
}

function check(home: Home, form: SceneForm) {
  if (form.sceneName === REFUSED_NAME) refuse('A scene cannot have this name.', '场景名称不可用');
  if (form.sceneType !== SceneType.special) {
    if (!form.sceneName.trim()) refuse('The scene needs a name.', '请输入场景名称');
    if (form.structId && !structNameOf(home, form.structId)) refuse('This room does not exist.', '房间不存在');
  }
  const actions = [form, ...form.children].flatMap(({ resultList }) => resultList);
  if (actions.some((each) => each.resultType === ResultType.device && each.resultKey !== 'var' && !deviceIn(home, each.resultId)))
    refuse('A device of this scene no longer exists.', '场景中的设备已不存在');
}

/** Stores a form whole. One without a `sceneId` is a new scene or a copy, and shares no id with another. */
export function saveForm(context: Context, home: Home, sent: Partial<SceneForm>) {
  const form = { ...blankForm(), ...sent };
  const old = form.sceneId ? sceneOf(home, form.sceneId) : undefined;
  check(home, form);

  const idOf = (given: string) => (old && given) || newId(context.world);
  const withIds = <Item extends { uuid: string }>(items: Item[] = []) => items.map((item) => ({ ...item, uuid: idOf(item.uuid) }));
  const conditions = (items?: SceneConditionItem[]) => withIds(items).map((item) => ({ conditionType: 1, compareType: 0, ...item }));
  const stateOf = <State extends SceneSubState>(state: State) => ({
    statusCheckType: 1,
    ...state,
    sceneId: idOf(state.sceneId),
    statusList: conditions(state.statusList),
    timeList: withIds(state.timeList),
    resultList: withIds(state.resultList).map((item) => ({ resultType: 1, ...item, delayTime: item.delayTime ?? 0 })),
  });
  const saved = {
    ...stateOf(form),
    triggerList: conditions(form.triggerList),
    locationList: withIds(form.locationList),
    children: form.children.map(stateOf),
  };

  if (old) {
    // What still waits belongs to the actions that have just been replaced.
    stopScene(context, old);
    Object.assign(old, saved, { looping: false, lastTap: undefined });
  } else home.scenes.push(saved);
  clockOf(old ?? saved).zone = zoneOf(context);
  sceneChanged(context, home, saved, old ? Modify.changed : Modify.added);
  return saved.sceneId;
}
