import { useEffect, useEffectEvent, useRef } from 'react';
import { useBusValue } from '#/core/events/useBusValue';
import { deviceListCache } from '#/core/home/devices';
import type { DeviceRecord } from '#/service/records';

type Place = Pick<DeviceRecord, 'roomId' | 'categoryId' | 'hideStatus'>;

function placeOf(device: DeviceRecord): Place | null {
  if (deviceListCache.isRemoved(device.uuid)) return null;
  const { roomId, categoryId, hideStatus } = { ...device, ...deviceListCache.get(device.uuid) };
  return { roomId, categoryId, hideStatus };
}

/**
 * The devices of a page's response, as they are now: without those that were deleted or no longer belong, and hidden or moved as the
 * store says. Only the service knows the place of a newcomer, so `reload` is called when one appears in the store.
 */
export function useListedDevices(listed: readonly DeviceRecord[] | undefined, belongs: (device: Place) => boolean, reload: () => void) {
  // Texts, because a bus value must not be a new object each time. Other changes of a record then redraw only its tile.
  const placesText = useBusValue(['devices_refresh'], () => JSON.stringify(listed?.map(placeOf) ?? []));
  const storedIds = useBusValue(['devices_refresh'], () =>
    deviceListCache
      .getList()
      .flatMap((device) => (belongs(device) ? device.uuid : []))
      .join(),
  );

  const lastIds = useRef(storedIds);
  const onStoredIds = useEffectEvent(() => {
    const known = new Set(['', ...lastIds.current.split(','), ...(listed ?? []).map(({ uuid }) => uuid)]);
    lastIds.current = storedIds;
    if (listed && storedIds.split(',').some((id) => !known.has(id))) reload();
  });
  useEffect(() => onStoredIds(), [storedIds]);

  const places: (Place | null)[] = JSON.parse(placesText);
  return (listed ?? []).flatMap((device, index) => {
    const place = places[index];
    return place && belongs(place) ? { ...device, ...place } : [];
  });
}
