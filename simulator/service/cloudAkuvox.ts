// The intercom cloud's account and its family users.
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { managedHome } from '../cloud/things';
import { accountAt, link, listed } from '../outside/clouds/accounts';
import { stateOf } from '../state';
import { newId, type Home } from '../world';

export const INTERCOM_PASSWORD = 'door-1234';

/** Two people of one name, offered beside the home's own members. */
const namesakes = { 1901: 'Alex', 1902: 'Alex' };

export const familyUsersOf = stateOf((home: Home) => [
  { familyUserId: '1', familyUserName: 'Owner', admin: true, bindMemberId: home.ownerId },
]);

function membersOf({ world, home }: Context): Record<string, string> {
  const own = world.accounts.filter(({ memberId }) => home.members.some((member) => member.memberId === memberId));
  return { ...Object.fromEntries(own.map(({ memberId, nickName }) => [memberId, nickName])), ...namesakes };
}

function checkFree(context: Context, memberId: string) {
  if (!membersOf(context)[memberId]) refuse('This person is not a member of the home.', '该用户不是家庭成员');
  if (familyUsersOf(context.home).some(({ bindMemberId }) => bindMemberId === memberId))
    refuse('This member is already bound.', '该成员已绑定');
}

const userOf = (context: Context, id: string) =>
  familyUsersOf(managedHome(context)).find(({ familyUserId }) => familyUserId === id) ?? refuse('This user does not exist.', '用户不存在');

export const cloudAkuvox: Handlers<'akuvox'> = {
  getAkuvoxAuthDTO(_, context) {
    const { home } = context;
    const { linked } = accountAt(home, 'akuvox');
    const members = membersOf(context);
    return {
      needAuth: !linked,
      canAuth: true,
      lst: listed(home, 'akuvox').map((device, index) => ({ ...device, deviceId: String(8001 + index) })),
      familyUsers: linked ? familyUsersOf(home).map((user) => ({ ...user, bindMemberName: members[user.bindMemberId] })) : [],
      members,
    };
  },

  loginAuth({ account, password }, context) {
    if (!account.includes('@') || password !== INTERCOM_PASSWORD) refuse('The account or the password is wrong.', '账号或密码错误');
    link(context, managedHome(context), 'akuvox');
  },

  bindFamilyUser({ memberId, email, firstName, lastName }, context) {
    const users = familyUsersOf(managedHome(context));
    checkFree(context, memberId);
    if (!email.includes('@')) refuse('This is not an email address.', '邮箱格式不正确');
    users.push({ familyUserId: newId(context.world), familyUserName: `${firstName} ${lastName}`, admin: false, bindMemberId: memberId });
  },

  modifyBindMemberId({ id, memberId }, context) {
    const user = userOf(context, id);
    if (user.bindMemberId !== memberId) checkFree(context, memberId);
    user.bindMemberId = memberId;
  },

  unBindFamilyUser({ id }, context) {
    const user = userOf(context, id);
    const users = familyUsersOf(context.home);
    if (user.admin) refuse('The administrator cannot be unbound.', '不能解绑管理员');
    users.splice(users.indexOf(user), 1);
  },
};
