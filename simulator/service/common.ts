import type { Handlers } from '../cloud/handler';

export const common: Handlers<'common'> = {
  getSettingShowDTO: (_, { account }) => ({
    showLocalControl: true,
    showMainPageRecom: true,
    showCloudControl: true,
    showExpMode: true,
    hasExpMode: account.expMode ?? false,
  }),
};
