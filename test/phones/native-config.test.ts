import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { text } from 'node:stream/consumers';
import { compileModsAsync, withPlugins } from 'expo/config-plugins';
import { afterAll, beforeAll, expect, test } from 'vitest';
import addOwn from '../../app.config';
import { startExpo } from '../../tools/expo';

// What `expo prebuild` would write into the native projects, after all libraries' plugins have run.
let native: { ios: { infoPlist: Record<string, unknown> }; android: { manifest: unknown } };

beforeAll(async () => {
  const expo = startExpo(['config', '--type', 'introspect', '--json'], {}, ['ignore', 'pipe', 'inherit']);
  native = JSON.parse(await text(expo.stdout!))._internal.modResults;
});

// Expo's own project with our changes of its code.
const project = mkdtempSync(`${tmpdir()}/project-`);
afterAll(() => rmSync(project, { recursive: true }));
const mainActivity = 'android/app/src/main/java/com/helloworld/MainActivity.kt';
const mainApplication = 'android/app/src/main/java/com/helloworld/MainApplication.kt';
const styles = 'android/app/src/main/res/values/styles.xml';
const appDelegate = 'ios/HelloWorld/AppDelegate.swift';
const written = (file: string) => readFileSync(`${project}/${file}`, 'utf8');

const changeProject = () => {
  const config = addOwn({ config: { name: 'app', slug: 'app', _internal: { projectRoot: process.cwd() } } });
  // Those that change the same files.
  const libraries: [string, object][] = [
    ['expo-splash-screen', { backgroundColor: '#ffffff' }],
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
  ];
  return compileModsAsync(withPlugins(config, libraries), { projectRoot: project, platforms: ['android', 'ios'] });
};

beforeAll(async () => {
  execFileSync('tar', ['-xzf', 'node_modules/expo/template.tgz', '-C', project, '--strip-components=1', 'package/android', 'package/ios']);
  await changeProject();
});

test.each(['velquarin', 'zqv', 'zqvhomep'])('both systems hand %s links to the app', (scheme) => {
  expect(JSON.stringify(native.ios.infoPlist.CFBundleURLTypes)).toContain(`"${scheme}"`);
  expect(JSON.stringify(native.android.manifest)).toContain(`"android:scheme":"${scheme}"`);
});

test("iOS explains every permission in our words and in each language, never in a library's default", () => {
  const { locales } = addOwn({ config: { name: 'app' } });
  const reasons = Object.entries(native.ios.infoPlist).filter(([key]) => key.endsWith('UsageDescription'));
  expect(reasons.map(([key]) => key)).toContain('NSLocalNetworkUsageDescription');
  expect(reasons.filter(([, reason]) => String(reason).includes('$(PRODUCT_NAME)'))).toEqual([]);
  expect(reasons.filter(([key]) => !(key in locales.de.ios))).toEqual([]);
});

test('iOS 27 starts an app that was built with its SDK', () => {
  // Without scenes the system would end it at once.
  expect(native.ios.infoPlist.UIApplicationSceneManifest).toMatchObject({ UIApplicationSupportsMultipleScenes: false });
  expect(written(appDelegate)).toContain('ExpoReactNativeFactoryProvider');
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

test('whoever prepares the native projects twice gets our code in them once', async () => {
  const files = [mainActivity, mainApplication, styles, appDelegate];
  const first = files.map(written);
  await changeProject();
  expect(files.map(written)).toEqual(first);
});

test('Android follows a link once, and tells the app of bold texts', () => {
  expect(written(mainActivity)).toContain('intent.data = null');
  expect(written(mainActivity)).toContain('override fun getLaunchOptions');
});

test('Android ends the start picture, also when the user had left the app before', () => {
  // Takes back what Expo has just set up.
  expect(written(mainActivity)).toMatch(/registerOnActivity\(this\)[^]*clearOnExitAnimationListener\(\)[^]*super\.onCreate\(null\)/);
});

test("Android breaks a text's lines where React Native has measured them", () => {
  expect(written(styles)).toMatch(/name="AppTheme"[^]*?"android:useBoundsForWidth"[^>]*>false<[^]*?<\/style>/);
});

test("our own way to connect on Android finds what it needs of React Native's", () => {
  const calls = [...written(mainApplication).matchAll(/^ .*\b(com\.facebook\.[\w.]+)\.(\w+)[( ]/gm)];
  expect(calls).not.toEqual([]);
  for (const [, owner, name] of calls) {
    const source = `node_modules/react-native/ReactAndroid/src/main/java/${owner!.replaceAll('.', '/')}.kt`;
    expect(readFileSync(source, 'utf8')).toContain(`public fun ${name}(`);
  }
});

test('an iPhone keeps no answers in a file, from the first request on', () => {
  expect(written(appDelegate)).toMatch(/URLCache\.shared\.diskCapacity = 0[^]*ExpoReactNativeFactory\(/);
});

test("on an iPhone a web page's own dialogs say whose they are, as they do on Android", () => {
  const source = readFileSync('node_modules/react-native-webview/apple/RNCWebViewImpl.m', 'utf8');
  const titles = [...source.matchAll(/alertControllerWithTitle:(\S+) message/g)].map(([, title]) => title);
  expect(new Set(titles)).toEqual(new Set(['frame.securityOrigin.host']));
});
