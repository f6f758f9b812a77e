import { NativeModules } from 'react-native';
import type { LaunchData } from '#/partner/loader/launchData';
import type { NativeDevice } from '#/screen/Clouds/cameras/cameras';
import type { WidgetKind, WidgetRecord } from '#/screen/Widgets/config';
import type { IntercomUnit } from '#/service/akuvox';
import type {
  HomeKitBridgeEntry,
  HomeKitDevices,
  HomeKitHome,
  HomeKitHomeDetail,
  HomeKitSceneEntry,
  HomeKitScenes,
  HomeKitStructure,
  HomeKitSyncResult,
} from './homeKit';
import type { WeChatPage, WeChatPayment } from './wechat';

/** JSON text. */
type Json<_Content> = string;

/** `global` is "0" for an account in China, and "1" elsewhere. `channel` counts from "1". */
type CameraAccess = [appKey: string, global: string, token: string, homeId: string, deviceId: string, serialNo: string, channel: string];
/** The user is shown the message. */
type CameraAnswers = [done: () => void, fail: (code: unknown, message?: string) => void];

/** An address may have a port. What the service doesn't know is empty. */
type SipLogin = [user: string, displayName: string, password: string, server: string];
type Done = [done: () => void, fail: () => void];

type SpeechCall = (done: () => void, fail: () => void) => void;

/** Without line breaks: Android's `Base64` adds them unless it is told `NO_WRAP`. */
export type Base64 = string;

/** The rate is in Hz, the bit rate in bits per second, and the source a number of Android's `MediaRecorder.AudioSource`. */
export type AndroidRecording = {
  SampleRate: number;
  Channels: number;
  AudioQuality: 'High';
  AudioEncoding: 'aac';
  OutputFormat: 'mpeg_4';
  MeteringEnabled: boolean;
  MeasurementMode: boolean;
  AudioEncodingBitRate: number;
  IncludeBase64: boolean;
  AudioSource: number;
};

export type IosRecording = [
  sampleRate: number,
  channels: number,
  quality: 'High',
  encoding: 'aac',
  meteringEnabled: boolean,
  measurementMode: boolean,
  includeBase64: boolean,
];

/**
 * What the native side may offer, by name. A platform can lack a bridge, and a bridge an operation. Of two callbacks one is called, once.
 * A method takes exactly these arguments: React Native refuses a call with more, and Android one with fewer.
 * What the bridges send by themselves is in `nativeEvents.ts`.
 */
export type Bridges = {
  LoginBridge: {
    /**
     * These three come at each start and change, and are empty after a sign-out. With them the host does without the app what widgets and
     * Siri ask for: `getConfig` in `core/request/client` has the headers of a request, and `core/channel/cloud` runs a scene.
     */
    saveToken?: (token: string) => void;
    saveMemberId?: (memberId: string) => void;
    saveHomeId?: (homeId: string) => void;
    /**
     * "1" is light, "2" dark, "3" as the phone is. Without this and `saveThemeMode` the app keeps the theme itself. A host that keeps it
     * starts the window `Main` with `isDark` (`launch.ts`), and not Expo's `main`.
     */
    getThemeMode?: (answer: (error: unknown, mode?: string) => void, fail: (error: unknown) => void) => void;
    saveThemeMode?: (mode: string) => void;
    /** iOS. Asked before `PushModule.init`. It answers once Apple has given the token, however late: without one no message comes. */
    getApnsToken?: (answer: (error: unknown, token?: string) => void, fail: (error: unknown) => void) => void;
  };
  /**
   * Android. All are asked at each start and sign-in. Each vendor's push service that the phone has answers with an event of its own, and
   * again when its token changes. The app listens to `PushMsg` from then on: a message that starts the app comes as the link that opens it,
   * `zqvhomep://com.velquarin.home.push/main?page=device/info&dId=5`.
   */
  PushBridge: Partial<Record<`get${'Hw' | 'XiaoMi' | 'Oppo' | 'Vivo' | 'Honor'}Token`, () => void>>;
  /**
   * iOS. Once started, it sends `NotificationEvent` and `PushMsg`, also for the notification that launched the app. `init` comes at each
   * start and sign-in, and sends that one only once.
   */
  PushModule: { init?: () => void; setBadge?: (counts: { badge: number; appBadge: number }) => void };
  /** The simulated phone's stand-in for React Native's module of this name. */
  Linking: { getInitialURL?: () => Promise<string | undefined> };
  /**
   * The second window is `DeviceConfigActivity`, started with `LaunchProps` (`launch.ts`): it sets up a widget if `pageName` is
   * "widgetConfigure", and else shows the settings of a device.
   */
  ActivityBridge: {
    /** The service's address, for requests of the host's own. It comes at each start, and when the user changes to the test system. */
    changeTest?: (address: string) => void;
    /** The service asks for the native log of the last so many milliseconds. How it takes that isn't in this project. */
    uploadLog?: (milliseconds: string) => void;
    /** From the second window, which then ends: nobody is signed in. */
    openMainActivity?: () => void;
    /** Ends the second window if it sets up a widget: "1" saved, "0" not. */
    finishWidgetConfigureActivity?: (result: '0' | '1') => void;
    /** Ends it otherwise. */
    finishDoorAccessConfigActivity?: (result: '0' | '1') => void;
  };
  /**
   * Searches the home network for local hosts until it is stopped; each answers with the event `hostSearch`. What is sent there is the hosts'
   * own protocol and not in this project.
   */
  HostBridge: {
    /** `now` is in seconds since 1970. It comes again while a search runs, and whenever the app returns from the background. */
    startGetHostIp?: (appId: string, phoneId: string, appVersion: string, now: number, done: () => void, fail: () => void) => void;
    /** Also comes while none runs. */
    stopGetHostIp?: () => void;
    /** iOS. The phone is in another Wi-Fi, where sockets of the last one are dead. A start follows if there is something to search for. */
    resetSocket?: () => void;
  };
  /**
   * A search of a few seconds. On iOS each player answers with the event `sonosSearch`. Android looks for one player, such as
   * "RINCON_48A6B8D2E1F001400", and calls back with its address. Searches for several can run at a time.
   */
  SonosBridge: { searchSonos?: (...given: [all: '1'] | [playerId: string, found: (ip?: string | null) => void]) => void };
  /**
   * While captured, the volume keys send the event `volumeKey` instead of changing the phone's own volume; a held key repeats it. The app lets
   * go of them whenever it isn't in front.
   */
  VolumeKeyBridge: { capture?: (captured: boolean) => void };
  /**
   * Records into a new file, with the events `recordingProgress` and, within 5 s of `stopRecording`, `recordingFinished`. The paths are
   * constants, of a folder for the app's files.
   */
  AudioBridge: {
    /** Android. */
    DocumentDirectoryPath?: string;
    /** iOS. */
    NSDocumentDirectoryPath?: string;
    prepareRecordingAtPath: (path: string, ...settings: [android: AndroidRecording] | IosRecording) => Promise<unknown>;
    startRecording: () => Promise<unknown>;
    stopRecording: () => Promise<unknown>;
    /** iOS. Never called, but without it the app doesn't call `requestAuthorization` either. */
    checkAuthorizationStatus?: () => Promise<string>;
    /** iOS. Asks the user for the microphone if need be, and resolves with whether it may be used. It comes before each recording. */
    requestAuthorization?: () => Promise<boolean>;
  };
  /** Null if the user leaves without a file, in whatever way. */
  FilePickerBridge: { pickAudioFile: () => Promise<{ fileName?: string; fileExtension?: string; base64: Base64 } | null> };
  /**
   * Records and recognises speech. The vendor's keys and the language are the module's. `init` comes whenever a page to speak to opens. `start`
   * fails if the microphone can't be used, for which it asks the user on iOS. After `stop` the result comes as the event `speakStatus`, after
   * `cancel` nothing.
   */
  BaiduSDKBridge: Partial<Record<'init' | 'start' | 'stop' | 'cancel', SpeechCall>>;
  /**
   * Holds one link at a time, and reports with the events `BLEScanResult`, `BLEConnect` and `BLEMsg`. Only `core/bluetooth` calls it.
   * How a message travels over the air, and how a phone proves itself to a device, is the devices' own protocol and not in this project.
   *
   * Names are those that devices advertise now, such as "VQ_A1000001_0" (`core/bluetooth/names`). What a phone remembers may be older.
   */
  BLEBridge: {
    /** False also while the user hasn't allowed Bluetooth. An iPhone knows neither at once: the answer waits for its first state. */
    isBluetoothEnabled: () => Promise<unknown>;
    /** Android. Asks the user for what is missing, and resolves after the answer. */
    enableBluetooth: () => Promise<unknown>;
    /** Reports each advertisement, also of devices that it has reported before. It may be called again while a scan runs. */
    startScan: () => unknown;
    /** Until then a scan goes on, also while there is a link. In the background the module may pause it. */
    stopScan: () => unknown;
    /** The code is 0 if the current scan has seen the device. */
    checkDeviceScaned: (name: string) => Promise<{ code?: number | string } | undefined>;
    /** In dBm, by name. Asked every 3 s. */
    getAllDevicesRssi: () => Promise<Record<string, number> | undefined>;
    /**
     * The name may lack the device's state, as in "VQ_A1000001". Called again every 4 s until `BLEConnect` reports a link or a failure: an
     * attempt that is under way goes on. Within 30 s a `BLEMsg` with `OAuthResult` has to say that the device accepts the phone.
     */
    connect: (name: string) => unknown;
    checkConnected: () => Promise<unknown>;
    disConnect: () => unknown;
    /** `cmd` is a `BLEMsgCmd`. Rejects if the message can't be sent: the app then stops waiting for an answer. */
    sendText: (cmd: number, frameFlag: 0 | 1, hex: string, one: 1) => unknown;
    setOTAUrl: (url: string, zero: 0, yes: true) => unknown;
    startOTANew: (url: string, zero: 0, yes: true) => unknown;
  };
  /** iOS. Apple Home. The user is shown an error's message. Only `platform/homeKit` calls it. */
  HomeKitBridge: {
    /** The first call of this or `getHomeList` makes iOS ask the user. Both wait for the answer; after a refusal there are no homes. */
    checkAuthStatus: () => Promise<boolean>;
    getHomeList: () => Promise<HomeKitHome[]>;
    getHomeStructure: (homeId: string) => Promise<HomeKitHomeDetail>;
    cleanupEmptyRoomsAndZones: (homeId: string) => Promise<HomeKitSyncResult>;
    /** Only those that can run the app's scenes. */
    getBridges: (homeId: string) => Promise<HomeKitBridgeEntry[]>;
    getSceneList: (homeId: string) => Promise<HomeKitSceneEntry[]>;
    /** With `floorPrefix` a room is called "Upstairs Bathroom". */
    syncHomeStruct: (homeId: string, structure: Json<HomeKitStructure>, floorPrefix: boolean) => Promise<HomeKitSyncResult>;
    /** Renames accessories and moves them to their rooms. */
    syncDevice: (homeId: string, devices: Json<HomeKitDevices>) => Promise<HomeKitSyncResult>;
    syncScene: (homeId: string, scenes: Json<HomeKitScenes>) => Promise<HomeKitSyncResult>;
  };
  /**
   * iOS. The host also brings Apple's "Add to Siri" button as the view `SiriIOSBtn`, with the properties in `SiriButton.tsx`. It only
   * reports a press: the app then calls this. What the user says to Siri later runs the scene without the app.
   */
  SiriBridge: { presentShortcut?: (sceneId: string, sceneName: string) => unknown };
  /** iOS. The name of the Wi-Fi that the phone is in, or null. Apple sets conditions for telling it, and the module sees to them. */
  WifiInfoBridge: { getCurrentSSID?: () => Promise<string | null> };
  /**
   * Android. The host draws the widgets. To set one up, it starts the window `DeviceConfigActivity` with `pageName` "widgetConfigure", the
   * `appWidgetId` and its kind as `widgetType`. A tap on a device opens `zqv://widget/device?dId=5&hId=2001`.
   */
  WidgetBridge: {
    /** Null for a new widget. */
    getWidgetConfig?: (widgetId: number, kind: WidgetKind) => Promise<Json<WidgetRecord> | null>;
    /** Resolves with whether it is stored. The window then ends with "1". */
    updateWidgetConfig?: (widgetId: number, kind: WidgetKind, config: Json<WidgetRecord>) => Promise<boolean>;
    /** As with `LoginBridge`. */
    updateWidgetLoginState?: (token: string, memberId: string) => Promise<boolean>;
  };
  /**
   * The host registers with an id of its own, which the service has to get as `EXPO_PUBLIC_WECHAT_APP_ID`. A promise rejects if WeChat can't
   * be opened. If the user declines, it may reject or resolve. If they come back without WeChat's buttons, it may stay open.
   */
  WeChatBridge: {
    /** At each start of the main window. */
    registerApp?: () => void;
    isWXAppInstalled?: () => Promise<boolean>;
    shareToSession?: (page: WeChatPage) => Promise<unknown>;
    shareToTimeline?: (page: WeChatPage) => Promise<unknown>;
    /** Without a `code` the user has declined. */
    sendAuthRequest?: (scope: string, state: string) => Promise<{ code?: string; state?: string }>;
    /** Opens WeChat's payment sheet. The error code is 0 once the user has paid. It rejects only if nothing can have been charged. */
    pay?: (request: WeChatPayment) => Promise<{ errCode?: number } | undefined>;
  };
  /** The camera cloud's own pages, above the app. They ask for the microphone themselves. */
  YsBridge: {
    initLib?: (appKey: string, global: string) => void;
    setAccessToken?: (token: string, global: string) => void;
    /** Follows these two. `page` counts from "0". The devices are JSON text on Android, and a list on iOS. */
    getDeviceList?: (
      global: string,
      page: string,
      pageSize: string,
      done: (unused: unknown, devices: Json<NativeDevice[]> | NativeDevice[]) => void,
      fail: (message?: string) => void,
    ) => void;
    /** The preview ends after `limitSecs`. */
    initLibAndTokenAndPreview?: (...given: [...CameraAccess, name: string, limitSecs: string, ...CameraAnswers]) => void;
    /** With `canOpenDoor` "1" the user can open the door there. */
    initLibAndTokenAndOpenTalk?: (
      ...given: [...CameraAccess, canOpenDoor: string, openType: string, name: string, ...CameraAnswers]
    ) => void;
  };
  /**
   * Calls with the home's intercom, also those that come in. They have pages of their own, which ask for the microphone, tell the user what
   * failed, and open the door by `/akuvox/openDoor`.
   */
  AkuvoxBridge: {
    /** At each start and change of the home, in place of the account before. The first form is Android's, the second that of iOS. */
    setSIPAccount?: (
      ...given:
        | [...SipLogin, rtspServer: string, ...Done]
        | [...SipLogin, serverIpv6: string, rtspServer: string, rtspServerIpv6: string, transport: string | number, ...Done]
    ) => void;
    /**
     * At each sign-out. On Android also whenever the app is no longer in front, and so as soon as the page of a call covers it. A running
     * call has to go on.
     */
    quitSIPAccount?: (...answers: Done) => void;
    /** Android. The app is in front again, and needs the last account. */
    reConnectSIPAccount?: (...answers: Done) => void;
    /** The video of an outdoor station, with the same two forms. */
    gotoMonitor?: (...given: [deviceId: string, unit: Json<IntercomUnit>, ...Done] | [homeId: string, deviceId: string, ...Done]) => void;
    /** Android. Until it rings there, or can't, the app is blocked. The user is shown the error. */
    makeCall?: (sip: string, location: string, done: () => void, fail: (error?: string) => void) => void;
    /** iOS. */
    call?: (homeId: string, sip: string, ...answers: Done) => void;
  };
  /** Loads partners' panels. In the browser `partner/loader/native.web.tsx` runs the sample panel instead. */
  BundleModule: {
    /** Runs nothing. It tells where the bytes came from after all redirects, their digest as hexadecimal text, and where they lie. */
    download: (panelId: string, url: string) => Promise<{ url: string; sha256: string; file: string }>;
    /**
     * Runs the file in the app's own JavaScript, for instance by React Native's `registerSegment`, where it registers a component under the
     * panel's id. Shows that above the app, clear of the status bar, with `launchData` as its properties, and then resolves.
     */
    start: (panelId: string, entry: string, file: string, launchData: LaunchData) => Promise<void>;
    /** Synchronous: the `deviceId` of the open panel's `launchData`, from `start` on. Undefined while none is open. */
    getBundleDeviceId: () => string | undefined;
    /** Closes the open panel, if there is one: it also comes at each change of the home. */
    navigateBack: () => void;
  };
  /** What partners' panels call on the native side. */
  NativeModule: {
    /** From then on that device's values arrive as the event `subDeviceFunChange`. The host hears them on a push channel of its own. */
    listenToDevice?: (deviceId: string) => void;
    /** For a panel that runs without the app, while it is developed. */
    sendDeviceSocket?: (deviceId: string, funNo: string, funVal: string) => void;
    /** `quality` is a percentage. Resolves with a JPEG. */
    compressImageByQuality?: (url: string, quality: number) => Promise<Base64 | undefined>;
    /** The same as `navigateBack`. */
    exitDetail?: () => void;
    showShortToast?: (text: string) => void;
  };
  /** Android. `ActivityBridge.uploadLog` sends these lines, too. */
  LogBridge: Partial<Record<'log' | 'warn' | 'error', (tag: string, line: string) => void>>;
};

export const bridge = <Name extends keyof Bridges>(name: Name): Bridges[Name] | undefined => NativeModules[name] ?? undefined;
