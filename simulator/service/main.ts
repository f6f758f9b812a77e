import { PUSH_PATH } from '../channel/push';
import type { Handlers } from '../cloud/handler';

/** The newest app is the one that runs here. */
const newest = { versionName: '1.0.0', apkUrl: '', jumpMarket: false };

export const main: Handlers<'main'> = {
  getShowSyncButton: () => true,
  getShowSecurityButton: () => true,
  getUpdatePack: () => newest,
  getSocketUrl: (_, { origin }) => ({ url: origin, path: PUSH_PATH }),
};
