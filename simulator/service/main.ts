import { PUSH_PATH } from '../channel/push';
import type { Handlers } from '../cloud/handler';

export const main: Handlers<'main'> = {
  getSocketUrl: (_, { origin }) => ({ url: origin, path: PUSH_PATH }),
};
