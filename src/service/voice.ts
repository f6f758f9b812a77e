import { form, get, is, json } from './row';
import type { Candidate } from './shapes';

export type CoopAuthUser = { id: string; name: string; canModifyName: boolean };

/** With `needUId`, what the platform may reach is chosen for each of its users. */
export type VoiceApp = { appId: string; appName: string; supportDevice: boolean; supportScene: boolean; needUId: boolean };

export type VoiceNotifyDevice = { deviceId: string; title?: string; desc?: string };

export const voice = {
  modifyCoopAuthUserName: form('/voice/modifyCoopAuthUserName', 'id name'),
  getSupportVoiceAppList: get('/voice/getSupportVoiceAppList', '', { answer: is<VoiceApp[]> }),
  getNetDeviceList: get('/voice/getNetDeviceList', 'appId', { answer: is<{ list?: { uuid: string; name: string }[] }> }),
  getVoiceAuthInfo: get('/voice/getVoiceAuthInfo', '', { answer: is<{ canUseVoice?: boolean }> }),
  getVoiceNotifySelectDeviceList: get('/voice/getVoiceNotifySelectDeviceList', '', {
    cache: 'getVoiceNotifySelectDeviceList',
    answer: is<{ devices?: VoiceNotifyDevice[] }>,
  }),
  exVoiceMsg: json('/voice/exVoiceMsg', '?voiceType ?voiceToIds ?msg ?suffix data?', { result: 'reply', answer: is<string | undefined> }),
  voiceGetVoiceMapSelectList: get('/voice/getVoiceMapSelectList', 'appId type uid? netDeviceId=', {
    result: 'reply',
    answer: is<{ lst?: Candidate[] }>,
  }),
  voiceUpdateDeviceVoiceMaps: json('/voice/updateDeviceVoiceMaps', '?appId ?type ?uid? ?netDeviceId=', {
    result: 'reply',
    body: is<readonly string[]>,
  }),
  getCoopAuthUsers: get('/voice/getCoopAuthUsers', 'appId', { answer: is<CoopAuthUser[]> }),
  resetHomeKit: form('/voice/resetHomeKit', 'netDeviceId?', { result: 'reply' }),
  getVoiceSettingDTO: get('/voice/getVoiceSettingDTO', '', { result: 'reply' }),
};
