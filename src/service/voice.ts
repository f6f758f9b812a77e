import { form, get, is, json } from './row';

export type CoopAuthUser = { id: string; name: string; canModifyName: boolean };

export const voice = {
  modifyCoopAuthUserName: form('/voice/modifyCoopAuthUserName', 'id name'),
  getSupportVoiceAppList: get('/voice/getSupportVoiceAppList'),
  getNetDeviceList: get('/voice/getNetDeviceList', 'appId'),
  getVoiceAuthInfo: get('/voice/getVoiceAuthInfo'),
  getVoiceNotifySelectDeviceList: get('/voice/getVoiceNotifySelectDeviceList', '', { cache: 'getVoiceNotifySelectDeviceList' }),
  exVoiceMsg: json('/voice/exVoiceMsg', '?voiceType ?voiceToIds ?msg ?suffix data?', { result: 'reply' }),
  voiceGetVoiceMapSelectList: get('/voice/getVoiceMapSelectList', 'appId type uid netDeviceId', { result: 'reply' }),
  voiceUpdateDeviceVoiceMaps: json('/voice/updateDeviceVoiceMaps', '?appId ?type ?uid ?netDeviceId', {
    result: 'reply',
    body: is<unknown>,
  }),
  getCoopAuthUsers: get('/voice/getCoopAuthUsers', 'appId', { result: 'reply', answer: is<CoopAuthUser[]> }),
  resetHomeKit: form('/voice/resetHomeKit', 'netDeviceId?', { result: 'reply' }),
  getVoiceSettingDTO: get('/voice/getVoiceSettingDTO', '', { result: 'reply' }),
};
