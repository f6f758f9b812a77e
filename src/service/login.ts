import { form, json } from './row';

export const login = {
  loginIn: json('/login/loginIn', 'loginName password loginType', { result: 'reply' }),
  loginInByWxCode: form('/login/loginInByWxCode', 'appId code'),
  loginInByAppleId: form('/login/loginInByAppleId', 'appleId identityToken nonce'),
  sendVerifyCode: form('/login/sendVerifyCode', 'tel? email? type', { result: 'reply' }),
  verifyCode: form('/login/verifyCode', 'tel? email? code type', { result: 'reply' }),
  loginByCode: form('/login/loginByCode', 'password? tel? email? code bindKey? bindType?', { result: 'reply' }),
  modifyPasswordByCode: form('/login/modifyPasswordByCode', 'password tel? email? code', { result: 'reply' }),
  modifyPasswordAtLogin: form('/login/modifyPasswordAtLogin', 'password', { result: 'reply' }),
  loginOut: form('/login/loginOut', '', { result: 'reply' }),
};
