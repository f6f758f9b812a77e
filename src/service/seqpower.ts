import { form, get } from './row';

export const seqpower = {
  getSeqPowerConfigDTO: get('/seqpower/getSeqPowerConfigDTO', 'deviceId', { result: 'reply' }),
  modifySeqPowerChannelName: form('/seqpower/modifySeqPowerChannelName', 'deviceId key channelName', { result: 'reply' }),
};
