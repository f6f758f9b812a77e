import { form, get, is, UPLOAD_TIMEOUT } from './row';

export type MemberInfo = {
  memberId: string;
  nickName?: string;
  avatarUrl?: string;
  tel?: string;
  email?: string;
  wxBind?: boolean;
  /** The account may be deleted. */
  showDel?: boolean;
};

export type MemberCenterInfo = { nickName: string; tel: string; memberAvatarUrl?: string };

export const member = {
  getMemberInfo: get('/member/getMemberInfo', '', { answer: is<MemberInfo>, anywhere: true }),
  getMemberCenter: get('/member/getMemberCenter', '', { cache: 'getMemberCenter', answer: is<MemberCenterInfo> }),
  bindThirdUser: form('/member/bindThirdUser', 'bindType bindKey'),
  unBindThirdUser: form('/member/unBindThirdUser', 'bindType'),
  getWxUserByCode: get('/member/getWxUserByCode', 'appId code', { answer: is<{ bindKey: string }> }),
  joinExpMode: form('/member/joinExpMode'),
  exitExpMode: form('/member/exitExpMode'),
  uploadHeadImg: form('/member/uploadHeadImg', 'imgData', { result: 'plain', loading: true, timeout: UPLOAD_TIMEOUT, changes: 'member' }),
  modifyMemberName: form('/member/modifyMemberName', 'name', { result: 'plain', changes: 'member' }),
  wxBind: form('/member/wxBind', 'appId code', { result: 'reply', changes: 'member', anywhere: true }),
  wxUnBind: form('/member/wxUnBind', '', { result: 'reply', changes: 'member', anywhere: true }),
  delMember: form('/member/delMember', '', { result: 'plain', anywhere: true }),
};
