import type { Panels } from '../registry';

export const panels = {
  Commonpoweramp: () => import('./Amplifier'),
  Commonprojector: () => import('./Projector'),
  PJLinkProjector: () => import('./PJLinkProjector'),
} satisfies Panels;
