import { cityTree } from '../cloud/cities';
import type { Handlers } from '../cloud/handler';
import { weatherDetailOf, weatherOf } from '../cloud/weather';

export const common: Handlers<'common'> = {
  getSettingShowDTO: (_, { account }) => ({
    showLocalControl: true,
    showMainPageRecom: true,
    showCloudControl: true,
    showExpMode: true,
    hasExpMode: account.expMode ?? false,
  }),
  /** What it reports stands in the log. */
  submitErrorLog() {},
  getCities: (_, context) => ({ list: cityTree(context) }),
  getLastModifyInfo: (_, { home }) => home.stamps,
  getWeather: (_, context) => weatherOf(context),
  getWeatherDetail: (_, context) => weatherDetailOf(context),
};
