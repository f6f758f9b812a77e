import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** What every build is made of. */
const appSources = [
  'src',
  'index.ts',
  'app.json',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
  'patches',
];

const filesOf = (path: string): string[] =>
  statSync(path).isDirectory() ? readdirSync(path).flatMap((name) => filesOf(join(path, name))) : [path];

function fingerprint(paths: string[]) {
  const hash = createHash('sha1');
  // These are compiled in, and Expo reads them from files as well.
  const settings = Object.keys(process.env).filter((name) => name.startsWith('EXPO_PUBLIC_'));
  for (const name of settings.sort()) hash.update(`${name}\0${process.env[name]}\0`);
  const files = paths.flatMap(filesOf).filter((file) => !/\.(test\.ts|md)$/.test(file));
  for (const file of files.sort()) hash.update(`${file}\0`).update(readFileSync(file));
  return hash.digest('hex');
}

/** Runs `build` unless `folder` was built from the same sources: the app's, and the build's `ownSources`. */
export async function buildIfChanged(what: string, folder: string, ownSources: string[], build: () => Promise<void>) {
  const stamp = `${folder}.sources`;
  const now = fingerprint([...appSources, ...readdirSync('.').filter((name) => name.startsWith('.env')), ...ownSources]);
  if (existsSync(folder) && existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return;

  console.log(`Building ${what} ...`);
  const began = Date.now();
  await build();
  writeFileSync(stamp, now);
  console.log(`Built in ${((Date.now() - began) / 1000).toFixed(1)} s.`);
}
