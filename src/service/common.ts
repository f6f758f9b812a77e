import { form, get, is, json } from './row';

/** Which optional settings the service lets this user see. */
export type SettingShowInfo = Partial<
  Record<'showLocalControl' | 'showMainPageRecom' | 'showExpMode' | 'hasExpMode' | 'showCloudControl', boolean>
>;

/** When the lists of a home last changed. Good only for telling whether they are the same as before. */
export type HomeSyncTime = { device?: number; scene?: number };

export type WeatherInfo = {
  /** °C */
  temp?: number | string;
  humidity?: number | string;
  aqi?: number | string;
  pm25?: number | string;
  /** "sun", "cloud", "overcast", "rain", "snow", "fog" or "sandstorm". */
  iconIndex?: string;
  weather?: string;
  /** Time stamps in milliseconds. */
  sunRise?: number | string;
  sunSet?: number | string;
};

type Shown<Field extends string> = Partial<Record<Field, string | number>>;

/** Everything in it is shown as it comes. */
export type WeatherDetailInfo = Shown<'province' | 'city' | 'region' | 'weatherIcon' | 'weather' | 'temp' | 'minTemp' | 'maxTemp'> &
  Shown<'quality' | 'wind' | 'uv' | 'humidity' | 'sunRise' | 'sunSet'> & {
    hourForecast?: Shown<'timeShow' | 'weatherIcon' | 'temp'>[];
    dayForecast?: Shown<'timeShow' | 'weatherIcon' | 'weather' | 'minTemp' | 'maxTemp'>[];
  };

/** A province, a city of it, or a district of that. */
export type CityNode = { label: string; value: string; children?: CityNode[] };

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
  getWeather: get('/common/getWeatherDTO', '', { result: 'soft', answer: is<WeatherInfo> }),
  getSettingShowDTO: get('/common/getSettingShowDTO', '', { cache: 'getSettingShowDTO', answer: is<SettingShowInfo> }),
  getLastModifyInfo: get('/common/getLastModifyInfo', '', { answer: is<HomeSyncTime> }),
  getWeatherDetail: get('/common/getWeatherDetail', '', { cache: 'getWeatherDetail', answer: is<WeatherDetailInfo> }),
  getCities: get('/common/getCitys', '', { answer: is<{ list?: CityNode[] }> }),
  submitErrorLog: json('/common/submitErrorLog', 'socket socketHomeId serverSocketConnect registering homeId errorMsg', {
    result: 'reply',
  }),
};
