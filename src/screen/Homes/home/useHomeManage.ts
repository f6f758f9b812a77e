import { useEffect } from 'react';
import { systemAlert } from '#/common/overlay/confirm';
import { useLoad } from '#/core/loading/useLoad';
import { findOutcome } from '#/core/request/findOutcome';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { useOnReturn } from '#/navigation/useOnReturn';
import type { HomeForm } from '#/service/home';
import { usePeopleRights } from '../managers';
import { BLOCKING } from '../requests';
import type { District } from './cities';
import { offerInvitations } from './joining';

const DRAFT = '-1';

/** One home's form, and the changes that can be made to it. Each shows once the service has accepted it. */
export function useHomeManage(homeId: string) {
  const t = useText();
  const leave = useLeave();
  const isDraft = homeId === DRAFT;
  const form = useLoad<Partial<HomeForm>>(async (options) => (isDraft ? {} : ServiceApi.getHomeForm({ homeId }, options)), [homeId], {
    // Its head counts the rooms and devices.
    shows: ['homes', 'rooms', 'devices'],
  });
  const rights = usePeopleRights(homeId);
  // While the service can't say, the user may try.
  const managesPeople = rights.data?.canManageMember ?? (rights.failed || undefined);

  useEffect(offerInvitations, []);
  useOnReturn(() => {
    offerInvitations();
    // What a new home will be like is known only here.
    if (isDraft) return;
    form.reloadSilently();
    rights.reloadSilently();
  });

  async function change(part: Partial<HomeForm>, send: () => Promise<unknown>) {
    const changed = (before: Partial<HomeForm>) => ({ ...before, ...part });
    if (isDraft) form.update(changed);
    const isSaved = !isDraft && (await isAccepted(send()));
    if (isSaved) form.update(changed);
    return isSaved;
  }

  return {
    form,
    canManageMember: rights.data?.canManageMember === true,
    /** Whether the user manages anything here. Only the service knows who of those may rename the home. Undefined until it has said. */
    manages: isDraft || (form.data && (form.data.admin || form.data.canEditRoom || managesPeople)),
    /** While the service has not said, the invitation page asks it. */
    mayInvite: rights.data?.canInvite !== false,
    reload: () => [form, rights].forEach(({ reload }) => reload()),

    rename: (homeName: string) => change({ homeName }, () => ServiceApi.modifyHomeName({ homeName, homeId }, BLOCKING)),

    locate: (district: District) => change(district, () => ServiceApi.modifyCityId({ cityId: district.cityId, homeId }, BLOCKING)),

    lockDebugging: (forbid: boolean) =>
      change({ forbidDebug: forbid }, () => ServiceApi.setHomeForbidDebugStatus({ homeId, forbid }, BLOCKING)),

    /**
     * One request does both: the service leaves the home, or deletes it for everybody if the user owns it by then. So it is only sent
     * while what the question said still holds.
     */
    deleteOrLeave: async () => {
      let deletes = form.data?.admin === true;
      while (true) {
        const [title, tip] = deletes ? (['delete_home', 'del_tip'] as const) : (['exit_home', 'exit_tip'] as const);
        if (!(await systemAlert({ title: t(title), content: t(tip), danger: true }))) return;
        const newest = await ServiceApi.getHomeForm({ homeId }, { ...BLOCKING, fresh: true }).catch(() => undefined);
        if (!newest) return;
        if (newest.admin === deletes) break;
        deletes = newest.admin;
        form.update(() => newest);
      }
      const ifLost = findOutcome(async () => {
        const { lst } = await ServiceApi.getFamilyHomeManageList({}, { silent: true });
        return lst.some((home) => home.homeId === homeId) ? undefined : {};
      });
      if (await isAccepted(ServiceApi.delHome({ homeId }, { ...BLOCKING, ifLost }))) leave();
    },
  };
}
