import { NotLoaded } from '#/common/page/NotLoaded';
import { readUnits } from '#/core/home/readPages';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useOnReturn } from '#/navigation/useOnReturn';
import { useCurrentUnits } from '../units';

/** The home's default favourites. Until they are known, `waiting` is what to show in their place. */
export function useDefaultFavourites() {
  const { data, failed, reload, reloadSilently, refresh } = useLoad(
    async (options) => readUnits(await ServiceApi.getHomeFavConfigList({}, options)) ?? [],
    [],
    { shows: 'defaultFavourites' },
  );
  useOnReturn(reloadSilently);
  const units = useCurrentUnits(data ?? []);
  const waiting = data ? undefined : <NotLoaded loading={!failed} reload={reload} />;
  return { units, waiting, refresh };
}
