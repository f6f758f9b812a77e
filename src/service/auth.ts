import { form, get, is, json } from './row';

export type InviteMemberForm = { homeName: string; canInvite: boolean; canManageMember: boolean };

export type ShareCard = { title: string; desc: string; url: string };

/** The message of each invitation that waits for an answer, by its `shareId`. */
export type PendingInvitations = Record<string, string>;

export const auth = {
  delFamilyMembers: form('/auth/delFamilyMembers', 'homeId memberIds,'),
  getInviteMemberForm: get('/auth/getInviteMemberForm', 'homeId', { result: 'plain', answer: is<InviteMemberForm> }),
  inviteFamilyMemberByTel: form('/auth/inviteFamilyMemberByTel', 'homeId tel authAdmin'),
  getFamilyMemberInviteQRCode: get('/auth/getFamilyMemberInviteQRCode', 'homeId authAdmin', { answer: is<string> }),
  getFamilyMemberInviteInfo4Share: get('/auth/getFamilyMemberInviteInfo4Share', 'homeId authAdmin', { answer: is<ShareCard> }),
  addFamilyMemberByCode: form('/auth/addFamilyMemberByCode', 'code'),
  addFamilyMemberById: form('/auth/addFamilyMemberById', 'id'),
  getNeedReceiveFamily: get('/auth/getNeedReceiveFamily', '', { result: 'plain', answer: is<PendingInvitations> }),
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
