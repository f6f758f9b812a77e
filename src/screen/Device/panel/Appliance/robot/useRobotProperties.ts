import { useOptimisticSettings } from '#/core/home/useOptimisticSettings';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useOnReturn } from '#/navigation/useOnReturn';

/** The robot's settings at its maker's, which are no functions of the device. They are loaded each time the page is on top. */
export function useRobotProperties(openDeviceId: string | undefined, { loading = false } = {}) {
  const deviceId = openDeviceId ?? '';
  const source = useLoad(
    async ({ silent }) => (deviceId ? ServiceApi.getAllProperties({ deviceId }, { loading: loading && !silent, silent }) : undefined),
    [deviceId],
    { shows: 'settings' },
  );
  useOnReturn(source.reload);
  const { chosen, choose } = useOptimisticSettings<string>(`robot_${deviceId}`, { data: source.data, reload: source.reloadSilently });
  return {
    source,
    properties: { ...source.data, ...chosen },
    /** Rejects when the maker's cloud refuses, which has then shown why. */
    set: (propKey: string, propValue: string) => {
      const request = ServiceApi.setProp({ deviceId, propKey, propValue });
      const accepted = request.then(
        () => true,
        () => false,
      );
      void choose(propKey, propValue, accepted);
      return request;
    },
  };
}
