import { useDevice } from '#/core/home/useDevice';

/** The device that a route names. */
export const useRouteHost = (deviceId: string, loadProperties = false) => ({ ...useDevice(deviceId, loadProperties), uuid: deviceId });
