import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { exportApp, forWeb } from './expo';

const sources = [
  'src',
  'public',
  'index.ts',
  'app.json',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
];

/** They take 7 % off the start, but make every export as slow as a first one. */
export const treeShaking = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' };

/** The browser builds: `everyday` for starting and walking, `release` for shipping and measuring, `mapped` the same with source maps. */
export const webFolders = { everyday: 'dist/everyday', release: 'dist/web', mapped: 'dist/mapped' };

const filesOf = (path: string): string[] =>
  statSync(path).isDirectory() ? readdirSync(path).flatMap((name) => filesOf(join(path, name))) : [path];

function fingerprint() {
  const hash = createHash('sha1');
  const files = sources.flatMap(filesOf).filter((file) => !/\.(test\.ts|md)$/.test(file));
  for (const file of files.sort()) hash.update(`${file}\0`).update(readFileSync(file));
  return hash.digest('hex');
}

/** Builds the browser app unless its sources are those of the last build, and gives its folder. */
export async function buildWeb(kind: keyof typeof webFolders = 'everyday') {
  const folder = webFolders[kind];
  const stamp = `${folder}.sources`;
  const now = fingerprint();
  if (existsSync(folder) && existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return folder;

  console.log('Building the browser app ...');
  const began = Date.now();
  // Made aside, so that a home which is running serves the old build until the new one is whole.
  const draft = `${folder}.${process.pid}`;
  if (kind !== 'everyday') await exportApp('web', draft, { ...forWeb, ...treeShaking }, kind === 'mapped' ? ['--source-maps'] : []);
  // After a first build few modules are left to compile, and starting more workers takes longer than they do.
  else await exportApp('web', draft, forWeb, existsSync(folder) ? ['--max-workers', '2'] : []);
  rmSync(folder, { recursive: true, force: true });
  renameSync(draft, folder);
  writeFileSync(stamp, now);
  console.log(`Built in ${((Date.now() - began) / 1000).toFixed(1)} s.`);
  return folder;
}
