import type { Panels } from '../registry';

export const panels = {
  HVAC: () => import('./airCon/HVAC'),
  OutAircon: () => import('./airCon/OutAircon'),
  JfAirCon: () => import('./airCon/JfAirCon'),
  JfAirCon1: () => import('./airCon/JfAirCon1'),
  KavraAircon: () => import('./airCon/KavraAircon'),
  Defaultfloorheat: () => import('./FloorHeat'),
  DefaultFreshAir: () => import('./freshAir/DefaultFreshAir'),
  CommonFreshAir: () => import('./freshAir/CommonFreshAir'),
  NewCommonFreshAir: () => import('./freshAir/NewCommonFreshAir'),
  SjFreshAir: () => import('./freshAir/SjFreshAir'),
  ElectricFan: () => import('./appliances/ElectricFan'),
  Heater: () => import('./appliances/Heater'),
  Humidifier: () => import('./appliances/Humidifier'),
  Dehumidify: () => import('./appliances/Dehumidifier'),
  WaterMist: () => import('./appliances/WaterMist'),
} satisfies Panels;
