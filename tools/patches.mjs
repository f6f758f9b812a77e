// Applies `patches/`, also after `npm install`.
import { spawnSync } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';

/** What the libraries are patched with. A patch that has changed fits only after its older self was taken back. */
const inUse = 'node_modules/.patches';

const patch = (folder, ...options) =>
  spawnSync(process.execPath, ['node_modules/patch-package/index.js', '--error-on-fail', '--patch-dir', folder, ...options], {
    encoding: 'utf8',
  });

const filesIn = (folder) => (existsSync(folder) ? readdirSync(folder).filter((file) => file.endsWith('.patch')) : []);
const contentOf = (folder) => JSON.stringify(filesIn(folder).map((file) => [file, readFileSync(`${folder}/${file}`, 'utf8')]));

const isGone = (file) => !existsSync(`patches/${file}`);

/** Whether the library still has the version that the file's name tells, as in `@scope+name+1.2.3+002+what.patch`. */
function isCurrent(file) {
  const [name, version] = file.replace(/\.patch$/, '').split(/(?<!^@[^+]*)\+/);
  const manifest = `node_modules/${name.replace('+', '/')}/package.json`;
  return existsSync(manifest) && JSON.parse(readFileSync(manifest, 'utf8')).version === version;
}

function forget(isOld) {
  for (const file of filesIn(inUse)) if (isOld(file)) rmSync(`${inUse}/${file}`, { force: true });
}

const haveChanged = contentOf('patches') !== contentOf(inUse);
if (haveChanged) {
  // An upgraded library came without them. Taken back, one might undo the library's own mend.
  forget((file) => isGone(file) && !isCurrent(file));
  patch(inUse, '--reverse');
}
let result = patch('patches');
if (haveChanged && result.status !== 0) {
  // Somebody has edited a library and made this patch of it: all of it was there until the older patch was taken back. That returns first.
  patch(inUse);
  result = patch('patches');
}
if (result.status !== 0) {
  console.error(result.stdout + result.stderr);
  process.exit(1);
}
// Not at every start, because the packages may belong to another user.
if (haveChanged) {
  mkdirSync(inUse, { recursive: true });
  forget(isGone);
  for (const file of filesIn('patches')) copyFileSync(`patches/${file}`, `${inUse}/${file}`);
}
