// Installs the packages when they are missing or outdated. It runs before any is there, so it uses Node alone.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Velquarin needs Node.js 20.19 or later; this is ${process.versions.node}.`);
  process.exit(1);
}

const packagesOf = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});
const installed = packagesOf('node_modules/.package-lock.json');

// By version, not by the files' dates: a checkout or a copied folder is no reason to install. Optional ones may be for other machines.
const isThere = ([path, { version, optional }]) =>
  !path || (installed[path] && existsSync(path) ? installed[path].version === version : optional);

if (!Object.entries(packagesOf('package-lock.json')).every(isThere)) {
  console.log('Installing packages ...');
  const { status } = spawnSync('npm install --include=dev --no-save --no-audit --no-fund', { shell: true, stdio: 'inherit' });
  process.exit(status ?? 1);
}
