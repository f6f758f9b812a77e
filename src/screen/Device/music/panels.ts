import type { Panels } from '../panel/registry';

export const panels: Panels = {
  DefaultMusic: () => import('./Default/DefaultMusic'),
  Hope: () => import('./Simple/Hope/Hope'),
  MiYue: () => import('./Simple/MiYue/MiYue'),
  Wise: () => import('./Simple/Wise/Wise'),
  Yodaar: () => import('./Simple/player/Yodaar'),
  BackAudio: () => import('./Simple/BackAudio/BackAudio'),
};
