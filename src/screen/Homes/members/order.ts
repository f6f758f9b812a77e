import type { FamilyMember } from '#/service/home';

const rankOf = ({ admin, authLevel }: FamilyMember) => (admin ? 0 : authLevel === 1 ? 1 : 2);

/** The creator, the administrators, the others; each group in the service's order. */
export const inMemberOrder = (members: readonly FamilyMember[]) =>
  [0, 1, 2].flatMap((rank) => members.filter((each) => rankOf(each) === rank));
