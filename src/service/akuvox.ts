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

/** `akuvoxKey` is the entry of an intercom panel, or two joined by "|"; `mapKey` what it stands for in the home. */
export type IntercomKeyMap = { akuvoxKey: string; mapKey: string };

/** A password for a visitor. Times are local: "2026-03-05 09:07:00". */
export type IntercomTempKey = {
  tempKey: string;
  beginTime?: string;
  endTime?: string;
  /** How often it may be used. */
  counts?: number;
  valid?: boolean;
  qrcodeUrl?: string;
};

export const akuvox = {
  getAkuvoxSipDTO: get('/akuvox/getAkuvoxSipDTOV2', '', { result: 'silent', answer: is<SipAccount | null> }),
  getAkuvoxDeviceUnit: get('/akuvox/getAkuvoxDeviceUnit', 'deviceId', { answer: is<IntercomUnit> }),
  openDoor: form('/akuvox/openDoor', 'deviceId relayId'),
  bindMapByAkuvoxKey: form('/akuvox/bindMapByAkuvoxKey', 'deviceId akuvoxKey mapType mapKey'),
  delMapByAkuvoxKey: form('/akuvox/delMapByAkuvoxKey', 'deviceId akuvoxKey mapType'),
  getRotateMapList: get('/akuvox/getRotateMapList', 'deviceId mapType', { result: 'silent', answer: is<{ list?: IntercomKeyMap[] }> }),
  getAkuvoxConfigDTO: get('/akuvox/getAkuvoxConfigDTO', 'deviceId', {
    answer: is<{ showNameConfig?: boolean; netSwitchList?: Record<string, string> }>,
  }),
  delAkuvoxNetSwitchConfig: form('/akuvox/delAkuvoxNetSwitchConfig', 'deviceId key'),
  updateAkuvoxNetSwitchConfigName: form('/akuvox/updateAkuvoxNetSwitchConfigName', 'deviceId key name'),
  getAkuvoxAuthDTO: get('/akuvox/getAkuvoxAuthDTOV2', '', { result: 'plain', answer: is<AkuvoxAuthInfo | undefined> }),
  unBindFamilyUser: form('/akuvox/unBindFamilyUser', 'id'),
  modifyBindMemberId: form('/akuvox/modifyBindMemberId', 'id memberId'),
  getTempKeyList: get('/akuvox/getTempKeyList', 'deviceId', { cache: 'getTempKeyList', secure: true, answer: is<IntercomTempKey[]> }),
  addTempKey: form('/akuvox/addTempKey', 'beginTime endTime counts deviceId', { changes: 'settings' }),
  delTempKey: form('/akuvox/delTempKey', 'tempKey deviceId', { changes: 'settings' }),
  bindFamilyUser: form('/akuvox/bindFamilyUser', 'memberId email firstName lastName', { result: 'plain' }),
  loginAuth: form('/akuvox/loginAuth', 'account password', { result: 'plain' }),
};
