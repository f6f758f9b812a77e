import type { Sections } from '../registry';

export const sections: Sections = {
  BackAudioNew: () => import('./BackAudioNew'),
  MiYue: () => import('./MiYue'),
  Sbk: () => import('./Sbk'),
  SmatekMusic: () => import('./SmatekMusic'),
  Sonos: () => import('./Sonos'),
  Wise: () => import('./Wise'),
  Yodar: () => import('./Yodar'),
};
