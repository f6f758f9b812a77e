import type { Panels } from '../registry';

export const panels = {
  CommonStateSwitch: () => import('./PlainSwitch'),
  Commonseqpower: () => import('./Sequencer'),
  DefaultEleTap: () => import('./Valve'),
  DefaultPlug: () => import('./Plug'),
  ElecAirSwitch: () => import('./Breaker'),
} satisfies Panels;
