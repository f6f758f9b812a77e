/*
 * Maps panel names to functions that import the screen when called; both toilet names share one
 * loader.
 */
import type { Panels } from '../registry';

const toilet = () => import('./Toilet');

export const panels = {
  KohlerMt: toilet,
  KohlerMtg: toilet,
  KohlerShower: () => import('./Shower'),
  KohlerBath: () => import('./Bathtub'),
  KohlerMirror: () => import('./Mirror'),
  KohlerHeater: () => import('./BathHeater'),
  DivanoSofa: () => import('./Sofa'),
} satisfies Panels;
