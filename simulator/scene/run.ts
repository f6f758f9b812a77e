import { sceneChanged, stamp } from '../changes';
import { control } from '../device/control';
import type { Simulation } from '../simulation';
import { deviceIn, now, type Home, type Scene, type SceneAction, type SceneCondition, type SceneState } from '../world';

export const SceneType = { default: 1, loop: 2, switch: 3, special: 6, multi: 9, gateway: 10 } as const;
export const ResultType = { device: 1, scene: 2 } as const;

/** `callers` are the scenes that led here, this one last: scenes that run each other must come to an end. */
type Run = { simulation: Simulation; home: Home; scene: Scene; callers: string[] };

export function holds(home: Home, { conditionId, funNo, compareType, funVal }: SceneCondition) {
  const value = deviceIn(home, conditionId)?.values[funNo];
  if (compareType === 0) return value === funVal;
  return compareType === 1 ? Number(value) > Number(funVal) : Number(value) < Number(funVal);
}

const mayRun = (home: Home, { statusList, statusCheckType }: SceneState) =>
  statusList.length === 0 || statusList[statusCheckType === 2 ? 'every' : 'some']((condition) => holds(home, condition));

function later({ simulation, home, scene }: Run, ms: number, step: () => void) {
  const { running, echo } = simulation.activity;
  const waiting = running.get(scene.sceneId) ?? new Set();
  const cancel = simulation.after(ms / echo.speed, () => {
    waiting.delete(cancel);
    if (waiting.size === 0) running.delete(scene.sceneId);
    if (home.scenes.includes(scene)) step();
  });
  running.set(scene.sceneId, waiting.add(cancel));
}

function perform(run: Run, actions: SceneAction[]) {
  const { simulation, home, scene, callers } = run;
  for (const { resultType, resultId, funNo, funVal, delayTime } of actions) {
    const act = () => {
      // Nobody is told of a single refusal: the scene's result stands for them.
      if (resultType === ResultType.device)
        control(simulation, home, resultId, funNo, funVal, () => {}, [scene.sceneName, scene.sceneName]);
      if (resultType === ResultType.scene) runScene(simulation, home, resultId, callers);
    };
    if (delayTime > 0) later(run, delayTime, act);
    else act();
  }
  const status = actions.every(({ resultType, resultId }) => resultType !== ResultType.device || deviceIn(home, resultId)?.online) ? 1 : 2;
  if (status !== scene.status) stamp(home, 'scene');
  scene.status = status;
  simulation.announce(home.homeId, 'sceneFunChange', { sceneId: scene.sceneId, funs: { result: String(status) } });
}

/** Calls off the steps that still wait. */
export function stopScene({ activity: { running } }: Simulation, { sceneId }: Scene) {
  for (const cancel of running.get(sceneId) ?? []) cancel();
  running.delete(sceneId);
}

/** One tap starts a loop, the next one stops it. */
function toggleLoop(run: Run) {
  const { simulation, home, scene } = run;
  const setLooping = (looping: boolean) => {
    scene.looping = looping;
    sceneChanged(simulation, home, scene);
  };
  const cycle = (left: number) => {
    if (left === 0) return setLooping(false);
    perform(run, scene.resultList);
    later(run, Math.max(0, ...scene.resultList.map(({ delayTime }) => delayTime)) + scene.intervalTime, () => cycle(left - 1));
  };
  stopScene(simulation, scene);
  setLooping(!scene.looping);
  if (scene.looping) cycle(scene.loopCount);
}

/** Taps in quick succession step through the actions; after a pause they begin anew. */
function stepSwitch(run: Run) {
  const { scene } = run;
  const { lastTap, holdTime, resultList } = scene;
  const index = lastTap && now(run.simulation.world) - lastTap.at < holdTime ? (lastTap.index + 1) % (resultList.length || 1) : 0;
  scene.lastTap = { at: now(run.simulation.world), index };
  perform(run, resultList.slice(index, index + 1));
}

/** Runs a scene, or one state of a group. One that is unknown or disabled, or whose conditions fail, does nothing. */
export function runScene(simulation: Simulation, home: Home, sceneId: string, callers: string[] = []) {
  const scene = home.scenes.find((each) => [each, ...each.children].some((state) => state.sceneId === sceneId));
  if (scene?.sceneStatus !== 1 || callers.includes(sceneId)) return;
  const run = { simulation, home, scene, callers: [...callers, sceneId] };

  if (scene.sceneType === SceneType.multi) {
    const asked = scene.children.filter((child) => sceneId === scene.sceneId || sceneId === child.sceneId);
    for (const state of asked.filter((child) => mayRun(home, child))) perform(run, state.resultList);
  } else if (scene.sceneType === SceneType.loop) toggleLoop(run);
  else if (scene.sceneType === SceneType.switch) stepSwitch(run);
  else if (mayRun(home, scene)) perform(run, scene.resultList);
}
