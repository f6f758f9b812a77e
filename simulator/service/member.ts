import { fileUrl, keepPicture } from '../cloud/files';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { bind, giveTicket, providerOf, takeTicket } from '../cloud/tickets';
import { homesOf, leaveHome, removeHome } from '../world';

export const member: Handlers<'member'> = {
  getMemberInfo(_, context) {
    const { memberId, nickName, tel = '', email = '', avatarId, bound } = context.account;
    return { memberId, nickName, tel, email, avatarUrl: fileUrl(context, avatarId), wxBind: Boolean(bound.wechat), showDel: true };
  },

  getMemberCenter(_, context) {
    const { nickName, tel, email, avatarId } = context.account;
    return { nickName, tel: tel ?? email ?? '', memberAvatarUrl: fileUrl(context, avatarId) };
  },

  modifyMemberName({ name }, { account }) {
    if (!name.trim() || name.length > 20) refuse('A name has 1 to 20 characters.', '名称需为1至20个字符');
    account.nickName = name.trim();
  },

  uploadHeadImg({ imgData }, { world, account }) {
    account.avatarId = keepPicture(world, imgData);
  },

  wxBind: ({ code }, { world, account }) => bind(world, account, 'wechat', takeTicket(world, 'authorize', 'wechat', code)),

  wxUnBind(_, { account }) {
    delete account.bound.wechat;
  },

  getWxUserByCode: ({ code }, { world }) => ({
    bindKey: giveTicket(world, 'bind', 'wechat', takeTicket(world, 'authorize', 'wechat', code)),
  }),

  bindThirdUser({ bindType, bindKey }, { world, account }) {
    const provider = providerOf(bindType);
    bind(world, account, provider, takeTicket(world, 'bind', provider, bindKey));
  },

  unBindThirdUser({ bindType }, { account }) {
    delete account.bound[providerOf(bindType)];
  },

  joinExpMode(_, { account }) {
    account.expMode = true;
  },

  exitExpMode(_, { account }) {
    account.expMode = false;
  },

  delMember(_, { world, account }) {
    const { memberId } = account;
    const homes = homesOf(world, account);
    const shared = homes.find((home) => home.ownerId === memberId && home.members.length > 1);
    if (shared) refuse(`Others live in ${shared.homeName}. Hand it over or delete it first.`, `请先转让或删除家庭“${shared.homeName}”`);
    for (const home of homes) {
      if (home.ownerId === memberId) removeHome(world, home);
      else leaveHome(world, home, memberId);
    }
    world.accounts = world.accounts.filter((each) => each !== account);
    world.sessions = world.sessions.filter((session) => session.memberId !== memberId);
    world.invitations = world.invitations.filter(({ to }) => to !== memberId);
  },
};
