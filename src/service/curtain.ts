import { form, get } from './row';

export const curtain = {
  getCurtainExConfig: get('/curtain/getCurtainConfigDTO', 'deviceId', { cache: 'getCurtainExConfig' }),
  setCurtainControlMode: form('/curtain/setCurtainControlMode', 'deviceId funVal'),
};
