import { readdirSync, rmSync } from 'node:fs';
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
  // The map keeps what a crash report's positions mean. Without one, the bytecode would carry that itself, a sixth of its size.
  release: { folder: 'dist/phones', args: ['--source-maps'] },
  // Node can't run Hermes bytecode. This is the JavaScript that it is compiled from, which Expo does not minify either.
  test: { folder: 'dist/phones-test', args: ['--no-bytecode', '--no-minify'] },
};

/** Exports the Android and the iOS bundle unless their sources are those of the last export, and gives their folder. */
export async function buildPhones(kind: keyof typeof builds) {
  const { folder, args } = builds[kind];
  await buildIfChanged("the phones' bundles", folder, ['tools/phones.ts'], async () => {
    rmSync(folder, { recursive: true, force: true });
    await exportApp(phoneSystems, folder, env, args);
  });
  return folder;
}

export function testBundleOf(os: PhoneSystem) {
  const scripts = `${builds.test.folder}/_expo/static/js/${os}`;
  return `${scripts}/${readdirSync(scripts).find((name) => name.endsWith('.js'))}`;
}

/** Exports an app that starts with the module `entry`, with the same settings, and gives its bundle for Android. */
export async function buildOther(entry: string, file: string) {
  await buildIfChanged(entry, file, ['tools/phones.ts', entry], () => exportModule(entry, file, env));
  return file;
}
