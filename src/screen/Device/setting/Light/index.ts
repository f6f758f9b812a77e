import type { Sections } from '../registry';

export const sections: Sections = {
  TempLight: () => import('./TempLight'),
};
