import type { NoParams, Rows } from '#/navigation/row';

type Params = {
  Home: NoParams;
  RunDeviceScreen: { devices?: readonly string[]; cid?: string };
  WeatherDetail: NoParams;
};

export const routes: Rows<Params> = {
  Home: { stacks: ['tabs'], screen: () => import('./Home') },
  RunDeviceScreen: { screen: () => import('./running/RunDeviceScreen') },
  WeatherDetail: { screen: () => import('./weather/WeatherDetail') },
};
