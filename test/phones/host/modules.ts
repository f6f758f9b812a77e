import { getRandomValues } from 'node:crypto';
import { version as nitroVersion } from 'react-native-nitro-modules/package.json';
import app from '../../../app.json';
import type { PhoneSystem } from '../../../tools/phones';
import { copyInto, stubModule, type Callback, type Engine } from './engine';
import type { Hardware } from './hardware';
import type { Timers } from './timers';

const addListener = () => ({ remove() {} });

// How files of these types begin, in base64.
const HEIC = 'AAAAGGZ0eXBoZWlj';
const JPEG = '/9j/4AAQSkZJRgAB';

/** MMKV's store. As on a phone, its methods fail when they are called without it. */
class Store extends Map<string, string> {
  getString(key: string) {
    return this.get(key);
  }
  remove(key: string) {
    return this.delete(key);
  }
  getAllKeys() {
    return [...this.keys()];
  }
  checkContentChanged() {}
}

/** Knows every sound at once, and plays it without an end. `remove` only strikes a player off the library's list. */
const playerIn = ({ sounding }: Hardware) =>
  class AudioPlayer {
    isLoaded = true;
    currentTime = 0;
    duration = 75;
    addListener = addListener;
    replace() {}
    setPlaybackRate() {}
    play() {
      sounding.add(this);
    }
    pause() {
      sounding.delete(this);
    }
    remove() {}
    release() {
      sounding.delete(this);
    }
  };

/** An iPhone knows one length, that of an incoming call. */
const IPHONE_BUZZ_MS = 400;

/**
 * Installs the native modules of React Native and the libraries, with those of `own` that have a file to themselves.
 * A module that isn't here is missing, as are the native host's bridges.
 */
export function installModules(os: PhoneSystem, js: Engine, timers: Timers, hardware: Hardware, own: { native: object; expo: object }) {
  const withConstants = (constants: object) => stubModule({ getConstants: () => copyInto(js, constants), addListener });
  /** Modules that accept any call and do nothing. */
  const idle = (names: string) => Object.fromEntries(names.split(/\s+/).map((name) => [name, withConstants({})]));
  const { secrets, screen, felt, wakeLocks } = hardware;
  const { window, insets } = screen;
  const askForCamera = () => (hardware.hasCamera = hardware.grantsCamera);
  const announceForAccessibility = (text: string) => void hardware.announced.push(text);
  const isCamera = (permission: string) => permission === 'android.permission.CAMERA';

  // An animation ends at once, unless it is endless.
  const animated = stubModule({
    startAnimatingNode(_id: number, _tag: number, { iterations, toValue }: { iterations: number; toValue: number }, onEnd: Callback) {
      if (iterations !== -1) timers.after(() => onEnd({ finished: true, value: toValue }));
    },
  });

  const photo = (base64: string) =>
    copyInto(js, { canceled: false, assets: [{ uri: 'file:///cache/1.heic', fileName: 'IMG_1.heic', width: 9, height: 9, base64 }] });

  js._REANIMATED_IS_REDUCED_MOTION = hardware.reduceMotion;

  js.nativeModuleProxy = {
    ...idle(`ExceptionsManager Networking ImageLoader DeviceEventManager RNCWebViewModule RNSVGRenderableModule RNSVGSvgViewModule
      KeyboardObserver SoundManager NativeReactNativeFeatureFlagsCxx`),
    AccessibilityInfo: stubModule({ announceForAccessibility }),
    AccessibilityManager: stubModule({ announceForAccessibility, announceForAccessibilityWithOptions: announceForAccessibility }),
    SourceCode: withConstants({ scriptURL: 'file:///app/index.bundle' }),
    PlatformConstants: withConstants({ Version: 36, osVersion: '26.0', reactNativeVersion: { major: 0, minor: 86, patch: 3 } }),
    DeviceInfo: withConstants({ Dimensions: { window, screen: window } }),
    RNCSafeAreaContext: withConstants({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...window } } }),
    StatusBarManager: stubModule({
      getConstants: () => copyInto(js, { HEIGHT: insets.top }),
      setStyle: (style: string) => (hardware.signs.status = style),
    }),
    AppState: withConstants({ initialAppState: 'active' }),
    Vibration: { vibrate: (ms: number) => felt.push(os === 'ios' ? IPHONE_BUZZ_MS : ms) },
    Appearance: stubModule({
      getColorScheme: () => (hardware.theme === 'unspecified' ? 'dark' : hardware.theme),
      setColorScheme: (theme: string) => (hardware.theme = theme),
    }),
    IntentAndroid: stubModule({ getInitialURL: async () => null }),
    LinkingManager: stubModule({ getInitialURL: async () => null }),
    PermissionsAndroid: {
      checkPermission: async (permission: string) => !isCamera(permission) || hardware.hasCamera,
      async requestPermission(permission: string) {
        hardware.onQuestion();
        return !isCamera(permission) || askForCamera() ? 'granted' : 'denied';
      },
    },
    RNCNetInfo: stubModule({ getCurrentState: async () => copyInto(js, hardware.network) }),
    NativeMicrotasksCxx: { queueMicrotask: (work: Callback) => queueMicrotask(() => timers.guard(work)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work: Callback) => timers.after(() => work({ didTimeout: false, timeRemaining: () => 50 })),
      cancelIdleCallback: timers.clear,
    },
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    ...own.native,
    ...hardware.bridges,
  };

  function createMMKV({ id }: { id: string }) {
    const store = new Store(hardware.stores.get(id));
    hardware.stores.set(id, store);
    return store;
  }
  js.NitroModulesProxy = stubModule({ version: nitroVersion, createHybridObject: () => stubModule({ createMMKV }) });

  js.expo = stubModule({
    // Expo's views have those of the camera.
    getViewConfig: () => ({
      validAttributes: { barcodeScannerSettings: true },
      directEventTypes: { topBarcodeScanned: { registrationName: 'onBarcodeScanned' } },
    }),
    modules: {
      ...idle(`ExpoImage ExpoCryptoAES ExpoSplashScreen ExpoAppleAuthentication FileSystem ExpoMediaLibrary ExpoMediaLibraryNext
        ExpoDocumentPicker`),
      ExpoApplication: { applicationId: app.expo.android.package, nativeApplicationVersion: app.expo.version },
      ExponentConstants: {},
      ExpoAsset: { downloadAsync: async (url: string) => url },
      ExpoAudio: stubModule({ AudioPlayer: playerIn(hardware), setAudioModeAsync: async () => {} }),
      ExpoCamera: stubModule({
        addListener,
        getCameraPermissionsAsync: async () => ({ granted: hardware.hasCamera }),
        requestCameraPermissionsAsync: async () => ({ granted: askForCamera() }),
      }),
      ExpoCrypto: { getRandomValues },
      ExpoFontLoader: stubModule(),
      ExponentImagePicker: {
        // An album holds HEIC. Android hands it on as it is unless a lower quality is asked for, and both keep its name.
        launchImageLibraryAsync: async ({ quality }: { quality: number }) => photo(os === 'android' && quality === 1 ? HEIC : JPEG),
        async getPendingResultAsync() {
          if (!hardware.keepsPhoto) return null;
          hardware.keepsPhoto = false;
          return photo(JPEG);
        },
      },
      ExpoHaptics: { impactAsync: async () => felt.push('tap') },
      ExpoKeepAwake: {
        activate: async (tag: string) => wakeLocks.add(tag),
        deactivate: async (tag: string) => wakeLocks.delete(tag),
      },
      ExpoLocalization: {
        addListener,
        getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }],
        getCalendars: () => [{ timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone }],
      },
      ExpoNavigationBar: { setStyle: async (style: string) => void (hardware.signs.buttons = style) },
      ExpoSecureStore: {
        getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
        setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
        deleteValueWithKeyAsync: async (key: string) => secrets.delete(key),
      },
      ExpoSharing: { shareAsync: async (uri: string) => void hardware.shared.push(uri) },
      ...own.expo,
    },
  });
}
