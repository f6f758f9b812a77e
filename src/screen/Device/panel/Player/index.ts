import type { Panels } from '../registry';

export const panels = {
  Video: () => import('./Video'),
} satisfies Panels;
