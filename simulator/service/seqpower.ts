import type { Handlers } from '../cloud/handler';
import { storedRecord } from '../cloud/storedRecord';
import { nameOf } from '../cloud/things';

const config = storedRecord(({ pageType }) => ({
  mapChannel: [1, 2, 3, 4].map((no) => ({
    key: pageType === 'seqpower' ? `${no}` : `chan${no}`,
    keyName: `Channel ${no}`,
    channelName: '',
  })),
}));

export const seqpower: Handlers<'seqpower'> = {
  getSeqPowerConfigDTO: config.read,
  modifySeqPowerChannelName: config.set(({ key, channelName }, { mapChannel }) => ({
    mapChannel: mapChannel.map((channel) => (channel.key === key ? { ...channel, channelName: nameOf(channelName) } : channel)),
  })),
};
