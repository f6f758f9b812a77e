import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { useOnReturn } from '#/navigation/useOnReturn';
import type { FamilyMember } from '#/service/home';
import { usePeopleManagersOnly } from '../managers';
import { BLOCKING } from '../requests';

/** A home's members, and the changes to one of them. Each change resolves to whether the service accepted it. */
export function useMembers(homeId: string) {
  usePeopleManagersOnly(homeId);
  const loaded = useLoad(async (options) => (await ServiceApi.getHomeForm({ homeId }, options)).members, [homeId], {
    shows: 'homes',
  });
  useOnReturn(loaded.reloadSilently);

  async function change({ memberId }: FamilyMember, part: Partial<FamilyMember>, request: Promise<unknown>) {
    const isSaved = await isAccepted(request);
    if (isSaved) loaded.update((members) => members.map((each) => (each.memberId === memberId ? { ...each, ...part } : each)));
    return isSaved;
  }

  return {
    ...loaded,
    setAdmin(member: FamilyMember, isAdmin: boolean) {
      const authLevel = isAdmin ? 1 : 0;
      return change(member, { authLevel }, ServiceApi.setFamilyMemberAuthLevel({ homeId, memberId: member.memberId, authLevel }, BLOCKING));
    },
    setRemark: (member: FamilyMember, remarkName: string) =>
      change(member, { remarkName }, ServiceApi.setFamilyMemberRemark({ homeId, memberId: member.memberId, remarkName }, BLOCKING)),
    remove: ({ memberId }: FamilyMember) => isAccepted(ServiceApi.delFamilyMembers({ homeId, memberIds: [memberId] }, BLOCKING)),
  };
}
