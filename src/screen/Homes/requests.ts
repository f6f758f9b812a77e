import { useNavigation } from '@react-navigation/native';
import { useHomeId } from '#/core/account/session';
import type { BusEventKey } from '#/core/events/events';
import { useLoad, type Query } from '#/core/loading/useLoad';
import type { CallOptions } from '#/core/request/call';
import { useOnReturn } from '#/navigation/useOnReturn';

/** For a change: the overlay keeps a second tap away until the service has answered. */
export const BLOCKING: CallOptions = { loading: true };

/** The home that a route names, or else the current one. */
export function useManagedHomeId({ homeId }: { homeId?: string | number }) {
  const current = useHomeId();
  return String(homeId || current);
}

/**
 * `useLoad` that loads again when the screen comes back. An empty response counts as a failure. A covered screen reports none,
 * nor one that a link has opened before the app knows its home: that loads again as soon as it does.
 */
export function useScreenLoad<T>(load: (options: CallOptions) => Promise<T>, query: Query = [], on: readonly BusEventKey[] = []) {
  const navigation = useNavigation();
  const homeId = useHomeId();
  const loaded = useLoad(
    async () => (await load({ silent: !navigation.isFocused() || !homeId })) ?? Promise.reject(new Error('The response is empty.')),
    query,
    { on },
  );
  useOnReturn(loaded.reload);
  return {
    ...loaded,
    /** Shows a change that the service has accepted, and loads again, which drops any older response. */
    apply(change: Parameters<typeof loaded.update>[0]) {
      loaded.update(change);
      loaded.reload();
    },
  };
}
