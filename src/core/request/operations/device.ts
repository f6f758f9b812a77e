import { device } from '#/service/device';
import type { DeviceRecord } from '#/service/records';
import { call, type CallOptions } from '../call';
import { getDeviceCacheByDeviceId, updateDeviceCache } from '../../home/devices';
import { readDevice } from '../../home/readRecords';
import { storable } from '../../home/storable';
import { networkFirst, cacheEntry } from '../networkFirst';
import type { Operation } from '../ServiceApi';

const getDeviceDetail: Operation<typeof device.getDeviceDetail> = (fields, options) => {
  const deviceId = String(fields.deviceId);
  const entry = cacheEntry<DeviceRecord>(`getDeviceDetail_${deviceId}`);
  return networkFirst(device.getDeviceDetail, fields, options, {
    read: readDevice,
    cached: () => entry.read() ?? getDeviceCacheByDeviceId(deviceId),
    afterFailure: false,
    store(record, asOf) {
      updateDeviceCache(record, { asOf });
      entry.write(storable(record));
    },
  });
};

const ONE_KEY_CURTAIN = 11;

const getBindedDeviceList = (
  { oneKeyCurtain, ...fields }: { deviceId: string; bindKey?: string | number; actionFunNo?: string; oneKeyCurtain?: boolean },
  options?: CallOptions,
) => call(device.getBindedDeviceList, { ...fields, bindType: oneKeyCurtain ? ONE_KEY_CURTAIN : 0 }, options);

export const deviceOperations = { getDeviceDetail, getBindedDeviceList };
