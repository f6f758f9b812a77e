import type { Announcements } from '../announce';
import { knobFuns } from '../device/families/wallPanels';
import { everyMinute } from '../device/timers';
import type { Simulation } from '../simulation';
import { now, sceneIn, type Home, type Scene, type SceneCondition } from '../world';
import { ConditionType, matches, streakOf } from './conditions';
import { runScene } from './run';
import { clockOf, isDue } from './times';

/** What a hand does at a wall panel, which is a new cause each time. */
const isTouch = ({ funNo }: SceneCondition) => funNo in knobFuns;

const runTriggered = (simulation: Simulation, home: Home, { sceneId }: Scene) => runScene(simulation, home, sceneId, [], true);

/** Notes whether a condition is true, and starts the wait of a lasting trigger. Returns whether it has just become true. */
function follow(simulation: Simulation, home: Home, scene: Scene, condition: SceneCondition) {
  const streak = streakOf(condition);
  if (!matches(simulation, home, condition)) {
    streak.cancel?.();
    streak.since = undefined;
    return false;
  }
  if (streak.since !== undefined) return isTouch(condition);
  streak.since = now(simulation.world);
  // Saving a scene replaces its triggers, so the wait of an old one comes to nothing.
  const fire = () => scene.triggerList.includes(condition) && runTriggered(simulation, home, scene);
  if (condition.funValContinueTime) streak.cancel = simulation.after(condition.funValContinueTime, fire);
  return true;
}

/** Follows the conditions that `touches` picks. Returns whether a trigger without a duration has become true. */
function update(simulation: Simulation, home: Home, scene: Scene, touches: (condition: SceneCondition) => boolean) {
  const conditions = [...scene.triggerList, ...[scene, ...scene.children].flatMap(({ statusList }) => statusList)];
  const begun = conditions.filter((condition) => touches(condition) && follow(simulation, home, scene, condition));
  return begun.some((condition) => !condition.funValContinueTime && scene.triggerList.includes(condition));
}

/** Runs a scene when a trigger on a device or on the weather becomes true, or has been true long enough. The same report again is no new cause. */
export function watchTriggers(simulation: Simulation) {
  simulation.onAnnounce((homeId, event, payload) => {
    const home = simulation.world.homes.find((each) => each.homeId === homeId);
    if (!home) return;
    const runTouched = (touches: (condition: SceneCondition) => boolean) => {
      for (const scene of home.scenes) if (update(simulation, home, scene, touches)) runTriggered(simulation, home, scene);
    };
    if (event === 'deviceFunChange') {
      const { deviceId, funs } = payload as Announcements['deviceFunChange'];
      runTouched(({ conditionId, funNo }) => conditionId === deviceId && funNo in funs);
    }
    if (event === 'refresh_weather') runTouched(({ conditionType }) => conditionType === ConditionType.weather);
    // What is already true when a scene is saved does not fire it, but begins to last.
    const saved = event === 'scene_modify' && sceneIn(home, (payload as Announcements['scene_modify']).sceneId);
    if (saved) update(simulation, home, saved, ({ conditionType }) => conditionType !== ConditionType.scene);
  });
}

export const watchSchedules = (simulation: Simulation) =>
  everyMinute(simulation, (from, to) => {
    for (const home of simulation.world.homes)
      for (const scene of home.scenes) if (isDue(scene.timeList, clockOf(scene).zone, from, to)) runTriggered(simulation, home, scene);
  });
