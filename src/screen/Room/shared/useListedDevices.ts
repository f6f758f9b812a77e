import { useEffect, useEffectEvent, useRef } from 'react';
import { useBusValue } from '#/core/events/useBusValue';
import { deviceListCache, getDeviceList } from '#/core/home/devices';
import type { DeviceRecord } from '#/service/records';

type Place = Pick<DeviceRecord, 'roomId' | 'categoryId' | 'hideStatus'>;

function placeOf(device: DeviceRecord): Place | null {
  if (deviceListCache.isRemoved(device.uuid)) return null;
  const { roomId, categoryId, hideStatus } = { ...device, ...deviceListCache.get(device.uuid) };
  // Some responses tell no rooms, and their devices belong to the page. One that has lost its room since belongs to none.
  return { roomId: roomId ?? (device.roomId && ''), categoryId, hideStatus };
}

/**
 * The devices of a page's response, as they are now: without those that were deleted or no longer belong, and hidden or moved as the
 * store says. Only the service knows the place of a newcomer, so `reloadSilently` is called when one appears in the store.
 * With `failed`, when there is no response, the home's stored devices stand in.
 */
export function useListedDevices(
  answered: readonly DeviceRecord[] | undefined,
  belongs: (device: Place) => boolean,
  reloadSilently: () => void,
  failed = false,
) {
  const stored = useBusValue(['devices_refresh'], () => (!answered && failed ? getDeviceList() : undefined));
  const listed = answered ?? stored?.filter((device) => device.roomId && belongs({ ...device, categoryId: device.categoryId ?? '' }));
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
    if (listed && storedIds.split(',').some((id) => !known.has(id))) reloadSilently();
  });
  useEffect(() => onStoredIds(), [storedIds]);

  const places: (Place | null)[] = JSON.parse(placesText);
  return (listed ?? []).flatMap((device, index) => {
    const place = places[index];
    return place && belongs(place) ? { ...device, ...place } : [];
  });
}
