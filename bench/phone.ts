import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { buildSync } from 'esbuild';
import { startHome } from '../simulator/server';
import { buildOther, buildPhones, testBundleOf } from '../tools/phones';
import type { Start } from './phone/starts';
import type { Figures } from './support/figures';

const PROGRAM = 'dist/bench-phone.mjs';

const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)]!;

/**
 * A phone's start with a stored login and home, from the bundle's first byte until the Home tab is drawn. It is compared
 * with an empty app, of the navigators and one button: that proportion counts, for the milliseconds are this machine's.
 */
export default async function phone(): Promise<Figures> {
  await buildPhones('test');
  const emptyAppFile = await buildOther('bench/phone/emptyApp.tsx', 'dist/empty-app.js');
  buildSync({
    entryPoints: ['bench/phone/starts.ts'],
    outfile: PROGRAM,
    bundle: true,
    platform: 'node',
    format: 'esm',
    external: ['ws', 'yoga-layout'],
  });
  const home = await startHome({ quiet: true });
  const { stdout } = await promisify(execFile)(process.execPath, [PROGRAM, home.url, testBundleOf('android'), emptyAppFile]).finally(
    home.close,
  );
  const { app, emptyApp } = JSON.parse(stdout) as Record<'app' | 'emptyApp', Start[]>;

  const of = (starts: Start[], kind: keyof Start) => median(starts.map((start) => start[kind]));
  const whole = ({ evaluating, drawing, own }: Start) => evaluating + drawing + own;
  const time = (kind: keyof Start) =>
    ({ measured: of(app, kind), unit: 'ms', note: `the empty app: ${Math.round(of(emptyApp, kind))} ms` }) as const;
  // The budgets are a little above what these libraries allow: most of it is Reanimated, and drawing some 430 views.
  return {
    'modules evaluated before the Home tab': {
      measured: of(app, 'modules'),
      unit: 'modules',
      most: 1250,
      note: `the empty app: ${of(emptyApp, 'modules')}`,
    },
    'the Home tab is drawn': {
      // Start by start, because a busy machine slows down two that follow each other alike.
      measured: median(app.map((start, run) => whole(start) / whole(emptyApp[run]!))),
      unit: 'times the empty app',
      most: 6,
      note: `${Math.round(median(app.map(whole)))} ms of the processor`,
    },
    'of that, evaluating modules': time('evaluating'),
    'of that, drawing': time('drawing'),
    'of that, our own data and all else': time('own'),
  };
}
