import type { Panels } from '../registry';

export const panels = {
  EmergencyButton: () => import('./EmergencyButton'),
  HumitureSensor: () => import('./HumitureSensor'),
  ItemSensor: () => import('./ItemSensor'),
  JournalSensor: () => import('./JournalSensor'),
  LvmiSensor2: () => import('./PresenceSensor'),
  MultipleSensor: () => import('./MultipleSensor'),
  SoilSensor: () => import('./ListedSensor'),
  SolarInverter: () => import('./ListedSensor'),
  StatisticsSensor: () => import('./StatisticsSensor'),
  WaterMeter: () => import('./WaterMeter'),
} satisfies Panels;
