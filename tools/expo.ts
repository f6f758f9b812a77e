import { spawn, type StdioOptions } from 'node:child_process';
import { once } from 'node:events';
import { text } from 'node:stream/consumers';

type Env = Record<string, string>;

/** In the browser the app lies under this path; `app.config.js` takes it from here. */
export const forWeb: Env = { WEB_BASE: '/phone' };

/** Starts Expo's command line, which needs no network and shall use none. */
export const startExpo = (args: string[], env: Env, stdio: StdioOptions) =>
  spawn(process.execPath, ['node_modules/expo/bin/cli', ...args], {
    stdio,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
  });

/** Runs it quietly, unless that fails: then it says why and ends this process. */
async function runExpo(args: string[], env: Env) {
  const expo = startExpo(args, env, ['ignore', 'pipe', 'pipe']);
  const [out, errors] = await Promise.all([text(expo.stdout!), text(expo.stderr!), once(expo, 'exit')]);
  if (expo.exitCode === 0) return;
  console.error(out, errors);
  process.exit(1);
}

/** Bundles the app into a folder. */
export const exportApp = (platforms: readonly ('web' | 'android' | 'ios')[], folder: string, env: Env, args: string[] = []) =>
  runExpo(['export', ...platforms.flatMap((platform) => ['--platform', platform]), '--output-dir', folder, ...args], env);

/** Bundles another app for phones, which starts with the module `entry`, into one file of JavaScript. */
export const exportModule = (entry: string, file: string, env: Env) =>
  runExpo(
    ['export:embed', '--platform', 'android', '--dev', 'false', '--minify', 'false', '--entry-file', entry, '--bundle-output', file],
    env,
  );
