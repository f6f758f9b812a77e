import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync, rmSync } from 'node:fs';
import { relative } from 'node:path';
import { exportApp, exportModule } from './expo';
import { buildIfChanged } from './sources';

export const phoneSystems = ['android', 'ios'] as const;
export type PhoneSystem = (typeof phoneSystems)[number];

/**
 * The settings of both builds, so that what is tested is what ships.
 * No tree shaking: it removes a variable that `nitro-core` still assigns to, and the app crashes before its first screen.
 */
const env = { NODE_ENV: 'production' };

const builds = {
  release: { folder: 'dist/phones', args: [] },
  // Node can't run Hermes bytecode. This is the JavaScript that it is compiled from, which Expo does not minify either.
  test: { folder: 'dist/phones-test', args: ['--no-bytecode', '--no-minify'] },
};
type Kind = keyof typeof builds;

/** Exports the Android and the iOS bundle unless their sources are those of the last export, and gives their folder. */
export async function buildPhones(kind: Kind) {
  const { folder, args } = builds[kind];
  await buildIfChanged("the phones' bundles", folder, ['tools/phones.ts'], async () => {
    rmSync(folder, { recursive: true, force: true });
    // The map keeps what a crash report's positions mean. Without one, the bytecode would carry that itself, a sixth of its size.
    await exportApp(phoneSystems, folder, env, ['--source-maps', ...args]);
  });
  return folder;
}

function fileOf(kind: Kind, os: PhoneSystem, ending: string) {
  const scripts = `${builds[kind].folder}/_expo/static/js/${os}`;
  return `${scripts}/${readdirSync(scripts).find((name) => name.endsWith(ending))}`;
}

export const testBundleOf = (os: PhoneSystem) => fileOf('test', os, '.js');

/** The native halves of libraries that Expo links to the app: files or folders of each. */
const linkedTo = (os: PhoneSystem) =>
  ['resolve', 'react-native-config'].flatMap((command) => {
    const answer = execFileSync(process.execPath, ['node_modules/expo/bin/autolinking', command, '--json', '--platform', os], {
      encoding: 'utf8',
    });
    return answer.match(/[^"]+node_modules[^"]+/g)!.map((path) => relative('', path));
  });

/** The paths of all that the last build brings to a phone. */
export function contentsOfPhone(kind: Kind, os: PhoneSystem) {
  const { sources } = JSON.parse(readFileSync(fileOf(kind, os, '.map'), 'utf8')) as { sources: string[] };
  return [...sources.map((source) => source.replace(/^\//, '')), ...linkedTo(os)];
}

/** Exports an app that starts with the module `entry`, with the same settings, and gives its bundle for Android. */
export async function buildOther(entry: string, file: string) {
  await buildIfChanged(entry, file, ['tools/phones.ts', entry], () => exportModule(entry, file, env));
  return file;
}
