import { useEffect, useEffectEvent } from 'react';
import { toast } from '#/common/ask/toast';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, type TextKey } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';

/** Whether the user may change a home's own name, floors, rooms and people. Undefined until the service has said. */
export const useMayManage = (homeId: string) =>
  useLoad(() => ServiceApi.getHomeForm({ homeId }, { silent: true }), [homeId], { shows: 'homes', repeats: true }).data?.canEditRoom;

/** Closes this screen with a reason, as soon as it is known that the user can do nothing here. */
export function useTurnAway(isForbidden: boolean, reason: TextKey) {
  const leave = useLeave();
  const turnAway = useEffectEvent(() => {
    toast(textNow(reason), 'center');
    leave();
  });
  useEffect(() => {
    if (isForbidden) turnAway();
  }, [isForbidden]);
}

/**
 * For a screen on which only a home's managers have anything to do. Others come by a link, as guests with admin rights
 * from the choice of a room, or lose the right while it is open.
 */
export const useManagersOnly = (homeId: string) => useTurnAway(useMayManage(homeId) === false, 'needs_admin');
