import type { PadConfig } from './pad';
import type { Page } from './records';
import { form, get, is, json } from './row';
import type { Candidate } from './shapes';

export type ChannelEntry = { uuid?: string; musicName?: string; artistName?: string };

export const MusicType = { local: 0, favoriteList: 1, favoriteMusic: 2, rank: 3, fm: 4 } as const;

export const music = {
  syncPosition: form('/music/syncPosition', 'deviceId'),
  getChannelMusicList: get('/music/getChannelMusicList', 'deviceId musicType parentDeviceMusicId= pageNo pageSize', {
    cache: 'getChannelMusicList',
    answer: is<Page<ChannelEntry>>,
  }),
  getMusicLocalControlInfo: get('/music/getLocalControlInfo', 'deviceId', {
    cache: 'getMusicLocalControlInfo',
    answer: is<Record<string, unknown>>,
  }),
  // These two have no cache of their own: see `readHost` in `core/music/hostRequests.ts`.
  downGetResource: get('/music/downGetResource', 'deviceId funVal'),
  getResourceById: get('/music/getResourceByIdNew', 'id'),
  submitLargeDownCmdLog: json('/music/submitLargeDownCmdLog', 'cmd', { result: 'reply' }),
  musicGetResourceById: get('/music/getResourceById', 'id', { result: 'reply' }),
  getBSMusicPathDTO: get('/music/getBSMusicPathDTO', 'deviceId folderId?', { result: 'reply' }),
  getSbkConfigDTO: get('/music/getSbkConfigDTO', 'deviceId', { answer: is<PadConfig> }),
  musicGetVoiceMapSelectList: get('/music/getVoiceMapSelectList', 'deviceId type categoryIds structIds', {
    answer: is<{ lst?: Candidate[] }>,
  }),
  musicUpdateDeviceVoiceMaps: json('/music/updateDeviceVoiceMaps', '?deviceId ?type', { body: is<readonly string[]> }),
  resetMusic: form('/music/resetMusic', 'deviceId'),
};
