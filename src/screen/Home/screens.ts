export const screens = {
  Home: () => import('./Home'),
  RunDeviceScreen: () => import('./running/RunDeviceScreen'),
  WeatherDetail: () => import('./weather/WeatherDetail'),
};
