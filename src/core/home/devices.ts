import type { DeviceRecord } from '#/service/records';
import { emitMsg } from '../events/bus';
import { storeAnsweredValues } from './control';
import { createHomeStore } from './HomeStore';
import { chunkedStorage } from './listStorage';
import { readDevice } from './readRecords';
import { storable } from './storable';
import { announceValues, dropValues, CACHE_TIMESTAMP } from './values';

const storage = chunkedStorage<DeviceRecord>('deviceListMap', storable);

export const deviceListCache = createHomeStore({
  storage,
  read: readDevice,
  newAt: 'end',
  recordKey: 'device_refresh_',
  listKey: 'devices_refresh',
  keeps: 'properties',
  about: (deviceId) => ({ deviceId }),
});

export const { load: initDeviceListCache, get: getDeviceCacheByDeviceId, getList: getDeviceList } = deviceListCache;

const storeDeviceValues = ({ uuid, funList = [] }: DeviceRecord, asOf?: number) =>
  storeAnsweredValues(
    uuid,
    funList.flatMap((fun) => ('funVal' in fun ? [[fun.funNo, fun.funVal] as const] : [])),
    asOf,
  );

type Merging = {
  skipValues?: boolean;
  skipSaving?: boolean;
  /** The timestamp of the request that returned the record. */
  asOf?: number;
};

export function updateDeviceCache(given: DeviceRecord | null | undefined, { skipValues, skipSaving, asOf }: Merging = {}) {
  const device = readDevice(given);
  if (!device?.uuid) return;
  const id = device.uuid;
  deviceListCache.merge(device, asOf);
  emitMsg(`device_refresh_${id}`);
  if (!skipSaving) deviceListCache.save(id);
  if (skipValues || !device.funList) return;
  storeDeviceValues(device, asOf);
  announceValues(id);
}

/** Updates some fields of a device. For an unknown device they are remembered until its record arrives. */
export function changeDeviceRecord(uuid: string, part: Partial<DeviceRecord>, merging?: Merging) {
  if (deviceListCache.get(uuid)) updateDeviceCache({ ...part, uuid }, merging);
  else deviceListCache.rememberFields(uuid, part);
}

/** Like `changeDeviceRecord`, but leaves the stored function values alone. */
export const changeRecordOnly = (uuid: string, part: Partial<DeviceRecord>, skipSaving = false) =>
  changeDeviceRecord(uuid, part, { skipValues: true, skipSaving });

/** Merges the devices that came with a page's response. Emits no event and does not save. */
export function mergeDevices(devices: readonly (DeviceRecord | undefined)[] | undefined, asOf?: number) {
  for (const device of devices ?? []) {
    if (!device?.uuid) continue;
    if (asOf !== CACHE_TIMESTAMP || !deviceListCache.get(device.uuid)) deviceListCache.merge(device, asOf);
    storeDeviceValues(device, asOf);
  }
}

export function delDevice(deviceId: string) {
  deviceListCache.remove(deviceId);
  dropValues(deviceId);
}

const byLocalId = new WeakMap<readonly DeviceRecord[], Map<string, DeviceRecord>>();

/** Indexed, because it runs for every push from the local host. */
export function getDeviceCacheByCDevId(cDevId: string | number) {
  const list = getDeviceList();
  let index = byLocalId.get(list);
  if (!index) {
    // Reversed, so that the first of two devices with the same id wins.
    index = new Map(list.flatMap((device) => (device.cDevId == null ? [] : [[String(device.cDevId), device] as const])).reverse());
    byLocalId.set(list, index);
  }
  return index.get(String(cDevId));
}
