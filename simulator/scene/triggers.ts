import type { Announcements } from '../announce';
import type { Simulation } from '../simulation';
import type { SceneCondition } from '../world';
import { holds, runScene } from './run';

/** Runs a scene when one of its device triggers becomes true. Reporting the same again is no new cause. */
export function watchTriggers(simulation: Simulation) {
  const holding = new WeakSet<SceneCondition>();
  simulation.onAnnounce((homeId, event, payload) => {
    const home = event === 'deviceFunChange' && simulation.world.homes.find((each) => each.homeId === homeId);
    if (!home) return;
    const { deviceId, funs } = payload as Announcements['deviceFunChange'];
    for (const scene of home.scenes) {
      const touched = scene.triggerList.filter(({ conditionId, funNo }) => conditionId === deviceId && funNo in funs);
      const caused = touched.some((trigger) => holds(home, trigger) && !holding.has(trigger));
      for (const trigger of touched) holding[holds(home, trigger) ? 'add' : 'delete'](trigger);
      if (caused) runScene(simulation, home, scene.sceneId);
    }
  });
}
