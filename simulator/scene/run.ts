// Runs scenes, with their delays, loops and states. `triggers.ts` starts the automatic ones, `conditions.ts` and `times.ts` say when they
// may run, and `log.ts` remembers the runs.
import { toFunKey } from '#/service/funKey';
import { sceneChanged, stamp } from '../changes';
import { membersOf } from '../device/behaviour';
import { control } from '../device/control';
import { spendCall } from '../pay';
import type { Simulation } from '../simulation';
import { deviceIn, now, sceneIn, type Home, type Scene, type SceneAction } from '../world';
import { ConditionType, mayRun } from './conditions';
import { logRun } from './log';
import { writesOf } from './valueFunctions';
import { assignVariable, isVariable } from './variables';

export const SceneType = { default: 1, loop: 2, switch: 3, special: 6, multi: 9, gateway: 10 } as const;
export const ResultType = { device: 1, scene: 2, phoneCall: 6 } as const;

/** `callers` are the scenes that led here, this one last: scenes that run each other must come to an end. */
type Run = { simulation: Simulation; home: Home; scene: Scene; callers: string[]; byTrigger: boolean };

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

const DelayType = { afterPreviousStart: 2, afterPreviousEnd: 3 };

/** When each action starts, and when the last one ends. An action that runs a scene ends with that scene's last action. */
function timelineOf(home: Home, actions: SceneAction[], callers: string[]): { starts: number[]; end: number } {
  const starts: number[] = [];
  let previousEnd = 0;
  let end = 0;
  for (const { resultType, resultId, delayTime, delayType } of actions) {
    const from =
      delayType === DelayType.afterPreviousStart ? (starts.at(-1) ?? 0) : delayType === DelayType.afterPreviousEnd ? previousEnd : 0;
    const inner = resultType === ResultType.scene && !callers.includes(resultId) ? sceneIn(home, resultId) : undefined;
    starts.push(from + delayTime);
    previousEnd = from + delayTime + (inner ? timelineOf(home, inner.resultList, [...callers, resultId]).end : 0);
    end = Math.max(end, previousEnd);
  }
  return { starts, end };
}

function act({ simulation, home, scene, callers }: Run, action: SceneAction) {
  const { resultType, resultId } = action;
  if (resultType === ResultType.scene) runScene(simulation, home, resultId, callers);
  if (resultType === ResultType.phoneCall && spendCall(simulation.world, home))
    simulation.operator.log.add('phoneCall', { to: membersOf(action.funVal).tel });
  if (resultType !== ResultType.device) return;
  const device = deviceIn(home, resultId);
  if (isVariable(device)) return assignVariable(simulation, home, device, action.funVal);
  // Nobody is told of a single refusal: the scene's result stands for them.
  for (const [funNo, funVal] of writesOf(action))
    control(simulation, home, resultId, toFunKey(funNo), funVal, () => {}, [scene.sceneName, scene.sceneName]);
}

function perform(run: Run, actions: SceneAction[]) {
  const { simulation, home, scene, callers, byTrigger } = run;
  const { starts } = timelineOf(home, actions, callers);
  for (const [index, action] of actions.entries()) {
    if (starts[index]) later(run, starts[index], () => act(run, action));
    else act(run, action);
  }
  const caller = home.scenes.find(({ sceneId }) => sceneId === callers.at(-2));
  logRun(home, scene, now(simulation.world), caller, byTrigger);
  const status = actions.every(({ resultType, resultId }) => resultType !== ResultType.device || deviceIn(home, resultId)?.online) ? 1 : 2;
  if (status !== scene.status) stamp(home, 'scene');
  scene.status = status;
  simulation.announce(home.homeId, 'sceneFunChange', { sceneId: scene.sceneId, funs: { result: String(status) } });
  for (const { sceneId, triggerList } of home.scenes) {
    if (triggerList.some(({ conditionType, conditionId }) => conditionType === ConditionType.scene && conditionId === scene.sceneId))
      runScene(simulation, home, sceneId, callers);
  }
}

/** Calls off the steps that still wait. */
export function stopScene({ activity: { running } }: Simulation, { sceneId }: Scene) {
  for (const cancel of running.get(sceneId) ?? []) cancel();
  running.delete(sceneId);
}

/** An endless loop without delays and interval would never let the clock move on. */
const SHORTEST_CYCLE_MS = 100;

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
    later(run, Math.max(SHORTEST_CYCLE_MS, timelineOf(home, scene.resultList, run.callers).end + scene.intervalTime), () =>
      cycle(left - 1),
    );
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
export function runScene(simulation: Simulation, home: Home, sceneId: string, callers: string[] = [], byTrigger = false) {
  const scene = home.scenes.find((each) => [each, ...each.children].some((state) => state.sceneId === sceneId));
  if (scene?.sceneStatus !== 1 || callers.includes(sceneId)) return;
  const run = { simulation, home, scene, callers: [...callers, sceneId], byTrigger };

  if (scene.sceneType === SceneType.multi) {
    const asked = scene.children.filter((child) => sceneId === scene.sceneId || sceneId === child.sceneId);
    for (const state of asked.filter((child) => mayRun(simulation, home, scene, child))) perform(run, state.resultList);
  } else if (scene.sceneType === SceneType.loop) toggleLoop(run);
  else if (scene.sceneType === SceneType.switch) stepSwitch(run);
  else if (mayRun(simulation, home, scene, scene)) perform(run, scene.resultList);
}
