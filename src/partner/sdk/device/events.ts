import { onNativeEvent } from '#/platform/nativeEvents';
import { isHeld } from './writeWithoutApp';

/** The events between the app, the native side and an open panel. The app itself uses neither `httpLocalCb`, `back` nor `refresh`. */
export const DeviceEventEnum = {
  DEVICE_MODIFY: 'deviceModify',
  DEVICE_FUN_CHANGE: 'deviceFunChange',
  SUB_DEVICE_FUN_CHANGE: 'subDeviceFunChange',
  HTTP_LOCAL_CB: 'httpLocalCb',
  BACK: 'back',
  REFRESH: 'refresh',
  MODE_CHANGE: 'modeChange',
} as const;

/** The local host sends bursts. Of each function, the last value within this time is delivered. */
const COLLECT_MS = 100;

/** Hears the values of the panel's device. `accept` is false for a pushed value that may be older than the panel's own write. */
export function getFunValMapListener(callback: (values: Record<string, unknown>, accept: boolean) => void) {
  const collected = new Map<string, unknown>();

  function deliver(funNo: string) {
    const value = collected.get(funNo);
    collected.delete(funNo);
    callback({ [funNo]: value }, true);
  }

  const remove = onNativeEvent(DeviceEventEnum.DEVICE_FUN_CHANGE, (payload, isEcho) => {
    const { isLocal: _marker, ...values } = payload;
    const isBurst = 'isLocal' in payload;
    if (isEcho && !isBurst) return callback(values, true);
    for (const [funNo, value] of Object.entries(values)) {
      if (!isBurst) callback({ [funNo]: value }, !isHeld(funNo));
      else {
        if (!collected.has(funNo)) setTimeout(deliver, COLLECT_MS, funNo);
        collected.set(funNo, value);
      }
    }
  });
  return { remove };
}

/** Hears the device's new record after it was changed. */
export const getDeviceModifyListener = (callback: (device: Record<string, unknown>) => void) => ({
  remove: onNativeEvent(DeviceEventEnum.DEVICE_MODIFY, (device) => callback(device)),
});
