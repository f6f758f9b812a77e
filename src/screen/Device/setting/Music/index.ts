import type { Sections } from '../registry';

export const sections = {
  BackAudioNew: () => import('./BackAudioNew'),
  MiYue: () => import('./MiYue'),
  Sbk: () => import('./Sbk'),
  SmatekMusic: () => import('./SmatekMusic'),
  Sonos: () => import('./Sonos'),
  Wise: () => import('./Wise'),
  Yodar: () => import('./Yodar'),
} satisfies Sections;
