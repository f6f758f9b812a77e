import { form, get, is } from './row';

export const curtain = {
  getCurtainExConfig: get('/curtain/getCurtainConfigDTO', 'deviceId', { cache: 'getCurtainExConfig', answer: is<Record<string, unknown>> }),
  setCurtainControlMode: form('/curtain/setCurtainControlMode', 'deviceId funVal'),
};
