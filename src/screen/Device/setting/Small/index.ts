import type { Sections } from '../registry';

export const sections = {
  DsmLock: () => import('./DsmLock'),
  Sensor: () => import('./Sensor'),
  Kohler: () => import('./Kohler'),
  OrviboSelf: () => import('./OrviboSelf'),
  TemporalPower: () => import('./TemporalPower'),
  TeslaConfig: () => import('./TeslaConfig'),
  SecurityConfig: () => import('./SecurityConfig'),
} satisfies Sections;
