import { get } from './row';

export const cloudAuth = {
  getCloudAuthListDTO: get('/cloudAuth/getCloudAuthListDTO', '', { result: 'reply' }),
};
