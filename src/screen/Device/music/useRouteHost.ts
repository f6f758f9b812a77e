import { useEffect, useEffectEvent } from 'react';
import { useDevice, useIsDeleted } from '#/core/home/useDevice';
import { useLeave } from '#/navigation/useLeave';

/** The device that a route names. The screen closes when the device is deleted, so that its keys can't seem to work. */
export function useRouteHost(deviceId: string, loadProperties = false) {
  const removed = useIsDeleted(deviceId);
  const leave = useEffectEvent(useLeave());
  useEffect(() => {
    if (removed) leave();
  }, [removed]);
  return { ...useDevice(deviceId, loadProperties), uuid: deviceId };
}
