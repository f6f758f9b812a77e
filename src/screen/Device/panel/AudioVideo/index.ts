import type { Panels } from '../registry';

export const panels: Panels = {
  Commonpoweramp: () => import('./Amplifier'),
  Commonprojector: () => import('./Projector'),
  PJLinkProjector: () => import('./PJLinkProjector'),
};
