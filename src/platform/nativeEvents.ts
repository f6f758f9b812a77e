import { DeviceEventEmitter } from 'react-native';

export type NativeEventName =
  | 'modeChange'
  | 'sonosSearch'
  | 'volumeKey'
  | 'hostSearch'
  | 'speakStatus'
  | 'recordingProgress'
  | 'recordingFinished'
  | 'BLEScanResult'
  | 'BLEConnect'
  | 'BLEMsg'
  | 'PushMsg'
  | 'NotificationEvent'
  | 'subDeviceFunChange'
  | PostedEventName;

/** Their payload is a plain text. */
export type TextEventName = 'HwPushToken' | 'XiaoMiPushRegId' | 'OppoPushRegId' | 'VivoPushRegId' | 'HonorPushToken' | 'url';

/** What the app posts itself, for partner panels and the native side. */
export type PostedEventName = 'deviceFunChange' | 'deviceModify' | 'check_update' | 'ai_tip_notify';

function parse(payload: unknown): unknown {
  try {
    return typeof payload === 'string' ? JSON.parse(payload) : payload;
  } catch {
    return undefined;
  }
}

/** Hears an event of the native host until the returned function is called. iOS sends objects, Android JSON text; what is neither is dropped. */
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
