import type { Sections } from '../registry';

export const sections = {
  TempLight: () => import('./TempLight'),
} satisfies Sections;
