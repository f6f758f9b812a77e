import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useOnReturn } from '#/navigation/useOnReturn';
import { usePageDevice } from '../../../page/context';

/** What is plugged into the page's matrix. Its settings can change that. */
export function useMatrixChannels() {
  const deviceId = usePageDevice().uuid;
  const { data, reload } = useLoad(() => ServiceApi.getVideoMatrixConfig({ deviceId }), [deviceId]);
  useOnReturn(reload);
  return data?.channelList ?? [];
}
