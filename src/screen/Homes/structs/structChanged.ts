import { getHomeId } from '#/core/account/session';
import { emitMsg } from '#/core/events/bus';
import { isAccepted } from '#/core/request/accepted';
import { getAndRefreshRoomList } from '#/core/request/operations/room';

/** After a change of a home's floors or rooms. Only the current home is cached and shown by the tabs. */
export function structChanged(homeId: string) {
  if (homeId !== getHomeId()) return;
  void isAccepted(getAndRefreshRoomList({ silent: true }));
  emitMsg('home_change');
}
