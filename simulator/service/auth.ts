import encodeQR from 'qr';
import { accessChanged, stamp } from '../changes';
import { hasRight, type Context } from '../cloud/context';
import { fileUrl, keepFile } from '../cloud/files';
import { sharesOf } from '../cloud/guests';
import { flag, type Handlers } from '../cloud/handler';
import { managedMember } from '../cloud/members';
import { refuse } from '../cloud/refuse';
import { accountNamed, inMinutes, leaveHome, membershipOf, newSecret, now, today, type Home } from '../world';
import { refuseReceivedShare } from './shares';

const QR_MINUTES = 5;
const WEEK_MINUTES = 7 * 24 * 60;

function invite({ world, account }: Context, { homeId }: Home, authAdmin: string, minutes: number, to?: string) {
  const shareId = newSecret();
  world.invitations.push({
    shareId,
    homeId,
    from: account.memberId,
    to,
    authLevel: flag(authAdmin) ? 1 : 0,
    expires: inMinutes(world, minutes),
  });
  return shareId;
}

/** The invitations that the caller could follow now. One lapses when its giver may no longer invite. */
const goodInvitations = ({ world, account }: Context) =>
  world.invitations.flatMap((invitation) => {
    const home = world.homes.find(({ homeId }) => homeId === invitation.homeId);
    const giver = world.accounts.find(({ memberId }) => memberId === invitation.from);
    const isOpen = invitation.expires >= now(world) && (invitation.to ?? account.memberId) === account.memberId;
    return home && giver && isOpen && hasRight(home, giver, 'people') ? { ...invitation, home, giver } : [];
  });

const invitationOf = (context: Context, id: string) =>
  goodInvitations(context).find(({ shareId }) => shareId === id) ?? refuse('This invitation is no longer valid.', '邀请已失效');

function withdraw({ world }: Context, home: Home, memberId: string) {
  world.invitations = world.invitations.filter(({ homeId, to }) => homeId !== home.homeId || to !== memberId);
}

function join(context: Context, shareId: string) {
  const { memberId } = context.account;
  const { home, authLevel, ...invitation } = invitationOf(context, shareId);
  if (membershipOf(home, memberId)) refuse('You are already a member of this home.', '您已是该家庭成员');
  home.members.push({ memberId, authLevel, joinDate: today(context.world) });
  // A member sees everything, and needs no share.
  for (const share of sharesOf(context.world))
    if (share.homeId === home.homeId && share.to === memberId) sharesOf(context.world).delete(share);
  stamp(home, 'device');
  stamp(home, 'scene');
  accessChanged(context, home, invitation.from, 'changed');
  withdraw(context, home, memberId);
}

const invitationText = ({ say }: Context, giver: string, homeName: string) =>
  say(`${giver} invites you to join ${homeName}.`, `${giver}邀请您加入家庭“${homeName}”`);

export const auth: Handlers<'auth'> = {
  getInviteMemberForm({ homeId }, { account, homeWith }) {
    const home = homeWith('member', homeId);
    const manages = hasRight(home, account, 'people');
    return { homeName: home.homeName, canInvite: manages, canManageMember: manages };
  },

  delFamilyMembers({ homeId, memberIds }, context) {
    const home = context.homeWith('people', homeId);
    const leaving = memberIds.map((memberId) => managedMember(home, memberId));
    for (const { memberId } of leaving) {
      leaveHome(context.world, home, memberId);
      accessChanged(context, home, memberId, 'lost');
    }
  },

  inviteFamilyMemberByTel({ homeId, tel, authAdmin }, context) {
    const home = context.homeWith('people', homeId);
    const { memberId } = accountNamed(context.world, tel.trim()) ?? refuse('This account is not registered.', '该账号未注册');
    if (membershipOf(home, memberId)) refuse('This person is already a member of the home.', '该用户已是家庭成员');
    withdraw(context, home, memberId);
    invite(context, home, authAdmin, WEEK_MINUTES, memberId);
  },

  getFamilyMemberInviteQRCode({ homeId, authAdmin }, context) {
    const code = invite(context, context.homeWith('people', homeId), authAdmin, QR_MINUTES);
    return fileUrl(context, keepFile(context.world, 'image/gif', encodeQR(`vq://invite_family_member/${code}`, 'gif', { scale: 12 })));
  },

  getFamilyMemberInviteInfo4Share({ homeId, authAdmin }, context) {
    const home = context.homeWith('people', homeId);
    const query = new URLSearchParams({ inviteId: invite(context, home, authAdmin, WEEK_MINUTES), homeName: home.homeName });
    return {
      title: home.homeName,
      desc: invitationText(context, context.account.nickName, home.homeName),
      url: `${context.origin}/phone/HomeListScreen?${query.toString()}`,
    };
  },

  getNeedReceiveFamily: (_, context) =>
    Object.fromEntries(
      goodInvitations(context)
        .filter(({ to }) => to)
        .map(({ shareId, giver, home }) => [shareId, invitationText(context, giver.nickName, home.homeName)]),
    ),

  addFamilyMemberByCode: ({ code }, context) => join(context, code),
  addFamilyMemberById: ({ id }, context) => join(context, id),
  receiptFamilyMemberInvite: ({ shareId }, context) => join(context, shareId),

  refuseShare({ shareId }, context) {
    if (!refuseReceivedShare(context, shareId)) withdraw(context, invitationOf(context, shareId).home, context.account.memberId);
  },
};
