import { applyWrites, type FunVal } from '../home/control';

/** Partners' panels call this with these positions, so they can't change. Our own code uses `useFun` or `applyWrites`. */
export function changeDeviceFunVal(
  deviceId: string,
  funNo: string,
  value: FunVal,
  hold = false,
  storeOnly = false,
  _unused?: unknown,
  sendOnly = false,
) {
  applyWrites(deviceId, [{ funNo, value, hold, storeOnly, sendOnly }]);
}
