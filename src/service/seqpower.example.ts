import type { Examples } from './example';

export const seqpower: Examples<'seqpower'> = {
  getSeqPowerConfigDTO: { mapChannel: [{ key: 'switch1', keyName: 'Channel 1', channelName: 'Amplifier' }] },
};
