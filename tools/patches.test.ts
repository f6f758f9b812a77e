import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { resolve } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';

const script = resolve('tools/patches.mjs');
const patcher = resolve('node_modules/patch-package');
const lamp = 'node_modules/lamp';

/** A patch of the file `name` of the library, which says "off" unless patched. */
const patchOf = (name: string, text: string) =>
  [
    `diff --git a/${lamp}/${name} b/${lamp}/${name}`,
    `--- a/${lamp}/${name}`,
    `+++ b/${lamp}/${name}`,
    '@@ -1 +1 @@',
    '-off',
    `+${text}`,
    '',
  ].join('\n');

function makeProject() {
  const project = mkdtempSync(`${tmpdir()}/patched-`);
  onTestFinished(() => rmSync(project, { recursive: true }));
  const at = (path: string) => `${project}/${path}`;
  const install = (version: string, text = 'off') => {
    mkdirSync(at(lamp), { recursive: true });
    writeFileSync(at(`${lamp}/package.json`), JSON.stringify({ version }));
    for (const name of ['left', 'right']) writeFileSync(at(`${lamp}/${name}`), `${text}\n`);
  };
  install('1.0.0');
  writeFileSync(at('package.json'), '{}');
  symlinkSync(patcher, at('node_modules/patch-package'));

  /** What the library says once the project has these patches. */
  const start = (patches: Record<string, string>) => {
    rmSync(at('patches'), { recursive: true, force: true });
    mkdirSync(at('patches'));
    for (const [file, patch] of Object.entries(patches)) writeFileSync(at(`patches/${file}`), patch);
    execFileSync(process.execPath, [script], { cwd: project });
    return ['left', 'right'].map((name) => readFileSync(at(`${lamp}/${name}`), 'utf8').trim());
  };
  /** Somebody changes the library by hand. */
  const edit = (name: string, text: string) => writeFileSync(at(`${lamp}/${name}`), `${text}\n`);
  return { install, start, edit };
}

test('a library has the patches of the commit that is checked out, also those that changed or went', { timeout: 120_000 }, () => {
  const { start } = makeProject();
  const left = { 'lamp+1.0.0.patch': patchOf('left', 'dim') };
  const brightLeft = { 'lamp+1.0.0.patch': patchOf('left', 'bright') };
  const right = { 'lamp+1.0.0+002+right.patch': patchOf('right', 'on') };
  const both = { 'lamp+1.0.0.patch': patchOf('left', 'dim') + patchOf('right', 'on') };
  expect(start(both)).toEqual(['dim', 'on']);
  expect(start(left)).toEqual(['dim', 'off']);
  expect(start({ ...brightLeft, ...right })).toEqual(['bright', 'on']);
  expect(start(left)).toEqual(['dim', 'off']);
  expect(start({ ...brightLeft, ...right })).toEqual(['bright', 'on']);
  expect(start({})).toEqual(['off', 'off']);
});

test('whoever has changed a library and made the patch of it keeps both', { timeout: 60_000 }, () => {
  const { start, edit } = makeProject();
  start({ 'lamp+1.0.0.patch': patchOf('left', 'dim') });
  edit('right', 'on');
  expect(start({ 'lamp+1.0.0.patch': patchOf('left', 'dim') + patchOf('right', 'on') })).toEqual(['dim', 'on']);
});

test('an upgraded library keeps its own mend when our patch goes', { timeout: 60_000 }, () => {
  const { install, start } = makeProject();
  start({ 'lamp+1.0.0.patch': patchOf('left', 'on') });
  install('1.1.0', 'on');
  expect(start({})).toEqual(['on', 'on']);
});
