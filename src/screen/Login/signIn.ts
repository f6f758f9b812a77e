import { toast } from '#/common/overlay/toast';
import { sleep } from '#/core/format/check';
import { showFailure, type Reply } from '#/core/request/client';
import { fetchMember } from '#/core/account/member';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getToken, setToken } from '#/core/account/session';
import { textNow, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { authorizeApple } from '#/platform/apple';
import { authorizeWeChat } from '#/platform/wechat';
import { isEmail, type Binding } from './account';
import { askForAccount } from './draft';

const settle = () => sleep(500);

/** Tells what a check found wrong, if anything. */
export function refuses(wrong: TextKey | undefined) {
  if (wrong) toast(textNow(wrong), 'top');
  return wrong !== undefined;
}

/** Tells why the service didn't do it, if it didn't. */
export function failed(reply: Reply) {
  if (reply.code !== '200') showFailure(reply, 'top');
  return reply.code !== '200';
}

/** With the token stored, the root swaps the sign-in screens for the tabs. */
export async function enter(token: string) {
  await setToken(token);
  await fetchMember();
  if (getToken() === token) toast(textNow('login_success'));
}

/** The end of registering and resetting: the page slides away first, and a token then signs in. */
export async function returnToLogin(token?: string) {
  goTo('Login');
  if (!token) return;
  await settle();
  await enter(token);
}

export async function signInByPassword(loginName: string, password: string) {
  const reply = await ServiceApi.loginIn({ loginName, password, loginType: isEmail(loginName) ? 2 : 1 }, { loading: true });
  if (reply.obj?.token) await enter(reply.obj.token);
  else showFailure(reply, 'top');
}

async function enterOrBind(bindTag: Binding['bindTag'], asked: Promise<{ token?: string; bindId?: string } | undefined>) {
  // The request shows its own failure.
  const answer = await asked.catch(() => undefined);
  if (answer?.token) await enter(answer.token);
  else if (answer) askForAccount({ bindId: answer.bindId, bindTag });
}

export async function signInByWeChat() {
  const proof = await authorizeWeChat();
  if (!proof) return;
  // The app is only just coming back from WeChat.
  await settle();
  await enterOrBind('wechat', ServiceApi.loginInByWxCode(proof, { loading: true }));
}

export async function signInByApple() {
  const proof = await authorizeApple();
  if (proof) await enterOrBind('apple', ServiceApi.loginInByAppleId(proof, { loading: true }));
}
