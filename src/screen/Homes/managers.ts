import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useLeaveIfForbidden } from '#/navigation/useLeaveIfForbidden';

const followed = { shows: 'homes', retries: true } as const;
const silent = { silent: true };

const useHomeForm = (homeId: string) => useLoad(() => ServiceApi.getHomeForm({ homeId }, silent), [homeId], followed).data;

/** Whether the user may change a home's floors and rooms. Undefined until the service has said. */
export const useMayManage = (homeId: string) => useHomeForm(homeId)?.canEditRoom;

/** What the user may do with a home's people. Silent, because the screens' own requests report the same failures. */
export const usePeopleRights = (homeId: string) => useLoad(() => ServiceApi.getInviteMemberForm({ homeId }, silent), [homeId], followed);

/**
 * For a screen on which only those have anything to do who may change the home's floors and rooms. Others come by a link, as guests with
 * admin rights from the choice of a room, or lose the right while it is open.
 */
export const useManagersOnly = (homeId: string) => useLeaveIfForbidden(useMayManage(homeId) === false, 'needs_admin');

/** The same for the home's people. The owner hands the home over there, whatever the service says of that right. */
export function usePeopleManagersOnly(homeId: string) {
  const rights = usePeopleRights(homeId).data;
  const form = useHomeForm(homeId);
  useLeaveIfForbidden(rights?.canManageMember === false && form?.admin === false, 'needs_admin');
}
