import type { Examples } from './example';

export const videoMatrix: Examples<'videoMatrix'> = {
  getVideoMatrixConfig: { channelList: [{ channelNo: 1, channelName: 'Output 1', title: 'Living room' }] },
  getVideoMatrixConfigSelectDeviceList: { lst: [{ uuid: '861', name: 'Television' }] },
};
