// The adapter and the scan. Without the native bridge every operation does nothing.
import { app } from '../app';
import { waitFor } from '../loading/waitFor';
import { advertisedState, isSameDevice } from './names';

export const bleBridge = () => app.bridge('BLEBridge');

/** Resolves to undefined if the call fails. */
export async function attempt<T>(call: () => T) {
  try {
    return await call();
  } catch {
    return undefined;
  }
}

export const checkBLEOpen = async () => Boolean(await attempt(() => bleBridge()?.isBluetoothEnabled()));
export const openBLE = () => attempt(() => bleBridge()?.enableBluetooth());
export const startScan = () => void attempt(() => bleBridge()?.startScan());
export const stopScan = () => void attempt(() => bleBridge()?.stopScan());

/** Whether the current scan has seen the device. */
export const checkDeviceScanned = async (name: string) => String((await attempt(() => bleBridge()?.checkDeviceScaned(name)))?.code) === '0';

/** Signal strength in dBm by advertised name. Rejects if the bridge fails. */
export const getAllDevicesRssi = async () => new Map(Object.entries((await bleBridge()?.getAllDevicesRssi()) ?? {}));

/** Whether the running scan sees the device within 10 s. */
export const isSeenByScan = async (device: string) =>
  (await waitFor({ on: 'BLEScanResult', until: ({ name }) => (name && isSameDevice(name, device)) || undefined, timeout: 10_000 })) ??
  false;

/** The advertisement with which a device returns unconfigured after a reset, or null after a minute. Needs a running scan. */
export const getResetResult = async (device: string, signal?: AbortSignal) =>
  (await waitFor({
    on: 'BLEScanResult',
    until: ({ name, ...rest }) =>
      name && isSameDevice(name, device) && advertisedState(name) === 'unconfigured' ? { ...rest, name } : undefined,
    timeout: 60_000,
    signal,
  })) ?? null;
