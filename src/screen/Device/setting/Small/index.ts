import type { Sections } from '../registry';

export const sections: Sections = {
  Sensor: () => import('./Sensor'),
  Kohler: () => import('./Kohler'),
  OrviboSelf: () => import('./OrviboSelf'),
  TemporalPower: () => import('./TemporalPower'),
  TeslaConfig: () => import('./TeslaConfig'),
  SecurityConfig: () => import('./SecurityConfig'),
};
