import type { Examples } from './example';

export const gatelock: Examples<'gatelock'> = {
  getGateLockExPageInfo: { showType: 'dsm', canClose: true, hasAuthOpen: true, showLockSetting: true },
  getGateLockExConfig: {
    notifyStatus: 1,
    canSetPwd: true,
    hasPwd: false,
    showCloseSetting: true,
    canClose: true,
    canCloudOpen: false,
    showUserConfig: true,
    lstUser: [{ userKey: '1', nickName: 'Mara' }],
  },
};
