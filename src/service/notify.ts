import type { Page } from './records';
import { form, get, is } from './row';

export type NotifyConfig = {
  enableSystemNotify: boolean;
  enableSceneNotify: boolean;
  enableAINotify: boolean;
  enableNoDisturb: boolean;
  /** Seconds of the day. */
  noDisturbStartSec?: number;
  noDisturbEndSec?: number;
};

export type SystemNotice = { title: string; content: string; logTime: string; clickType?: number; clickUrl?: string; iconIndex?: string };

export const notify = {
  getNotifyMsgConfig: get('/notify/getNotifyMsgConfigV2', '', { answer: is<NotifyConfig> }),
  toggleSystemNotify: form('/notify/toggleSystemNotify', '', { changes: 'quietHours' }),
  toggleSceneNotify: form('/notify/toggleSceneNotify', '', { changes: 'quietHours' }),
  toggleAINotify: form('/notify/toggleAINotify', '', { changes: 'quietHours' }),
  setNoDisturbConfig: form('/notify/setNoDisturbConfig', 'enable startSec endSec', { changes: 'quietHours' }),
  getSystemNotifyMsgPageDTO: get('/notify/getSystemNotifyMsgPageDTO', 'pageNo pageSize', { answer: is<Page<SystemNotice>> }),
  getSystemNotifyWaitViewCount: get('/notify/getSystemNotifyWaitViewCount', '', {
    cache: 'getSystemNotifyWaitViewCount',
    answer: is<number | undefined>,
  }),
  clearSystemNotifyMsg: form('/notify/clearSystemNotifyMsg'),
  setAllSystemNotifyMsgView: form('/notify/setAllSystemNotifyMsgView'),
};
