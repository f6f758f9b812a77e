import { spawn, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { chromiumPath } from './chromium';
import { buildWeb } from './web';

const startOf = (file: string, args: string[]) => [process.execPath, [`node_modules/${file}`, ...args]] as const;

/** The groups of processes that the running checks have started. */
const groups = new Set<number>();
/** The end-to-end tests, while they run. */
let e2e: ChildProcess | undefined;
/** What the other checks report meanwhile. It is printed at the end: in a terminal the end-to-end tests rewrite their last lines. */
const held: string[] = [];

process.on('exit', () => {
  e2e?.kill();
  for (const group of groups) {
    try {
      process.kill(-group);
    } catch {
      // It has just ended by itself.
    }
  }
  for (const report of held) console.log(report);
});
process.on('SIGTERM', () => process.exit(1));
process.on('SIGINT', () => {
  // The end-to-end tests react to Ctrl+C by themselves, with a list of what they have found so far.
  if (!e2e) process.exit(1);
});

function print(report: string) {
  if (e2e) held.push(report);
  else console.log(report);
}

const passed = (name: string, began: number) => `${name}: passed in ${Math.round((Date.now() - began) / 1000)} s`;

async function build() {
  const began = Date.now();
  await buildWeb();
  print(passed('Browser build', began));
}

/** Runs a package's command. Its output is kept, so that it doesn't mix with others, and shown if it fails: then all others end, too. */
async function check(name: string, file: string, ...args: string[]) {
  const began = Date.now();
  const child = spawn(...startOf(file, args), { stdio: ['ignore', 'pipe', 'pipe'], detached: true });
  groups.add(child.pid!);
  const parts: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (part: Buffer) => parts.push(part));
  await once(child, 'close');
  groups.delete(child.pid!);
  const output = Buffer.concat(parts).toString();
  if (child.exitCode === 0) {
    const flaky = output.split('\n').flatMap((line) => (line.includes('(retry x') ? `Flaky: ${line.trim()}` : []));
    return print([passed(name, began), ...flaky].join('\n'));
  }
  print(`${name}: failed\n\n${output}`);
  process.exitCode = 1;
  if (e2e) e2e.kill('SIGINT');
  else process.exit();
}

/** A busy machine is no reason to end red. What needs its second try is named in the output as "flaky": a fault to mend. */
const checkTests = (name: string, ...args: string[]) =>
  check(name, 'vitest/vitest.mjs', 'run', '--allowOnly=false', '--retry=1', '--slowTestThreshold=0', ...args);

/** The same for the end-to-end tests, which show their output themselves, with the flaky ones at its end. */
async function checkE2e() {
  const args = ['test', '--retries=1', '--forbid-only', ...process.argv.slice(2)];
  e2e = spawn(...startOf('@playwright/test/cli.js', args), { stdio: 'inherit' });
  await once(e2e, 'close');
  // It is there already if another check has failed and ended them.
  process.exitCode ??= e2e.exitCode ?? 1;
  e2e = undefined;
  if (process.exitCode !== 0) process.exit();
}

/** All that has to hold before a change is merged. What takes seconds comes first. */
async function test() {
  // Installs it if need be, which no other step may do: it could be ended halfway.
  chromiumPath();
  await Promise.all([
    check('Types', 'typescript/bin/tsc'),
    check('Lint', 'oxlint/bin/oxlint'),
    check('Format', 'oxfmt/bin/oxfmt', '--check'),
    check('Unused code', 'knip/bin/knip.js'),
  ]);
  await Promise.all([
    // They take longest in Node. With half of the processors they leave the rest to the end-to-end tests, which needn't wait for them.
    checkTests("Phones' bundles", '--config', 'test/phones/vitest.config.mts', '--maxWorkers=50%'),
    Promise.all([build(), checkTests('Tests in Node')]).then(checkE2e),
  ]);
}

void test();
