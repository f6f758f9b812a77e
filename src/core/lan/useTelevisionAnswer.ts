import { useDeviceProperties } from '../home/useDeviceProperties';
import { useLoad } from '../loading/useLoad';
import { askTelevision, type TvQuery } from './television';

/** What a TV answers to a question, once its properties say where it is. A retry asks for them too, because the TV may have moved. */
export function useTelevisionAnswer<Name extends TvQuery>(deviceId: string, name: Name, options?: Parameters<typeof askTelevision>[2]) {
  const known = useDeviceProperties(deviceId);
  const { ip, password } = known.properties ?? {};
  const answer = useLoad(
    async ({ silent }) => (ip && password ? askTelevision({ ip, password }, name, silent ? { silent } : options) : undefined),
    [ip, password, name],
  );
  const reload = () => {
    known.reload();
    answer.reload();
  };
  return { ...answer, loading: answer.loading || (known.loading && !ip), reload };
}
