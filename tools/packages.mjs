// Installs the packages when they are missing or outdated, and patches them. It runs before any is there, so it uses Node alone.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

// The range is that of the strictest libraries. npm itself only warns, and the build would fail later, with a riddle.
const { node: current } = process.versions;
const { node: accepted } = JSON.parse(readFileSync('package.json', 'utf8')).engines;
const isAccepted = accepted.split(' || ').some((range) => {
  const least = range.replace(/^\D+/, '');
  const isSameMajor = parseInt(current) === parseInt(least);
  return (isSameMajor || range.startsWith('>=')) && current.localeCompare(least, 'en', { numeric: true }) >= 0;
});
if (!isAccepted) {
  console.error(`Velquarin needs Node.js ${accepted}; this is ${current}.`);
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
  if (status !== 0) process.exit(status ?? 1);
}

// `npm install` does this, too, but not where scripts are switched off.
await import('./patches.mjs');
