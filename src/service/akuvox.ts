import type { CloudDeviceAddList } from './cloud';
import { form, get, is } from './row';

export type AkuvoxFamilyUser = {
  familyUserId: string;
  familyUserName?: string;
  bindMemberId?: string;
  bindMemberName?: string;
  admin?: boolean;
};

/** `members` are the names of those who may be bound, by member id. */
export type AkuvoxAuthInfo = CloudDeviceAddList & { familyUsers?: AkuvoxFamilyUser[]; members?: Record<string, string> };

/** A station's number and place. The native side reads more of it. */
export type IntercomUnit = { sip?: string; location?: string };

/** The phone's account at the home's intercom. `sip_passwd` is a secret. */
export type SipAccount = Partial<
  Record<'user_sip' | 'display_name' | 'sip_passwd' | `${'sip' | 'rtsp'}_server${'' | '_ipv6'}`, string> & { trans_type: string | number }
>;

export const akuvox = {
  getAkuvoxSipDTO: get('/akuvox/getAkuvoxSipDTOV2', '', { result: 'silent', answer: is<SipAccount | null> }),
  getAkuvoxDeviceUnit: get('/akuvox/getAkuvoxDeviceUnit', 'deviceId', { answer: is<IntercomUnit> }),
  openDoor: form('/akuvox/openDoor', 'deviceId relayId'),
  bindMapByAkuvoxKey: form('/akuvox/bindMapByAkuvoxKey', 'deviceId akuvoxKey mapType mapKey'),
  delMapByAkuvoxKey: form('/akuvox/delMapByAkuvoxKey', 'deviceId akuvoxKey mapType'),
  getRotateMapList: get('/akuvox/getRotateMapList', 'deviceId mapType', { result: 'silent' }),
  getAkuvoxConfigDTO: get('/akuvox/getAkuvoxConfigDTO', 'deviceId'),
  delAkuvoxNetSwitchConfig: form('/akuvox/delAkuvoxNetSwitchConfig', 'deviceId key'),
  updateAkuvoxNetSwitchConfigName: form('/akuvox/updateAkuvoxNetSwitchConfigName', 'deviceId key name'),
  getAkuvoxAuthDTO: get('/akuvox/getAkuvoxAuthDTOV2', '', { result: 'plain', answer: is<AkuvoxAuthInfo> }),
  unBindFamilyUser: form('/akuvox/unBindFamilyUser', 'id'),
  modifyBindMemberId: form('/akuvox/modifyBindMemberId', 'id memberId'),
  getTempKeyList: get('/akuvox/getTempKeyList', 'deviceId', { cache: 'getTempKeyList', secure: true }),
  addTempKey: form('/akuvox/addTempKey', 'beginTime endTime counts deviceId'),
  delTempKey: form('/akuvox/delTempKey', 'tempKey deviceId'),
  bindFamilyUser: form('/akuvox/bindFamilyUser', 'memberId email firstName lastName', { result: 'plain' }),
  loginAuth: form('/akuvox/loginAuth', 'account password', { result: 'plain' }),
};
