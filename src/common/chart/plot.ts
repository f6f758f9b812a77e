// Where a chart's points lie. All lengths are points of the screen.

/** `step` is a line that keeps each value until the next point. */
export type Chart = 'line' | 'step' | 'bar';
/** The values at a chart's foot and top. */
export type Span = { low: number; high: number };
export type Box = { left: number; right: number; top: number; bottom: number };

/** The share of the height that stays free under a line's lowest point. */
const FOOT = 0.35;

/** Bars stand on 0. A line spreads over the height, or a room's few degrees would look flat. */
function rangeOf(chart: Chart, values: readonly number[]) {
  const min = Math.min(...values);
  const max = Math.max(...values);
  if (chart === 'bar') return { low: Math.min(0, min), high: Math.max(0, max) };
  if (min === max) return { low: min - 1, high: max + 1 };
  const low = min - ((max - min) * FOOT) / (1 - FOOT);
  return { low: min < 0 ? low : Math.max(0, low), high: max };
}

/** A line runs from edge to edge; bars, and a lone point, stand in the middle of their places. */
export function plotOf(chart: Chart, count: number, values: readonly number[], { left, right, top, bottom }: Box, span?: Span) {
  const centred = chart === 'bar' || count === 1;
  const step = (right - left) / (centred ? count : count - 1);
  const first = centred ? left + step / 2 : left;
  const { low, high } = span ?? rangeOf(chart, values);
  return {
    step,
    first,
    x: (index: number) => first + index * step,
    y: (value: number) => bottom - ((value - low) / (high - low || 1)) * (bottom - top),
  };
}

/** A smooth path through evenly spaced points. It never swings beyond them, so it shows no peak that wasn't measured. */
export function curveThrough(points: readonly (readonly [x: number, y: number])[]) {
  const riseAt = (index: number) => {
    const before = points[index - 1];
    const here = points[index]!;
    const after = points[index + 1];
    const into = before && here[1] - before[1];
    const out = after && after[1] - here[1];
    if (into === undefined || out === undefined) return into ?? out ?? 0;
    return into * out > 0 ? (2 * into * out) / (into + out) : 0;
  };
  const pair = (x: number, y: number) => `${x.toFixed(1)} ${y.toFixed(1)}`;
  const pieces = points.map(([x, y], index) => {
    const from = points[index - 1];
    if (!from) return `M${pair(x, y)}`;
    const third = (x - from[0]) / 3;
    return `C${pair(from[0] + third, from[1] + riseAt(index - 1) / 3)} ${pair(x - third, y - riseAt(index) / 3)} ${pair(x, y)}`;
  });
  return pieces.join('');
}

export const stepsThrough: typeof curveThrough = (points) =>
  points.map(([x, y], index) => (index === 0 ? `M${x.toFixed(1)} ${y.toFixed(1)}` : `H${x.toFixed(1)}V${y.toFixed(1)}`)).join('');
