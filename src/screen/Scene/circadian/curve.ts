// The geometry of the preview: the brightness curve, and how far along it the day is.
import { within } from '#/core/format/check';
import type { CircRhythmPeriod } from '#/service/circRhythm';
import { effectiveTime, FULL_BRIGHTNESS } from './template';

type Point = { x: number; y: number };
type Segment = [Point, Point, Point, Point];

const SAMPLES = 48;
const pairsOf = <T>(all: T[]) => all.flatMap((to, index) => all.slice(Math.max(0, index - 1), index).map((from) => ({ from, to })));

function lengthOf([a, b, c, d]: Segment) {
  const along = (axis: keyof Point, s: number) =>
    (1 - s) ** 3 * a[axis] + 3 * (1 - s) ** 2 * s * b[axis] + 3 * (1 - s) * s ** 2 * c[axis] + s ** 3 * d[axis];
  const points = Array.from({ length: SAMPLES + 1 }, (_, step) => ({ x: along('x', step / SAMPLES), y: along('y', step / SAMPLES) }));
  return pairsOf(points).reduce((sum, { from, to }) => sum + Math.hypot(to.x - from.x, to.y - from.y), 0);
}

/** Steffen's monotone interpolation, which never overshoots a point. */
function segmentsThrough(points: Point[]) {
  const spans = pairsOf(points).map(({ from, to }) => ({ from, to, h: to.x - from.x, s: (to.y - from.y) / (to.x - from.x) }));
  const inner = pairsOf(spans).map(({ from, to }) => {
    const mean = (from.s * to.h + to.s * from.h) / (from.h + to.h);
    return (Math.sign(from.s) + Math.sign(to.s)) * Math.min(Math.abs(from.s), Math.abs(to.s), Math.abs(mean) / 2);
  });
  return spans.map(({ from, to, h, s }, index): Segment => {
    const before = inner[index - 1];
    const after = inner[index];
    const start = before ?? (3 * s - (after ?? s)) / 2;
    const end = after ?? (3 * s - (before ?? s)) / 2;
    return [from, { x: from.x + h / 3, y: from.y + (start * h) / 3 }, { x: to.x - h / 3, y: to.y - (end * h) / 3 }, to];
  });
}

/** At which share of the day each period begins. Evenly spaced if the times don't rise. */
function sharesOf(periods: CircRhythmPeriod[]) {
  const times = periods.map(effectiveTime);
  const first = times[0] ?? 0;
  const last = times.at(-1) ?? 0;
  const rise = pairsOf(times).every(({ from, to }) => to > from);
  return times.map((time, index) => (rise ? (time - first) / (last - first) : index / 3));
}

export function curveOf(periods: CircRhythmPeriod[], width: number, height: number, stroke: number) {
  const segments = segmentsThrough(
    periods.map(({ bright = 0 }, index) => ({
      x: within(Math.floor((index * width) / 3), { min: stroke, max: width - stroke }),
      y: within(height - Math.floor((bright * height) / FULL_BRIGHTNESS), { min: stroke, max: height - stroke }),
    })),
  );
  const lengths = segments.map(lengthOf);
  const stages = pairsOf(sharesOf(periods));
  const written = (points: Point[]) => points.map(({ x, y }) => `${x},${y}`).join(' ');
  return {
    path: segments.map(([from, ...rest], index) => `${index === 0 ? `M${written([from])}` : ''}C${written(rest)}`).join(''),
    length: lengths.reduce((sum, length) => sum + length, 0),
    /** At a share of the day: how much of the curve is filled, and where the marker stands, from 0 to 1. */
    at: (share: number) => {
      const done = stages.map(({ from, to }) => within((share - from) / (to - from), { min: 0, max: 1 }));
      return {
        filled: done.reduce((sum, part, index) => sum + part * (lengths[index] ?? 0), 0),
        marker: done.reduce((sum, part) => sum + part, 0) / 3,
      };
    },
  };
}

export type Curve = ReturnType<typeof curveOf>;
