import { DeviceEventEmitter } from 'react-native';

export type NativeEventName = 'modeChange' | 'sonosSearch' | 'BLEScanResult' | 'BLEConnect' | 'BLEMsg' | 'hostSearch' | PostedEventName;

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
export function onNativeEvent(name: NativeEventName, hear: (payload: Record<string, unknown>) => void) {
  const listener = DeviceEventEmitter.addListener(name, (sent: unknown) => {
    const payload = parse(sent);
    if (typeof payload === 'object' && payload !== null) hear(payload as Record<string, unknown>);
  });
  return () => listener.remove();
}

/** For the app's own events, and for what stands in for the native host. */
export const emitNativeEvent = (name: NativeEventName, payload: object | string) => DeviceEventEmitter.emit(name, payload);
