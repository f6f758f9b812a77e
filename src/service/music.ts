import type { Page } from './records';
import { form, get, is, json } from './row';

export const music = {
  syncPosition: form('/music/syncPosition', 'deviceId'),
  getChannelMusicList: get('/music/getChannelMusicList', 'deviceId musicType parentDeviceMusicId= pageNo pageSize', {
    cache: 'getChannelMusicList',
    answer: is<Page<Record<string, unknown>>>,
  }),
  getMusicLocalControlInfo: get('/music/getLocalControlInfo', 'deviceId', {
    cache: 'getMusicLocalControlInfo',
    answer: is<Record<string, unknown>>,
  }),
  downGetResource: get('/music/downGetResource', 'deviceId funVal', { cache: 'downGetResource' }),
  getResourceById: get('/music/getResourceByIdNew', 'id', { cache: 'getResourceByIdNew' }),
  submitLargeDownCmdLog: json('/music/submitLargeDownCmdLog', 'cmd', { result: 'reply' }),
  musicGetResourceById: get('/music/getResourceById', 'id', { result: 'reply' }),
  musicSyncPosition: get('/music/syncPosition', 'deviceId', { result: 'reply' }),
  getBSMusicPathDTO: get('/music/getBSMusicPathDTO', 'deviceId folderId?', { result: 'reply' }),
  getSbkConfigDTO: get('/music/getSbkConfigDTO', 'deviceId', { result: 'reply' }),
  musicGetVoiceMapSelectList: get('/music/getVoiceMapSelectList', 'deviceId type categoryIds structIds', { result: 'reply' }),
  musicUpdateDeviceVoiceMaps: json('/music/updateDeviceVoiceMaps', '?deviceId ?type', { result: 'reply', body: is<unknown> }),
  resetMusic: form('/music/resetMusic', 'deviceId', { result: 'reply' }),
};
