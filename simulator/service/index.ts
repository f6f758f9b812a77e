import type { OperationName } from '#/service';
import { auth } from './auth';
import { category } from './category';
import { common } from './common';
import { device } from './device';
import { deviceBindings } from './deviceBindings';
import { deviceLogs } from './deviceLogs';
import { deviceSettings } from './deviceSettings';
import { deviceTimers } from './deviceTimers';
import { home } from './home';
import { homeConfig } from './homeConfig';
import { lock } from './lock';
import { login } from './login';
import { main } from './main';
import { mainPage } from './mainPage';
import { member } from './member';
import { notify } from './notify';
import { player } from './player';
import { relay } from './relay';
import { room } from './room';
import { sceneCatalogue } from './sceneCatalogue';
import { sceneEditor } from './sceneEditor';
import { sceneList } from './sceneList';
import { sceneTemplates } from './sceneTemplates';
import { stat } from './stat';
import { security } from './security';
import { voice } from './voice';

/** Where rows share a path, one handler serves them all. A row without one is answered with its example, or else an empty `obj`. */
export const handlers = {
  ...auth,
  ...category,
  ...common,
  ...device,
  ...deviceBindings,
  ...deviceLogs,
  ...deviceSettings,
  ...deviceTimers,
  ...home,
  ...homeConfig,
  ...lock,
  ...login,
  ...main,
  ...mainPage,
  ...member,
  ...notify,
  ...player,
  ...relay,
  ...room,
  ...sceneCatalogue,
  ...sceneEditor,
  ...sceneList,
  ...sceneTemplates,
  ...stat,
  ...security,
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
