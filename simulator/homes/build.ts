import { UnitType, type UnitRef } from '#/service/main';
import { kindOfRoom } from '../cloud/structKinds';
import { makeDevices } from '../device/make';
import { ResultType, SceneType } from '../scene/run';
import { newId, type Home, type Scene, type SceneState, type World } from '../world';
import type { ConditionPlan, HomePlan, ScenePlan, StatePlan } from './plan';

/** Another one at each start, so that no phone takes what it kept from an earlier run for current. */
const FIRST_STAMP = Math.floor(performance.timeOrigin);

const daily = { status: 1, funNo: 'switch', funVal: 'true', canModify: true, valType: 0, repeatType: 1, repeatDays: '-1', timeType: '0' };

type Find = (name: string) => UnitRef;

function buildScene(world: World, find: Find, sceneId: string, plan: ScenePlan): Scene {
  const { name, icon, room, when = [], states = [], gateway, opens, does: _does, while: _while, ...facts } = plan;
  const condition = ([device, funNo, funVal]: ConditionPlan) => {
    return { uuid: newId(world), conditionType: 1, conditionId: find(device).uuid, funNo, compareType: 0, funVal };
  };
  const state = (id: string, { does = [], while: conditions = [] }: StatePlan): SceneState => ({
    sceneId: id,
    statusCheckType: 1,
    statusList: conditions.map(condition),
    resultList: does.map(([target, funNo = '1', funVal = '1', delayTime = 0, funValName]) => {
      const { type, uuid: resultId } = find(target);
      const resultType = type === UnitType.scene ? ResultType.scene : ResultType.device;
      return { uuid: newId(world), resultType, resultId, funNo, funVal, delayTime, ...(funValName && { funValName }) };
    }),
  });
  return {
    ...state(sceneId, plan),
    sceneName: name,
    iconIndex: icon,
    structId: find(room).uuid,
    sceneType: SceneType.default,
    clientClick: when.length > 0 ? 0 : 1,
    sceneStatus: 1,
    triggerList: when.map(condition),
    children: states.map((each) => state(newId(world), each)),
    loopCount: -1,
    intervalTime: 5000,
    holdTime: 10_000,
    netDeviceId: gateway && find(gateway).uuid,
    jumpUrl: opens && `zqv://device/info?dId=${find(opens).uuid}`,
    ...facts,
  };
}

export function buildHome(world: World, plan: HomePlan): Home {
  const { floors, devices = [], scenes = [], favourites = [], ...facts } = structuredClone(plan);
  const named = new Map<string, UnitRef>();
  const find: Find = (name) => {
    const unit = named.get(name);
    if (!unit) throw new Error(`The plan of ${plan.homeName} has nothing named "${name}".`);
    return unit;
  };
  const enter = (type: UnitRef['type'], name: string, uuid = newId(world)) => {
    named.set(name, { type, uuid });
    return uuid;
  };

  return {
    ...facts,
    forbidDebug: false,
    floors: floors.map(({ name, rooms }) => ({
      structId: newId(world),
      structName: name,
      rooms: rooms.map((structName) => ({
        structId: enter(UnitType.room, named.has(structName) ? `${name}/${structName}` : structName),
        structName,
        ...kindOfRoom(structName),
      })),
    })),
    devices: devices.flatMap(([name, kind, room, { parent, timers, ...variant } = {}]) => {
      const made = makeDevices(world, kind, name, { ...variant, roomId: room && find(room).uuid, parentId: parent && find(parent).uuid });
      const deviceId = enter(UnitType.device, name, made[0].deviceId);
      made[0].timers = timers?.map((timer, index) => ({ ...daily, uuid: `${deviceId}-${index}`, deviceId, ...timer }));
      return made;
    }),
    scenes: scenes.map((scene) => buildScene(world, find, enter(UnitType.scene, scene.name), scene)),
    favourites: favourites.map(find),
    stamps: { device: FIRST_STAMP, scene: FIRST_STAMP },
  };
}
