import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useOnReturn } from '#/navigation/useOnReturn';

/** The robot's settings at its maker's, which are no functions of the device. They are loaded each time the page is on top. */
export function useRobotProperties(openDeviceId: string | undefined, { loading = false } = {}) {
  const deviceId = openDeviceId ?? '';
  const source = useLoad(async () => (deviceId ? ServiceApi.getAllProperties({ deviceId }, { loading }) : undefined), [deviceId]);
  useOnReturn(source.reload);
  return {
    source,
    properties: source.data ?? {},
    set: (propKey: string, propValue: string) => ServiceApi.setProp({ deviceId, propKey, propValue }),
  };
}
