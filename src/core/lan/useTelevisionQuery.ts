import { useLayoutEffect } from 'react';
import { useDeviceProperties } from '../home/useDeviceProperties';
import { useLoad } from '../loading/useLoad';
import { retryDirectly, queryTelevision, type TvQuery } from './television';

/** For the first line of a TV's page: a layout effect runs before those below it, which ask the TV. */
export const useDirectTelevision = (ip: string | undefined) => useLayoutEffect(() => retryDirectly({ ip }), [ip]);

/** What a TV answers to a question, once its properties say where it is. A retry asks for them too, because the TV may have moved. */
export function useTelevisionQuery<Name extends TvQuery>(deviceId: string, name: Name, options?: Parameters<typeof queryTelevision>[2]) {
  const known = useDeviceProperties(deviceId);
  const { ip, password } = known.properties ?? {};
  useDirectTelevision(ip);
  const answer = useLoad(
    async ({ silent }) => (ip ? queryTelevision({ ip, password }, name, silent ? { silent } : options) : undefined),
    [ip, password, name],
  );
  const reload = () => {
    known.reload();
    answer.reload();
  };
  return { ...answer, loading: answer.loading || (known.loading && !ip), reload };
}
