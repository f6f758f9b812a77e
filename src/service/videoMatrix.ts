import { form, get, json } from './row';

export const videoMatrix = {
  getVideoMatrixConfig: get('/videoMatrix/getVideoMatrixConfigDTO', 'deviceId'),
  modifyVideoMatrixConfigOutName: form('/videoMatrix/modifyVideoMatrixConfigOutName', 'deviceId channelNo outName'),
  getVideoMatrixConfigSelectDeviceList: get('/videoMatrix/getVideoMatrixConfigSelectDeviceList', '', { result: 'reply' }),
  modifyVideoMatrixConfig: json('/videoMatrix/modifyVideoMatrixConfig', 'bindDeviceId channelNo channelName iconIndex deviceId', {
    result: 'reply',
  }),
};
