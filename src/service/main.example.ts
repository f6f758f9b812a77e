import type { Examples } from './example';

export const main: Examples<'main'> = {
  getShowSyncButton: true,
  getShowSecurityButton: true,
  getUpdatePack: { versionName: '1.0.0', apkUrl: '', jumpMarket: false },
};
