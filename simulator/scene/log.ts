// When the scenes of a home ran.
import { MINUTE } from '../cloud/calendar';
import type { Simulation } from '../simulation';
import { stateOf } from '../state';
import { newSecret, now, type Home, type Scene } from '../world';

export type SceneRun = {
  uuid: string;
  at: number;
  sceneId: string;
  sceneName: string;
  cause: [english: string, chinese: string];
  /** How many photos the cameras took. */
  photos: number;
};

const KEPT = 1000;
/** The past that a home starts with: 48 hours, which always touch three days. */
const PAST = { runs: 120, every: 24 * MINUTE, capturesEvery: 15 };

/** Newest first. */
export const runsOf = stateOf((_home: Home): SceneRun[] => []);

/** It was started by `caller`, another scene, or else by a trigger or a person. */
export function logRun(home: Home, { sceneId, sceneName }: Scene, at: number, caller: Scene | undefined, byTrigger: boolean, photos = 0) {
  const ownCause: SceneRun['cause'] = byTrigger ? ['Automatic', '自动'] : ['App', '手动'];
  const runs = runsOf(home);
  runs.unshift({ uuid: newSecret(), at, sceneId, sceneName, cause: caller ? [caller.sceneName, caller.sceneName] : ownCause, photos });
  runs.splice(KEPT);
}

export function addPastRuns(_app: unknown, { world }: Simulation) {
  for (const home of world.homes) {
    for (let step = PAST.runs; step > 0; step--) {
      const scene = home.scenes[step % home.scenes.length];
      if (scene)
        logRun(home, scene, now(world) - step * PAST.every, undefined, scene.clientClick !== 1, step % PAST.capturesEvery === 3 ? 3 : 0);
    }
  }
}
