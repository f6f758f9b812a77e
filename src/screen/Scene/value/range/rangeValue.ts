import type { Range } from '#/common/slider/range';
import type { FunValueRequest } from '../request';

export type Ends = [low: number, high: number];

export const limitsOf = ({ funItem: { minVal, maxVal, step } }: FunValueRequest): Range => ({
  min: minVal ?? 0,
  max: maxVal ?? 0,
  step: step || 1,
});

/** The stored "20-80", "-10--5" or "19.5-22" of the same function, or else the limits. */
export function startEnds(request: FunValueRequest): Ends {
  const stored = request.funNo === request.prevFunNo && /^(-?\d+\.?\d*)-(-?\d+\.?\d*)$/.exec(request.funVal ?? '');
  const { min, max } = limitsOf(request);
  return stored ? [Number(stored[1]), Number(stored[2])] : [min, max];
}

/** The end that a finger at `value` takes hold of. Where both lie in one place, none until it has moved: its way decides. */
export function nearerEnd([low, high]: Ends, value: number) {
  if (low === high && value === low) return undefined;
  return value <= (low + high) / 2 ? 0 : 1;
}

/** An end stops at the other. */
export const moveEnd = ([low, high]: Ends, end: number, value: number): Ends =>
  end === 0 ? [Math.min(value, high), high] : [low, Math.max(value, low)];
