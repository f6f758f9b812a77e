import { form, get, is, json } from './row';

/** Which optional settings the service lets this user see. */
export type SettingShowInfo = Partial<
  Record<'showLocalControl' | 'showMainPageRecom' | 'showExpMode' | 'hasExpMode' | 'showCloudControl', boolean>
>;

export const common = {
  loginDevice: json(
    '/common/loginDevice',
    'deviceId token apnsToken homeId appType appName os manufacturer model systemVersion version bundleId id brand systemName deviceName',
    { result: 'ignored' },
  ),
  updateHwPushToken: form('/common/updateHwPushToken', 'deviceId token', { result: 'reply' }),
  updateXiaoMiPushToken: form('/common/updateXiaoMiPushToken', 'deviceId token', { result: 'reply' }),
  updateOppoPushToken: form('/common/updateOppoPushToken', 'deviceId token', { result: 'reply' }),
  updateVivoPushToken: form('/common/updateVivoPushToken', 'deviceId token', { result: 'reply' }),
  updateHonorPushToken: form('/common/updateHonorPushToken', 'deviceId token', { result: 'reply' }),
  getWeather: get('/common/getWeatherDTO', '', { result: 'soft' }),
  getSettingShowDTO: get('/common/getSettingShowDTO', '', { cache: 'getSettingShowDTO', answer: is<SettingShowInfo> }),
  getLastModifyInfo: get('/common/getLastModifyInfo'),
  getWeatherDetail: get('/common/getWeatherDetail', '', { cache: 'getWeatherDetail' }),
  getCitys: get('/common/getCitys', '', { result: 'reply' }),
  submitErrorLog: json('/common/submitErrorLog', 'socket socketHomeId serverSocketConnect registering homeId errorMsg', {
    result: 'reply',
  }),
};
