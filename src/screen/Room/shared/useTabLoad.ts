import { getHomeId, getToken } from '#/core/account/session';
import { useLoad } from '#/core/loading/useLoad';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { Topics } from '#/service/row';

/**
 * `useLoad` for the Room and Category tabs. Without a current home it requests the main page, which names one if the account has any.
 * The tab is then loading rather than empty, and its retry can find the home.
 */
export function useTabLoad<T>(load: (options: CallOptions) => Promise<T>, shows: Topics) {
  return useLoad(
    async (options) => {
      if (getHomeId()) return load(options);
      if (getToken()) await ServiceApi.getMainPage();
      return undefined;
    },
    [],
    { shows },
  );
}
