import { useEffect, useEffectEvent } from 'react';
import { useBusValue } from '#/core/events/useBusValue';
import { deviceListCache } from '#/core/home/devices';
import { useDevice } from '#/core/home/useDevice';
import { useLeave } from '#/navigation/useLeave';

/** The host that a route names. The screen closes when the host is deleted, so that its keys can't seem to work. */
export function useRouteHost(deviceId: string, loadProperties = false) {
  const removed = useBusValue([`device_refresh_${deviceId}`], () => deviceListCache.isRemoved(deviceId));
  const leave = useEffectEvent(useLeave());
  useEffect(() => {
    if (removed) leave();
  }, [removed]);
  return { ...useDevice(deviceId, loadProperties), uuid: deviceId };
}
