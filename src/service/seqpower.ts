import { form, get, is } from './row';

/** `keyName` is built in, `channelName` is the user's. */
export type SeqPowerChannel = { key: string; keyName?: string; channelName?: string };

export const seqpower = {
  getSeqPowerConfigDTO: get('/seqpower/getSeqPowerConfigDTO', 'deviceId', {
    result: 'silent',
    answer: is<{ mapChannel?: SeqPowerChannel[] }>,
  }),
  modifySeqPowerChannelName: form('/seqpower/modifySeqPowerChannelName', 'deviceId key channelName', { result: 'plain' }),
};
