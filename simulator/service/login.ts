import { checkCode, sendCode, spendCode } from '../cloud/codes';
import type { Context } from '../cloud/context';
import { text, type Handlers } from '../cloud/handler';
import { hashPassword, isPassword } from '../cloud/passwords';
import { refuse } from '../cloud/refuse';
import { bind, giveTicket, providerOf, takeTicket } from '../cloud/tickets';
import { accountNamed, newId, newSecret, type Account, type Provider, type World } from '../world';

function signIn({ world, service }: Context, { memberId }: Account) {
  const token = newSecret();
  world.sessions.push({ token, memberId, service });
  return { token };
}

function signInOrBind(context: Context, provider: Provider, user: string) {
  const account = context.world.accounts.find(({ bound }) => bound[provider] === user);
  return account ? signIn(context, account) : { bindId: giveTicket(context.world, 'bind', provider, user) };
}

function nameOf({ tel, email }: { tel: string; email: string }) {
  if (!email) return /^\+?\d{7,15}$/.test(tel.trim()) ? tel.trim() : refuse('This is not a valid phone number.', '手机号格式不正确');
  const address = email.trim().toLowerCase();
  return /^[^\s@]+@[^\s@]+$/.test(address) ? address : refuse('This is not a valid e-mail address.', '邮箱格式不正确');
}

const existing = (world: World, name: string) => accountNamed(world, name) ?? refuse('This account is not registered.', '该账号未注册');

const newPassword = (password: string) =>
  password.length >= 6 ? hashPassword(password) : refuse('A password needs at least 6 characters.', '密码至少需要6位');

/** Whoever knew the old password is signed out, on every phone. */
function changePassword(world: World, account: Account, password: string) {
  account.passwordHash = newPassword(password);
  world.sessions = world.sessions.filter(({ memberId }) => memberId !== account.memberId);
}

function newAccount(world: World, name: string, password: string): Account {
  const names = name.includes('@')
    ? { email: name, nickName: name.slice(0, name.indexOf('@')) }
    : { tel: name, nickName: `User ${name.slice(-4)}` };
  return { ...names, passwordHash: newPassword(password), memberId: newId(world), bound: {} };
}

export const login: Handlers<'login'> = {
  /** `loginType` says what the name is: 1 for a phone number, 2 for an e-mail address. */
  loginIn({ loginName, password, loginType }, context) {
    const name = text(loginName).trim();
    const account = Number(loginType) === (name.includes('@') ? 2 : 1) ? accountNamed(context.world, name) : undefined;
    if (!account || !isPassword(text(password), account.passwordHash)) refuse('Wrong account or password.', '账号或密码错误');
    return signIn(context, account);
  },

  loginInByWxCode: ({ code }, context) => signInOrBind(context, 'wechat', takeTicket(context.world, 'authorize', 'wechat', code)),

  loginInByAppleId({ appleId, identityToken, nonce }, context) {
    if (!context.apple.proves(identityToken, appleId, nonce)) refuse('Apple did not confirm this sign-in.', 'Apple 登录验证失败');
    return signInOrBind(context, 'apple', appleId);
  },

  // The app names the purposes differently when it asks for a code (2 reset, 3 sign-in) and when it proves one (3 reset, 1 sign-in).
  sendVerifyCode(fields, context) {
    const name = nameOf(fields);
    if (fields.type === '2') existing(context.world, name);
    sendCode(context, name, fields.type === '2' ? 'reset' : 'signIn');
    return { accountTag: accountNamed(context.world, name) ? 1 : 0 };
  },

  verifyCode: (fields, { world }) => checkCode(world, nameOf(fields), fields.code, fields.type === '3' ? 'reset' : 'signIn'),

  loginByCode(fields, context) {
    const { world } = context;
    const name = nameOf(fields);
    checkCode(world, name, fields.code, 'signIn');
    const account = accountNamed(world, name) ?? newAccount(world, name, fields.password);
    if (fields.bindKey) {
      const provider = providerOf(fields.bindType);
      bind(world, account, provider, takeTicket(world, 'bind', provider, fields.bindKey));
    }
    if (!world.accounts.includes(account)) world.accounts.push(account);
    spendCode(world, name);
    return signIn(context, account);
  },

  modifyPasswordByCode(fields, { world }) {
    const name = nameOf(fields);
    checkCode(world, name, fields.code, 'reset');
    changePassword(world, existing(world, name), fields.password);
    spendCode(world, name);
    return {};
  },

  modifyPasswordAtLogin({ password }, { world, account }) {
    changePassword(world, account, password);
    return {};
  },

  loginOut(_, { world, token }) {
    world.sessions = world.sessions.filter((session) => session.token !== token);
  },
};
