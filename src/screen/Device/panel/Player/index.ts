import type { Panels } from '../registry';

export const panels: Panels = {
  Video: () => import('./Video'),
};
