import { useEffect, useEffectEvent } from 'react';
import { systemAlert } from '#/common/ask/confirm';
import { getHomeId } from '#/core/account/session';
import { emitMsg } from '#/core/events/bus';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { useOnReturn } from '#/navigation/useOnReturn';
import type { HomeForm } from '#/service/home';
import { BLOCKING, useScreenLoad } from '../requests';
import type { District } from './cities';
import { offerInvitations } from './joining';

const DRAFT = '-1';

/** One home's form, and the changes that can be made to it. Each shows once the service has accepted it. */
export function useHomeManage(homeId: string, onRenamed?: () => void) {
  const t = useText();
  const leave = useLeave();
  const isDraft = homeId === DRAFT;
  const form = useScreenLoad<Partial<HomeForm>>(
    async (options) => (isDraft ? {} : ServiceApi.getHomeForm({ homeId }, options)),
    [homeId],
    ['home_change'],
  );
  // Silent, because the form's request reports the same failures.
  const rights = useScreenLoad(() => ServiceApi.getInviteMemberForm({ homeId }, { silent: true }), [homeId], ['home_change']);

  const offer = () => offerInvitations(form.reload);
  const offerOnOpening = useEffectEvent(offer);
  useEffect(() => offerOnOpening(), []);
  useOnReturn(offer);

  async function change(part: Partial<HomeForm>, send: () => Promise<unknown>) {
    const changed = (before: Partial<HomeForm>) => ({ ...before, ...part });
    if (isDraft) form.update(changed);
    const isSaved = !isDraft && (await isAccepted(send()));
    if (isSaved) form.apply(changed);
    return isSaved;
  }

  return {
    form,
    canManageMember: rights.data?.canManageMember === true,
    reload: () => [form, rights].forEach(({ reload }) => reload()),

    rename: async (homeName: string) => {
      if (!(await change({ homeName }, () => ServiceApi.modifyHomeName({ homeName, homeId }, BLOCKING)))) return;
      // The Home tab shows the names of all homes.
      if (typeof onRenamed === 'function') onRenamed();
      else emitMsg('home_change');
    },

    locate: async (district: District) => {
      const isSaved = await change(district, () => ServiceApi.modifyCityId({ cityId: district.cityId, homeId }, BLOCKING));
      // Its weather is another now.
      if (isSaved && homeId === getHomeId()) emitMsg('home_change');
    },

    lockDebugging: (forbid: boolean) =>
      change({ forbidDebug: forbid }, () => ServiceApi.setHomeForbidDebugStatus({ homeId, forbid }, BLOCKING)),

    deleteOrLeave: async () => {
      const [title, tip] = form.data?.admin ? (['delete_home', 'del_tip'] as const) : (['exit_home', 'exit_tip'] as const);
      if (!(await systemAlert({ title: t(title), content: t(tip), danger: true }))) return;
      const wasCurrent = homeId === getHomeId();
      if (!(await isAccepted(ServiceApi.delHome({ homeId }, BLOCKING)))) return;
      leave();
      // Losing the current home has been announced already.
      if (!wasCurrent) emitMsg('home_change');
    },
  };
}
