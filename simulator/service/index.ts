import type { OperationName } from '#/service';
import { auth } from './auth';
import { common } from './common';
import { home } from './home';
import { login } from './login';
import { main } from './main';
import { member } from './member';
import { room } from './room';
import { voice } from './voice';

/** Where rows share a path, one handler serves them all. A row without one is answered with an empty `obj`. */
export const handlers = {
  ...auth,
  ...common,
  ...home,
  ...login,
  ...main,
  ...member,
  ...room,
  ...voice,
};

/** Every other operation needs a token. */
export const openToAll: readonly OperationName[] = [
  'loginIn',
  'loginInByWxCode',
  'loginInByAppleId',
  'sendVerifyCode',
  'verifyCode',
  'loginByCode',
  'modifyPasswordByCode',
  'loginOut',
  // The push channel is open before anybody signs in.
  'getSocketUrl',
];
