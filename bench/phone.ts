import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { buildSync } from 'esbuild';
import { startHome } from '../simulator/server';
import type { Figures } from '../tools/figures';
import { buildOther, buildPhones, testBundleOf } from '../tools/phones';
import type { Start } from './phone/starts';

const PROGRAM = 'dist/bench-phone.mjs';

const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)]!;

/**
 * A phone's start with a stored login and home, from the bundle's first byte until the Home tab is drawn. The floor is what an app of
 * nothing but the navigators and one button takes. Its proportion counts: the milliseconds are this machine's.
 */
export default async function phone(): Promise<Figures> {
  await buildPhones('test');
  const floorFile = await buildOther('bench/phone/floor.tsx', 'dist/floor.js');
  buildSync({
    entryPoints: ['bench/phone/starts.ts'],
    outfile: PROGRAM,
    bundle: true,
    platform: 'node',
    format: 'esm',
    external: ['ws', 'yoga-layout'],
  });
  const home = await startHome({ quiet: true });
  const { stdout } = await promisify(execFile)(process.execPath, [PROGRAM, home.url, testBundleOf('android'), floorFile]).finally(
    home.close,
  );
  const { app, floor } = JSON.parse(stdout) as Record<'app' | 'floor', Start[]>;

  const of = (starts: Start[], kind: keyof Start) => median(starts.map((start) => start[kind]));
  const whole = ({ evaluating, drawing, own }: Start) => evaluating + drawing + own;
  const time = (kind: keyof Start) =>
    ({ measured: of(app, kind), unit: 'ms', note: `the floor: ${Math.round(of(floor, kind))} ms` }) as const;
  // The budgets are a little above what these libraries allow: most of it is Reanimated, and drawing some 430 views.
  return {
    'modules evaluated before the Home tab': {
      measured: of(app, 'modules'),
      unit: 'modules',
      most: 1250,
      note: `the floor: ${of(floor, 'modules')}`,
    },
    'the Home tab is drawn': {
      // Start by start, because a busy machine slows down two that follow each other alike.
      measured: median(app.map((start, run) => whole(start) / whole(floor[run]!))),
      unit: 'times the floor',
      most: 6,
      note: `${Math.round(median(app.map(whole)))} ms of the processor`,
    },
    'of that, evaluating modules': time('evaluating'),
    'of that, drawing': time('drawing'),
    'of that, our own data and all else': time('own'),
  };
}
