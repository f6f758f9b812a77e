import { get } from './row';

export const light = {
  getLightConfigDTO: get('/light/getLightConfigDTO', 'deviceId', { result: 'reply' }),
};
