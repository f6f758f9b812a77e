import type { Page } from './records';
import { form, get, is } from './row';
import type { Candidate } from './shapes';

export type Poster = { posterId: string; title: string; coverImg?: string };

/** `runTime` in minutes. */
export type PlayerFileDetail = {
  id: string;
  title?: string;
  fullPath?: string;
  coverImg?: string;
  rating?: string;
  genre?: string;
  director?: string;
  runTime?: number;
  overview?: string;
  cast?: string;
};

export const player = {
  getPlayerExPageInfo: get('/player/getPageInfoV2', 'deviceId', {
    cache: 'getPlayerExPageInfo',
    answer: is<{ ampDeviceId?: string; showAmp?: boolean }>,
  }),
  getPosters: get('/player/getPosters', 'deviceId searchKey= type= pageNo pageSize', {
    cache: 'getPosters',
    answer: is<Page<Poster>>,
  }),
  getAmpBindDeviceList: get('/player/getAmpBindDeviceList', 'deviceId', {
    cache: 'getAmpBindDeviceList',
    answer: is<{ list?: Candidate[] }>,
  }),
  getPlayerFileDetailDTO: get('/player/getPlayerFileDetailDTO', 'deviceId fileId', { result: 'reply', answer: is<PlayerFileDetail> }),
  getWDPosters: get('/player/getWDPosters', 'deviceId type pageNo pageSize searchKey', {
    result: 'reply',
    answer: is<Page<Poster>>,
  }),
  getPlayerConfigDTO: get('/player/getPlayerConfigDTO', 'deviceId', {
    result: 'silent',
    answer: is<{ canBindAmp?: boolean; ampDeviceName?: string; ampHomeDeviceId?: string }>,
  }),
  bindAmpDevice: form('/player/bindAmpDevice', 'deviceId ampDeviceId', { result: 'reply' }),
};
