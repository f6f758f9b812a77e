import { DeviceEventEmitter } from 'react-native';
import type { BLEConnect, BLEMsg, BLEScanResult } from '#/core/native/bluetooth';
import type { Base64 } from './bridges';

/** What the native host sends, and what the app reads of it. A number may come as text, and a whole payload as JSON text. */
type HostEvents = {
  modeChange: { isDark: 0 | 1 };
  /** iOS may wrap all this as JSON text in `result`. */
  hostSearch: { homeId: string; ip: string; port: string; token: string };
  /** `result` is the player's answer to the search as it came. A host that has read the player's id from it gives that alone. */
  sonosSearch: { ip: string; result: string } | { ip: string; pId: string };
  volumeKey: { key: 'up' | 'down' };
  /** What was said, as Android words it or as iOS does. Any other status is ignored. The recording is PCM on Android, and MP3 on iOS. */
  speakStatus: { recordFile?: Base64 } & (
    | { status: 'finishsuc'; content: string }
    | { status: 5; data: { results_recognition: [said: string, ...others: string[]] } }
  );
  /** In seconds. */
  recordingProgress: { currentTime: number };
  recordingFinished: { base64: Base64 };
  BLEScanResult: BLEScanResult;
  BLEConnect: BLEConnect;
  BLEMsg: BLEMsg;
  /** `url` is opened if `jumpOpen` is 2, or if it is 1 and `click` is 1 for a tapped message or 0 for one that has only arrived. */
  PushMsg: { url: string; jumpOpen: number; click: number };
  /** `url` is opened if the type is "notificationOpened", for a tapped notification, or if `jumpOpen` is true. */
  NotificationEvent: { notificationEventType: string; extras: { url: string; hId?: string; jumpOpen?: boolean } };
  /** For partners' panels: values by function. */
  subDeviceFunChange: Record<string, string>;
};

export type NativeEventName = keyof HostEvents | PostedEventName;

/** Their payload is a plain text. */
export type TextEventName = 'HwPushToken' | 'XiaoMiPushRegId' | 'OppoPushRegId' | 'VivoPushRegId' | 'HonorPushToken' | 'url';

/** What the app posts itself. It stays in JavaScript, where partners' panels hear it. */
export type PostedEventName = 'deviceFunChange' | 'deviceModify' | 'check_update' | 'ai_tip_notify';

function parse(payload: unknown): unknown {
  try {
    return typeof payload === 'string' ? JSON.parse(payload) : payload;
  } catch {
    return undefined;
  }
}

/**
 * Listens to an event of the native host until the returned function is called. iOS sends objects, Android JSON text; what is neither is
 * dropped.
 */
export function onNativeEvent(name: NativeEventName, callback: (payload: Record<string, unknown>, isEcho: boolean) => void) {
  const listener = DeviceEventEmitter.addListener(name, (sent: unknown, isEcho?: unknown) => {
    const payload = parse(sent);
    if (typeof payload === 'object' && payload !== null) callback(payload as Record<string, unknown>, isEcho === true);
  });
  return () => listener.remove();
}

/** The same for an event that carries a text. An empty one is dropped. */
export function onNativeText(name: TextEventName, callback: (text: string) => void) {
  const listener = DeviceEventEmitter.addListener(name, (sent: unknown) => typeof sent === 'string' && sent && callback(sent));
  return () => listener.remove();
}

/** The same for an event that carries nothing. */
export function onNativeSignal(name: 'DeviceConfigScreen', callback: () => void) {
  const listener = DeviceEventEmitter.addListener(name, () => callback());
  return () => listener.remove();
}

/** For the app's own events, and for what stands in for the native host. `isEcho` marks a panel's own write. */
export const emitNativeEvent = (name: NativeEventName, payload: object | string, ...isEcho: [] | [true]) =>
  DeviceEventEmitter.emit(name, payload, ...isEcho);
