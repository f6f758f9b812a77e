import { useHomeId } from '#/core/account/session';
import type { CallOptions } from '#/core/request/call';

/** For a change: the overlay keeps a second tap away until the service has answered. */
export const BLOCKING: CallOptions = { loading: true };

/** The home that a route names, or else the current one. */
export function useManagedHomeId({ homeId }: { homeId?: string | number }) {
  const current = useHomeId();
  return String(homeId || current);
}
