import { form, get, is } from './row';
import type { DeviceRecord } from './records';

type CurtainConfig = {
  canSetControlMode?: boolean;
  /** The value that is sent, to its name. */
  modes?: Record<string, string>;
  controlModeName?: string;
  openList?: DeviceRecord[];
  closeList?: DeviceRecord[];
};

export const curtain = {
  getCurtainExConfig: get('/curtain/getCurtainConfigDTO', 'deviceId', { cache: 'getCurtainExConfig', answer: is<CurtainConfig> }),
  setCurtainControlMode: form('/curtain/setCurtainControlMode', 'deviceId funVal'),
};
