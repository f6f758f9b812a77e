import { form, get, is, json } from './row';
import type { Candidate } from './shapes';

/** One channel number. It describes both the input and the output of that number. */
export type MatrixChannel = {
  channelNo: number;
  /** Of the input. */
  channelName?: string;
  /** Of the output. */
  title?: string;
  /** The home's device on the input, if it is one. */
  deviceId?: string;
  pageType?: string;
  /** Of a source that the home can't control. */
  iconIndex?: string;
};

export const videoMatrix = {
  getVideoMatrixConfig: get('/videoMatrix/getVideoMatrixConfigDTO', 'deviceId', { answer: is<{ channelList?: Partial<MatrixChannel>[] }> }),
  modifyVideoMatrixConfigOutName: form('/videoMatrix/modifyVideoMatrixConfigOutName', 'deviceId channelNo outName', {
    changes: 'settings',
  }),
  getVideoMatrixConfigSelectDeviceList: get('/videoMatrix/getVideoMatrixConfigSelectDeviceList', '', {
    answer: is<{ list?: Candidate[] }>,
  }),
  modifyVideoMatrixConfig: json('/videoMatrix/modifyVideoMatrixConfig', 'bindDeviceId channelNo channelName iconIndex deviceId', {
    changes: 'settings',
    result: 'reply',
  }),
};
