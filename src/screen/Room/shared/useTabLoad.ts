import { getHomeId, getToken } from '#/core/account/session';
import type { BusEventKey } from '#/core/events/events';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';

/**
 * `useLoad` for the Room and Category tabs. Without a current home it requests the main page, which names one if the account has any.
 * The tab is then loading rather than empty, and its refresh button can find the home.
 */
export function useTabLoad<T>(load: () => Promise<T>, on: readonly BusEventKey[]) {
  return useLoad(
    async () => {
      if (getHomeId()) return load();
      if (getToken()) await ServiceApi.getMainPage();
      return undefined;
    },
    [],
    { on },
  );
}
