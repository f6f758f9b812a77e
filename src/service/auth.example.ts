import type { Examples } from './example';

export const auth: Examples<'auth'> = {
  getShareManageList: { lst: [], canAdd: true },
  getReceiptManageList: { lst: [] },
  getShareInfoForm: { uuid: '', tel: '', forever: true, authLevel: false },
};
