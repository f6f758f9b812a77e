import { getHomeId } from '#/core/account/session';
import { emitMsg } from '#/core/events/bus';
import { getAndRefreshRoomList } from '#/core/request/operations/room';
import { succeeds } from '../requests';

/** After a change of a home's floors or rooms. Only the current home is cached and shown by the tabs. */
export function structChanged(homeId: string) {
  if (homeId !== getHomeId()) return;
  void succeeds(getAndRefreshRoomList({ silent: true }));
  emitMsg('home_change');
}
