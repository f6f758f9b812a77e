import { applyWrites, changeCategoryFun } from '#/core/home/control';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { getDeviceFunValMap } from '#/core/home/values';
import { CategoryEnum } from '#/device/categories';
import { turn } from '#/device/light';

/** Switches devices of one category. Lamps may have no `switch`. */
export function switchDevices(cid: string, deviceIds: readonly string[], on: boolean) {
  if (cid !== CategoryEnum.light) return changeCategoryFun(cid, deviceIds, on);
  for (const id of deviceIds) applyWrites(id, turn(getDeviceCacheByDeviceId(id) ?? {}, getDeviceFunValMap(id), on));
}
