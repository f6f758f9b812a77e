import { form, get, is } from './row';

export type GateLockPageInfo = {
  /** The kind of temporary password: "dsm" or "djlock". */
  showType?: string;
  openType?: number;
  canClose?: boolean;
  hasAuthOpen?: boolean;
  showLockSetting?: boolean;
};

export type GateLockConfigDTO = {
  notifyStatus?: number;
  canSetPwd?: boolean;
  hasPwd?: boolean;
  showCloseSetting?: boolean;
  canClose?: boolean;
  canCloudOpen?: boolean;
  cloudToken?: string;
  showUserConfig?: boolean;
  lstUser?: { userKey: string; nickName: string }[];
};

export const gatelock = {
  getGateLockExPageInfo: get('/gatelock/getPageInfoV2', 'deviceId', { cache: 'getGateLockExPageInfo', answer: is<GateLockPageInfo> }),
  getGateLockExConfig: get('/gatelock/getGateLockConfigDTO', 'deviceId', {
    cache: 'getGateLockExConfig',
    secure: true,
    answer: is<GateLockConfigDTO>,
  }),
  deleteGateLockUserConfig: form('/gatelock/deleteGateLockUserConfig', 'deviceId userKey', { changes: 'locks' }),
  changeGateLockCanCloseSetting: form('/gatelock/changeCanCloseSetting', 'deviceId canClose', { changes: 'locks' }),
  openGateLockByPassword: form('/gatelock/openGateLockByPassword', 'deviceId password'),
  closeGateLockByPassword: form('/gatelock/closeGateLockByPassword', 'deviceId password'),
  /** Never cached: the password ends with the day, and after one use. */
  getDJPassword: get('/gatelock/getDearLockTempPassword', 'deviceId regenerate', { answer: is<{ password: string }> }),
  modifyOpenPassword: form('/gatelock/modifyOpenPassword', 'deviceId password', { result: 'reply', changes: 'locks' }),
  changeCloudOpen: form('/gatelock/changeCloudOpen', 'deviceId canOpen', { result: 'reply', changes: 'locks' }),
  modifyUserNickName: form('/gatelock/modifyUserNickName', 'deviceId userKey nickName', { result: 'reply', changes: 'locks' }),
};
