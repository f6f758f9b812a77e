import { form, get, is, json } from './row';

export type InviteMemberForm = { homeName: string; canInvite: boolean; canManageMember: boolean };

export type ShareCard = { title: string; desc: string; url: string };

/** The message of each invitation that waits for an answer, by its `shareId`. */
export type PendingInvitations = Record<string, string>;

export type SharedRoom = { roomId: string; roomName?: string; selected?: boolean };
export type SharedFloor = { layerId: string; layerName?: string; selected?: boolean; lstRoom?: SharedRoom[] };
export type SharedCategory = { uuid: string; categoryName?: string; selected?: boolean };

/** The form of one share. It is posted back whole, with any further fields that the service sent. */
export type ShareInfo = {
  uuid?: string;
  /** The app never reads it. */
  homeId?: string;
  /** The guest's phone number or e-mail address. */
  tel?: string;
  /** Timestamps in milliseconds. They are sent also with `forever`. */
  startTime?: number;
  endTime?: number;
  forever?: boolean;
  /** The guest gets administrator rights. */
  authLevel?: boolean;
  lstLayer?: SharedFloor[];
  lstCategory?: SharedCategory[];
};

export type GivenShare = { uuid: string; memberName?: string; memberDesc?: string; authStatusMsg?: string };
export type ShareManageList = { lst?: { homeId: string; homeName?: string; lst?: GivenShare[] }[]; canAdd?: boolean };

/** `needReceipt`: it waits for the user's answer. */
export type ReceivedShare = { uuid: string; homeId: string; homeName?: string; receiptMsg?: string; needReceipt?: boolean };
export type ReceiptManageList = { lst?: ReceivedShare[] };

export const auth = {
  delFamilyMembers: form('/auth/delFamilyMembers', 'homeId memberIds,', { changes: 'homes' }),
  getInviteMemberForm: get('/auth/getInviteMemberForm', 'homeId', { result: 'plain', answer: is<InviteMemberForm> }),
  inviteFamilyMemberByTel: form('/auth/inviteFamilyMemberByTel', 'homeId tel authAdmin'),
  getFamilyMemberInviteQRCode: get('/auth/getFamilyMemberInviteQRCode', 'homeId authAdmin', { answer: is<string> }),
  getFamilyMemberInviteInfo4Share: get('/auth/getFamilyMemberInviteInfo4Share', 'homeId authAdmin', { answer: is<ShareCard> }),
  addFamilyMemberByCode: form('/auth/addFamilyMemberByCode', 'code', { changes: 'homes' }),
  addFamilyMemberById: form('/auth/addFamilyMemberById', 'id', { changes: 'homes' }),
  getNeedReceiveFamily: get('/auth/getNeedReceiveFamily', '', { result: 'plain', answer: is<PendingInvitations> }),
  receiptFamilyMemberInvite: form('/auth/receiptFamilyMemberInvite', 'shareId', { changes: 'homes' }),
  refuseShare: form('/auth/refuseShare', 'shareId', { result: 'plain', changes: 'homes' }),
  getShareManageList: get('/auth/getShareManageList', '', { result: 'silent', answer: is<ShareManageList> }),
  getReceiptManageList: get('/auth/getReceiptManageList', '', { result: 'silent', answer: is<ReceiptManageList> }),
  getShareInfoForm: get('/auth/getShareInfoForm', 'id homeId', { result: 'plain', answer: is<ShareInfo>, fixed: { shareType: '1' } }),
  addOrUpdateShareInfo: json('/auth/addOrUpdateShareInfo', '', { result: 'plain', body: is<ShareInfo>, changes: 'homes' }),
  delShare: form('/auth/delShare', 'shareId', { result: 'plain', changes: 'homes' }),
  delReceiptShare: form('/auth/delReceiptShare', 'shareId', { result: 'plain', changes: 'homes' }),
  receiptShare: form('/auth/receiptShare', 'shareId', { result: 'plain', changes: 'homes' }),
};
