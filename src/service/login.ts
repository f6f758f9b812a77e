import { form, is, json } from './row';

/** A sign-in through WeChat or Apple that no account is bound to gives a `bindId` in place of the token. */
export type SignIn = { token?: string; bindId?: string };

/** `accountTag` 1: the account exists, so the code signs it in without a password. */
export type CodeSent = { accountTag?: number };

export const login = {
  loginIn: json('/login/loginIn', 'loginName password loginType', { readOnly: true, result: 'reply', answer: is<SignIn> }),
  loginInByWxCode: form('/login/loginInByWxCode', 'appId code', { readOnly: true, answer: is<SignIn> }),
  loginInByAppleId: form('/login/loginInByAppleId', 'appleId identityToken nonce', { readOnly: true, answer: is<SignIn> }),
  sendVerifyCode: form('/login/sendVerifyCode', 'tel? email? type', { result: 'reply', answer: is<CodeSent> }),
  verifyCode: form('/login/verifyCode', 'tel? email? code type', { readOnly: true, result: 'reply' }),
  loginByCode: form('/login/loginByCode', 'password? tel? email? code bindKey? bindType?', { result: 'reply', answer: is<SignIn> }),
  modifyPasswordByCode: form('/login/modifyPasswordByCode', 'password tel? email? code', {
    result: 'reply',
    answer: is<SignIn>,
    anywhere: true,
  }),
  modifyPasswordAtLogin: form('/login/modifyPasswordAtLogin', 'password', { result: 'reply', answer: is<SignIn>, anywhere: true }),
  loginOut: form('/login/loginOut', '', { result: 'reply' }),
};
