import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { exportApp, forWeb } from './expo';

const sources = [
  'src',
  'public/index.html',
  'tools/chunks',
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

/** The browser builds: `everyday` for starting and walking, `release` for shipping and measuring. */
export const webFolders = { everyday: 'dist/everyday', release: 'dist/web' };

/** Where a build says which modules each of its files holds. */
export const contentsOf = (folder: string) => `${folder}.contents.json`;

const filesOf = (path: string): string[] =>
  statSync(path).isDirectory() ? readdirSync(path).flatMap((name) => filesOf(join(path, name))) : [path];

export const layOutPictures = () => void execFileSync(process.execPath, ['tools/pictures.mjs']);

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
  layOutPictures();
  const now = fingerprint();
  if (existsSync(folder) && existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return folder;

  console.log('Building the browser app ...');
  mkdirSync('dist', { recursive: true });
  const began = Date.now();
  // Made aside, so that a home which is running serves the old build until the new one is whole.
  const draft = `${folder}.${process.pid}`;
  const env = { ...forWeb, WEB_CHUNKS: contentsOf(folder) };
  if (kind === 'release') await exportApp('web', draft, { ...env, ...treeShaking });
  // After a first build few modules are left to compile, and starting more workers takes longer than they do.
  else await exportApp('web', draft, env, existsSync(folder) ? ['--max-workers', '2'] : []);
  rmSync(folder, { recursive: true, force: true });
  renameSync(draft, folder);
  writeFileSync(stamp, now);
  console.log(`Built in ${((Date.now() - began) / 1000).toFixed(1)} s.`);
  return folder;
}
