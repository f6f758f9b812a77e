import type { Sections } from '../registry';

export const sections = {
  Aircon: () => import('./Aircon'),
  FloorHeat: () => import('./FloorHeat'),
  FreshAir: () => import('./FreshAir'),
  FreshAirNew: () => import('./FreshAirNew'),
} satisfies Sections;
