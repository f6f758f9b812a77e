import { get } from './row';

export const pad = {
  getPadConfigDTO: get('/pad/getPadConfigDTO', 'deviceId', { result: 'reply' }),
};
