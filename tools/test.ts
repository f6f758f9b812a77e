import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { chromiumPath } from './chromium';
import { buildWeb } from './web';

const startOf = (file: string, args: string[]) => [process.execPath, [`node_modules/${file}`, ...args]] as const;

/** The groups of processes that the running checks have started. */
const groups = new Set<number>();
process.on('exit', () => {
  for (const group of groups) {
    try {
      process.kill(-group);
    } catch {
      // It has just ended by itself.
    }
  }
});
const stop = () => process.exit(1);
process.on('SIGINT', stop).on('SIGTERM', stop);

async function timed(name: string, work: Promise<unknown>) {
  const began = Date.now();
  await work;
  console.log(`${name}: passed in ${Math.round((Date.now() - began) / 1000)} s`);
}

/** Runs a package's command. Its output is kept, so that it doesn't mix with others, and shown if it fails: then all others end. */
async function check(name: string, file: string, ...args: string[]) {
  const child = spawn(...startOf(file, args), { stdio: ['ignore', 'pipe', 'pipe'], detached: true });
  groups.add(child.pid!);
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (part: Buffer) => output.push(part));
  const end = once(child, 'close').then(() => {
    groups.delete(child.pid!);
    const said = Buffer.concat(output).toString();
    if (child.exitCode !== 0) {
      console.log(`${name}: failed\n\n${said}`);
      stop();
    }
    for (const line of said.split('\n')) if (line.includes('(retry x')) console.log(`Flaky: ${line.trim()}`);
  });
  await timed(name, end);
}

/** A busy machine is no reason to end red. What needs its second try is named in the output as "flaky": a fault to mend. */
const checkTests = (name: string, ...args: string[]) =>
  check(name, 'vitest/vitest.mjs', 'run', '--allowOnly=false', '--retry=1', '--slowTestThreshold=0', ...args);

/** All that has to hold before a change is merged. What takes seconds comes first, and the end-to-end tests at last. */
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
    timed('Browser build', buildWeb()),
    checkTests('Tests in Node'),
    checkTests("Phones' bundles", '--config', 'test/phones/vitest.config.mts'),
  ]);
  // They react to Ctrl+C by themselves, with a list of what they have found so far.
  process.off('SIGINT', stop).on('SIGINT', () => {});
  // The same, with the flaky ones at the end of the output.
  const args = ['test', '--retries=1', '--forbid-only', ...process.argv.slice(2)];
  const e2e = spawn(...startOf('@playwright/test/cli.js', args), { stdio: 'inherit' });
  await once(e2e, 'close');
  process.exit(e2e.exitCode ?? 1);
}

void test();
