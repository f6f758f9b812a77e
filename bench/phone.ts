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
  const whole = (starts: Start[]) => median(starts.map(({ evaluating, drawing, own }) => evaluating + drawing + own));
  const time = (kind: keyof Start) =>
    ({ measured: of(app, kind), unit: 'ms', note: `the floor: ${Math.round(of(floor, kind))} ms` }) as const;
  return {
    'modules evaluated before the Home tab': {
      measured: of(app, 'modules'),
      unit: 'modules',
      most: 900,
      note: `the floor: ${of(floor, 'modules')}`,
    },
    'the Home tab is drawn': {
      measured: whole(app) / whole(floor),
      unit: 'times the floor',
      most: 2,
      note: `${Math.round(whole(app))} ms of the processor`,
    },
    'of that, evaluating modules': time('evaluating'),
    'of that, drawing': time('drawing'),
    'of that, our own data and all else': time('own'),
  };
}
