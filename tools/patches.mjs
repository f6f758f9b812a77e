// Applies `patches/`, also after `npm install`.
import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, readdirSync, rmSync } from 'node:fs';

/** What the libraries are patched with. A patch that has changed fits only after its older self was taken back. */
const inUse = 'node_modules/.patches';

const patch = (folder, ...options) =>
  spawnSync(process.execPath, ['node_modules/patch-package/index.js', '--error-on-fail', '--patch-dir', folder, ...options], {
    encoding: 'utf8',
  });

let result = patch('patches');
if (result.status !== 0 && existsSync(inUse)) {
  // An upgraded library came without them.
  for (const file of readdirSync(inUse)) if (!existsSync(`patches/${file}`)) rmSync(`${inUse}/${file}`, { force: true });
  patch(inUse, '--reverse');
  result = patch('patches');
  if (result.status !== 0) {
    // Somebody may be working on a library or its patch, and needs all as it was, with patches that are too new to be in use.
    patch('patches', '--reverse');
    patch(inUse);
    patch('patches');
  }
}
if (result.status !== 0) {
  console.error(result.stdout + result.stderr);
  process.exit(1);
}
cpSync('patches', inUse, { recursive: true });
