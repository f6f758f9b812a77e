import { form, get, is, json } from './row';

export const auth = {
  delFamilyMembers: form('/auth/delFamilyMembers', 'homeId memberIds,'),
  getInviteMemberForm: get('/auth/getInviteMemberForm', 'homeId', { result: 'plain' }),
  inviteFamilyMemberByTel: form('/auth/inviteFamilyMemberByTel', 'homeId tel authAdmin'),
  getFamilyMemberInviteQRCode: get('/auth/getFamilyMemberInviteQRCode', 'homeId authAdmin'),
  getFamilyMemberInviteInfo4Share: get('/auth/getFamilyMemberInviteInfo4Share', 'homeId authAdmin'),
  addFamilyMemberByCode: form('/auth/addFamilyMemberByCode', 'code'),
  addFamilyMemberById: form('/auth/addFamilyMemberById', 'id'),
  getNeedReceiveFamily: get('/auth/getNeedReceiveFamily', '', { result: 'plain' }),
  receiptFamilyMemberInvite: form('/auth/receiptFamilyMemberInvite', 'shareId'),
  refuseShare: form('/auth/refuseShare', 'shareId', { result: 'reply' }),
  getShareManageList: get('/auth/getShareManageList', '', { result: 'reply' }),
  getReceiptManageList: get('/auth/getReceiptManageList', '', { result: 'reply' }),
  getShareInfoForm: get('/auth/getShareInfoForm', 'id homeId', { result: 'reply', fixed: { shareType: '1' } }),
  addOrUpdateShareInfo: json('/auth/addOrUpdateShareInfo', '', { result: 'reply', body: is<unknown> }),
  delShare: form('/auth/delShare', 'shareId', { result: 'reply' }),
  delReceiptShare: form('/auth/delReceiptShare', 'shareId', { result: 'reply' }),
  receiptShare: form('/auth/receiptShare', 'shareId', { result: 'reply' }),
};
