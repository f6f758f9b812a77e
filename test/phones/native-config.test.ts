import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { text } from 'node:stream/consumers';
import { compileModsAsync } from 'expo/config-plugins';
import { beforeAll, expect, onTestFinished, test } from 'vitest';
import addOwn from '../../app.config';
import { startExpo } from '../../tools/expo';

// What `expo prebuild` would write into the native projects, after all libraries' plugins have run.
let native: { ios: { infoPlist: Record<string, unknown> }; android: { manifest: unknown } };

beforeAll(async () => {
  const expo = startExpo(['config', '--type', 'introspect', '--json'], {}, ['ignore', 'pipe', 'inherit']);
  native = JSON.parse(await text(expo.stdout!))._internal.modResults;
});

test.each(['velquarin', 'zqv', 'zqvhomep'])('both systems hand %s links to the app', (scheme) => {
  expect(JSON.stringify(native.ios.infoPlist.CFBundleURLTypes)).toContain(`"${scheme}"`);
  expect(JSON.stringify(native.android.manifest)).toContain(`"android:scheme":"${scheme}"`);
});

test("iOS explains every permission in our words, never in a library's default", () => {
  const reasons = Object.entries(native.ios.infoPlist).filter(([key]) => key.endsWith('UsageDescription'));
  expect(reasons.map(([key]) => key)).toContain('NSLocalNetworkUsageDescription');
  expect(reasons.filter(([, reason]) => String(reason).includes('$(PRODUCT_NAME)'))).toEqual([]);
});

test('iOS loads pictures and pages over plain http, inside the home and outside', () => {
  // Any other exception beside it would switch this one off.
  expect(native.ios.infoPlist.NSAppTransportSecurity).toEqual({ NSAllowsArbitraryLoads: true });
});

test('Android asks for what the app uses, and neither for the photos, which the picker makes needless, nor to draw over other apps', () => {
  const { manifest } = native.android.manifest as { manifest: { 'uses-permission': { $: Record<string, string> }[] } };
  const asked = manifest['uses-permission'].filter(({ $ }) => $['tools:node'] !== 'remove').map(({ $ }) => $['android:name']);
  expect(new Set(asked.map((name) => name?.replace('android.permission.', '')))).toEqual(
    new Set([
      'CAMERA',
      'INTERNET',
      'MODIFY_AUDIO_SETTINGS',
      'READ_PHONE_STATE',
      'RECORD_AUDIO',
      'VIBRATE',
      // On old versions of Android, to save a picture.
      'READ_EXTERNAL_STORAGE',
      'WRITE_EXTERNAL_STORAGE',
    ]),
  );
});

test('Android keeps an open form when texts get another size or a keyboard is connected', () => {
  expect(JSON.stringify(native.android.manifest)).toMatch(/"android:configChanges":"[^"]*\bfontScale\b[^"]*\bnavigation\b/);
});

test("the Kotlin that is added to Expo's finds its place there once, and what it calls", async () => {
  const project = mkdtempSync(`${tmpdir()}/project-`);
  onTestFinished(() => rmSync(project, { recursive: true }));
  execFileSync('tar', ['-xzf', 'node_modules/expo/template.tgz', '-C', project, '--strip-components=1', 'package/android']);
  const build = () => compileModsAsync(addOwn({ config: { name: 'app', slug: 'app' } }), { projectRoot: project, platforms: ['android'] });
  await build();
  const kotlin = (name: string) => readFileSync(`${project}/android/app/src/main/java/com/helloworld/${name}.kt`, 'utf8');

  const files = ['MainActivity', 'MainApplication'].map(kotlin);
  // Whoever doesn't start with a clean project gets it once all the same.
  await build();
  expect(['MainActivity', 'MainApplication'].map(kotlin)).toEqual(files);

  expect(kotlin('MainActivity')).toContain('intent.data = null');
  expect(kotlin('MainActivity')).toContain('override fun getLaunchOptions');
  const calls = [...kotlin('MainApplication').matchAll(/^ .*\b(com\.facebook\.[\w.]+)\.(\w+)[( ]/gm)];
  expect(calls).not.toEqual([]);
  for (const [, owner, name] of calls) {
    const source = `node_modules/react-native/ReactAndroid/src/main/java/${owner!.replaceAll('.', '/')}.kt`;
    expect(readFileSync(source, 'utf8')).toContain(`public fun ${name}(`);
  }
});
