import { useEffect } from 'react';
import { CategoryEnum, NotMoviePageType } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { ServiceApi } from '../request/ServiceApi';
import { addListener } from '../events/bus';
import { useBusValue } from '../events/useBusValue';
import { deviceListCache, getDeviceCacheByDeviceId, getDeviceList } from './devices';

type Id = string | number | undefined;

const NO_DEVICE: Partial<DeviceRecord> = Object.freeze({});

/** With `loadProperties` they are loaded when the screen opens and after a gap, in which another phone may have changed them. */
export function useDevice(deviceId: string | undefined, loadProperties = false): Partial<DeviceRecord> {
  useEffect(() => {
    if (!loadProperties || !deviceId) return undefined;
    // The first request shows its own failure, and the record stays as it is.
    const load = (silent: boolean) => void ServiceApi.getDeviceProperties({ deviceId }, { silent }).catch(() => {});
    load(false);
    return addListener('pushes_missed', () => load(true)).remove;
  }, [deviceId, loadProperties]);
  return useBusValue([`device_refresh_${deviceId}`], () => getDeviceCacheByDeviceId(deviceId) ?? NO_DEVICE);
}

/** Whether the device was deleted, here or by another phone. One that the store has never had doesn't count. */
export const useIsDeleted = (deviceId: string) => useBusValue([`device_refresh_${deviceId}`], () => deviceListCache.isRemoved(deviceId));

const useAllDevices = () => useBusValue(['devices_refresh'], getDeviceList);

const fits = (wanted: Id, id: Id) => !wanted || String(wanted) === String(id);

/** The devices of a room, a category, both, or the whole home. */
export function useDeviceList(roomId?: Id, categoryId?: Id) {
  const leftOut = String(categoryId) === CategoryEnum.movie ? NotMoviePageType : [];
  return useAllDevices().filter(
    (device) => fits(roomId, device.roomId) && fits(categoryId, device.categoryId) && !leftOut.includes(device.pageType ?? ''),
  );
}

export function useWirelessDeviceList(typeId: Id) {
  return useAllDevices().filter(({ appDeviceTypeId }) => !!typeId && fits(typeId, appDeviceTypeId));
}
