import { get, is } from './row';

/** What a music host with a screen offers in its settings. */
export type PadConfig = {
  canAuthVoice?: boolean;
  canNotifyPic?: boolean;
  /** Number of photos on the host. */
  picNum?: number;
  showBroadCastSetting?: boolean;
};

export const pad = {
  getPadConfigDTO: get('/pad/getPadConfigDTO', 'deviceId', { answer: is<PadConfig> }),
};
