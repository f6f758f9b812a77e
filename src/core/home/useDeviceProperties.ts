import { useLoad } from '../loading/useLoad';
import { ServiceApi } from '../request/ServiceApi';
import { useDevice } from './useDevice';

type Options = {
  /** Whoever shows the device loads them anew, and tells of a failure: only missing ones are asked for here. */ refreshed?: boolean;
};

/** A device's properties, for what can't do without them. Known ones serve at once; until then `loading` and `reload` are for `NotLoaded`. */
export function useDeviceProperties(deviceId = '', { refreshed = false }: Options = {}) {
  const { properties } = useDevice(deviceId);
  // The response goes into the device's record.
  const { loading, reload } = useLoad(
    async () => (refreshed && properties) || (await ServiceApi.getDeviceProperties({ deviceId }, { silent: refreshed })),
    [deviceId],
  );
  return { properties, loading, reload };
}
