import { form, get, is } from './row';

export type MemberInfo = { memberId: string };

export const member = {
  getMemberInfo: get('/member/getMemberInfo', '', { answer: is<MemberInfo> }),
  getMemberCenter: get('/member/getMemberCenter', '', { cache: 'getMemberCenter' }),
  bindThirdUser: form('/member/bindThirdUser', 'bindType bindKey'),
  unBindThirdUser: form('/member/unBindThirdUser', 'bindType'),
  getWxUserByCode: get('/member/getWxUserByCode', 'appId code'),
  joinExpMode: form('/member/joinExpMode'),
  exitExpMode: form('/member/exitExpMode'),
  uploadHeadImg: form('/member/uploadHeadImg', 'imgData', { result: 'reply' }),
  modifyMemberName: form('/member/modifyMemberName', 'name', { result: 'reply' }),
  wxBind: form('/member/wxBind', 'appId code', { result: 'reply' }),
  wxUnBind: form('/member/wxUnBind', '', { result: 'reply' }),
  delMember: form('/member/delMember', '', { result: 'reply' }),
};
