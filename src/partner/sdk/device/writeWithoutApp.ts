import type { Write } from '#/core/home/control';
import { emitNativeEvent } from '#/platform/nativeEvents';
import { NativeModule } from '../../loader/native';

const HOLD_MS = 5000;

/** By function: when it was last written with `hold`. */
const heldAt = new Map<string, number>();

/** Whether a pushed value of this function may be older than the panel's own write. */
export const isHeld = (funNo: string) => Date.now() - (heldAt.get(funNo) ?? -Infinity) <= HOLD_MS;

export function writeWithoutApp(deviceId: string, { funNo, value, hold, storeOnly, sendOnly }: Write) {
  if (hold) heldAt.set(funNo, Date.now());
  if (!sendOnly) emitNativeEvent('deviceFunChange', { [funNo]: String(value) }, true);
  if (!storeOnly) NativeModule.sendDeviceSocket?.(deviceId, funNo, String(value));
}
