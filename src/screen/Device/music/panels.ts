import type { Panels } from '../panel/registry';

export const panels: Panels = {
  DefaultMusic: () => import('./Default/DefaultMusic'),
};
