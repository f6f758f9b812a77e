import type { Panels } from '../registry';

export const panels = {
  Curtain: () => import('./Curtain'),
  DayNightCurtain: () => import('./DayNightCurtain'),
  DoubleCurtain: () => import('./DoubleCurtain'),
  GroupCurtain: () => import('./GroupCurtain'),
  UpperCurtain: () => import('./UpperCurtain'),
} satisfies Panels;
