import { toFunKey } from '#/service/funKey';
import type { Simulation } from '../simulation';
import { stateOf } from '../state';
import { deviceIn, now, sceneIn, type Home, type Scene, type SceneCondition, type SceneState } from '../world';
import { clockOf, isInForce } from './times';
import { isVariable, operandOf } from './variables';

export const ConditionType = { device: 1, scene: 2, weather: 5 } as const;

/** Since when a condition has been true. `watchTriggers` keeps it up to date. */
export const streakOf = stateOf((_condition: SceneCondition): { since?: number; cancel?: () => void } => ({}));

function valueOf({ world, activity }: Simulation, home: Home, { conditionType, conditionId, funNo }: SceneCondition) {
  if (conditionType === ConditionType.weather) return Object.entries(world.weather).find(([key]) => key === funNo)?.[1];
  if (conditionType === ConditionType.scene)
    return Number(activity.running.has(conditionId) || sceneIn(home, conditionId)?.looping === true);
  return deviceIn(home, conditionId)?.values[toFunKey(funNo)];
}

/** Whether the comparison is true at this moment, however briefly. */
export function matches(simulation: Simulation, home: Home, condition: SceneCondition) {
  const value = String(valueOf(simulation, home, condition));
  const { compareType, conditionId } = condition;
  const funVal = isVariable(deviceIn(home, conditionId)) ? operandOf(simulation.world, home, condition.funVal) : condition.funVal;
  if (compareType === 0) return value === funVal || (value !== '' && Number(value) === Number(funVal));
  return compareType === 1 ? Number(value) > Number(funVal) : Number(value) < Number(funVal);
}

function holds(simulation: Simulation, home: Home, condition: SceneCondition) {
  const moment = now(simulation.world);
  return matches(simulation, home, condition) && moment - (streakOf(condition).since ?? moment) >= (condition.funValContinueTime ?? 0);
}

/** Whether the effective periods and the additional conditions of a scene, or of one of its states, allow it to run. */
export const mayRun = (simulation: Simulation, home: Home, scene: Scene, { statusList, statusCheckType, timeList }: SceneState) =>
  isInForce(timeList, clockOf(scene).zone, now(simulation.world)) &&
  (statusList.length === 0 || statusList[statusCheckType === 2 ? 'every' : 'some']((condition) => holds(simulation, home, condition)));
