import { form, get } from './row';

export const gatelock = {
  getGateLockExPageInfo: get('/gatelock/getPageInfoV2', 'deviceId', { cache: 'getGateLockExPageInfo' }),
  getGateLockExConfig: get('/gatelock/getGateLockConfigDTO', 'deviceId', { cache: 'getGateLockExConfig' }),
  deleteGateLockUserConfig: form('/gatelock/deleteGateLockUserConfig', 'deviceId userKey'),
  changeGateLockCanCloseSetting: form('/gatelock/changeCanCloseSetting', 'deviceId canClose'),
  openGateLockByPassword: form('/gatelock/openGateLockByPassword', 'deviceId password'),
  closeGateLockByPassword: form('/gatelock/closeGateLockByPassword', 'deviceId password'),
  getDJPassword: get('/gatelock/getDearLockTempPassword', 'deviceId regenerate', { cache: 'getDearLockTempPassword', secure: true }),
  modifyOpenPassword: form('/gatelock/modifyOpenPassword', 'deviceId password', { result: 'reply' }),
  changeCloudOpen: form('/gatelock/changeCloudOpen', 'deviceId canOpen', { result: 'reply' }),
  modifyUserNickName: form('/gatelock/modifyUserNickName', 'deviceId userKey nickName', { result: 'reply' }),
};
