/** One figure of `npm run bench`. A time's budget holds on a machine that needs `LOOP_MS` for the fixed piece of work. */
export type Figure = {
  measured: number;
  unit: 'ms' | 'KB' | 'MB' | 'frames a second' | 'redrawn' | 'requests' | 'modules' | 'times the empty app';
  /** The budget. */
  most?: number;
  least?: number;
  /** What else is worth knowing. */
  note?: string;
};

/** By what was measured. */
export type Figures = Record<string, Figure>;

const LOOP_MS = 2030;

/** How long this machine needs now for a fixed piece of work. */
export function timeLoop() {
  const start = performance.now();
  for (let i = 0, x = 1; i < 3e8; i++) x = (x * 1103515245 + 12345) | 0;
  return Math.round(performance.now() - start);
}

const shown = (value: number, unit: string) => `${value < 10 ? Number(value.toFixed(1)) : Math.round(value)} ${unit}`;

/** A line for each figure: whether it keeps its budget, what was measured, the budget, and what it is. */
export function linesOf(figures: Figures, loopMs: number) {
  return Object.entries(figures).map(([what, { measured, unit, most, least, note }]) => {
    const budget = (most ?? least ?? 0) * (unit === 'ms' ? loopMs / LOOP_MS : 1);
    const hasBudget = most !== undefined || least !== undefined;
    const isKept = most === undefined ? measured >= budget : measured <= budget;
    const result = isKept ? 'kept' : 'MISSED';
    const verdict = hasBudget ? result : '';
    const limit = verdict && `${least === undefined ? 'at most' : 'at least'} ${shown(budget, unit)}`;
    return [verdict.padEnd(7), shown(measured, unit).padEnd(23), limit.padEnd(29), what, note ? ` (${note})` : ''].join(' ');
  });
}
