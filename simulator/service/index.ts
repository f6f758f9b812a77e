import type { OperationName } from '#/service';
import { auth } from './auth';
import { common } from './common';
import { device } from './device';
import { deviceSettings } from './deviceSettings';
import { deviceTimers } from './deviceTimers';
import { home } from './home';
import { login } from './login';
import { main } from './main';
import { mainPage } from './mainPage';
import { member } from './member';
import { notify } from './notify';
import { room } from './room';
import { sceneList } from './sceneList';
import { voice } from './voice';

/** Where rows share a path, one handler serves them all. A row without one is answered with an empty `obj`. */
export const handlers = {
  ...auth,
  ...common,
  ...device,
  ...deviceSettings,
  ...deviceTimers,
  ...home,
  ...login,
  ...main,
  ...mainPage,
  ...member,
  ...notify,
  ...room,
  ...sceneList,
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
