import { CategoryEnum, switchedCategories } from '#/service/kinds';
import { sendEmitMsg } from '../channel/send';
import { announceValues, storeValues } from './values';

export type FunVal = string | number | boolean;

const HOLD = 10_000;

/** By device and function: the control whose echo is waited for. Until it comes, other pushed values are dropped. */
const holds = new Map<string, { funVal: string; until: number }>();

/** Shows a value at once and sends it. Partner panels call it with these positions; our screens have `useFun`. */
export function changeDeviceFunVal(
  deviceId: string,
  funNo: string,
  value: FunVal,
  holdEcho = false,
  noSend = false,
  _unused?: unknown,
  noLocalUpdate = false,
) {
  if (!deviceId || !funNo) return;
  const [funVal, ts] = [String(value), Date.now()];
  if (!noLocalUpdate) {
    storeValues(deviceId, [[funNo, funVal]]);
    announceValues(deviceId);
  }
  if (holdEcho) holds.set(`${deviceId}_${funNo}`, { funVal, until: ts + HOLD });
  else holds.delete(`${deviceId}_${funNo}`);
  if (!noSend) sendEmitMsg('changeDeviceFun', { deviceId, funNo, funVal, ts });
}

/** One step of what a tap does, as the rules in `src/device` give it. `hold` as in `useFun`; `storeOnly` shows it without sending. */
export type Write = { funNo: string; value: FunVal; hold?: boolean; storeOnly?: boolean };

export function applyWrites(deviceId: string, writes: readonly Write[]) {
  for (const { funNo, value, hold, storeOnly } of writes) changeDeviceFunVal(deviceId, funNo, value, hold, storeOnly);
}

function passesHold(key: string, value: unknown) {
  const hold = holds.get(key);
  if (hold && hold.funVal !== value && Date.now() < hold.until) return false;
  holds.delete(key);
  return true;
}

/** Takes in what either channel has pushed. */
export function exSocketDeviceFunChangeData({ deviceId, funs }: { deviceId?: string | number; funs?: Record<string, unknown> | null }) {
  if (!deviceId || !funs) return;
  const id = String(deviceId);
  const passed = Object.entries(funs).filter(([funNo, value]) => !holds.size || passesHold(`${id}_${funNo}`, value));
  if (storeValues(id, passed)) announceValues(id);
}

export function changeCategoryFun(categoryId: string, deviceIds: readonly string[], on: boolean) {
  const plays = categoryId === CategoryEnum.music || categoryId === CategoryEnum.movie;
  if (!plays && !switchedCategories.includes(categoryId)) return;
  for (const deviceId of deviceIds) changeDeviceFunVal(deviceId, plays ? 'playstatus' : 'switch', on);
}
