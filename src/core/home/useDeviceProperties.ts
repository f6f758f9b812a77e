import { useLoad } from '../loading/useLoad';
import { ServiceApi } from '../request/ServiceApi';
import { useDevice } from './useDevice';

type Options = {
  /** Another part of the screen loads the properties anew and reports a failure. Only missing ones are requested here, silently. */
  refreshed?: boolean;
};

/** A device's properties, for screens that need them. Stored ones are returned at once. `loading` and `reload` are for `NotLoaded`. */
export function useDeviceProperties(deviceId = '', { refreshed = false }: Options = {}) {
  const { properties } = useDevice(deviceId);
  // The response goes into the device's record.
  const { loading, reload } = useLoad(
    async () => (refreshed && properties) || (await ServiceApi.getDeviceProperties({ deviceId }, { silent: refreshed })),
    [deviceId],
  );
  return { properties, loading, reload };
}
