import type { Panels } from '../panel/registry';

export const panels = {
  DefaultMusic: () => import('./Default/DefaultMusic'),
  Hope: () => import('./Simple/Hope/Hope'),
  MiYue: () => import('./Simple/MiYue/MiYue'),
  Wise: () => import('./Simple/Wise/Wise'),
  Yodaar: () => import('./Simple/player/Yodaar'),
  BackAudioNew: () => import('./BackAudio/BackAudioNew'),
  Smatek: () => import('./Smatek/Smatek'),
  YodaarNew: () => import('./Yodar/YodaarNew'),
  BackAudio: () => import('./Simple/BackAudio/BackAudio'),
} satisfies Panels;
