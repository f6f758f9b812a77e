import type { Examples } from './example';

export const gatelock: Examples<'gatelock'> = {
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
