import { form, get } from './row';

export const notify = {
  getNotifyMsgConfig: get('/notify/getNotifyMsgConfigV2'),
  toggleSystemNotify: form('/notify/toggleSystemNotify'),
  toggleSceneNotify: form('/notify/toggleSceneNotify'),
  toggleAINotify: form('/notify/toggleAINotify'),
  setNoDisturbConfig: form('/notify/setNoDisturbConfig', 'enable startSec endSec'),
  getSystemNotifyMsgPageDTO: get('/notify/getSystemNotifyMsgPageDTO', 'pageNo pageSize'),
  getSystemNotifyWaitViewCount: get('/notify/getSystemNotifyWaitViewCount', '', { cache: 'getSystemNotifyWaitViewCount' }),
  clearSystemNotifyMsg: form('/notify/clearSystemNotifyMsg'),
  setAllSystemNotifyMsgView: form('/notify/setAllSystemNotifyMsgView'),
};
