import type { Panels } from '../registry';

export const panels = {
  AutoDoor: () => import('./AutoDoor'),
  WindowOpener: () => import('./WindowOpener'),
  YhjWin: () => import('./CloudWindow'),
  WindowScreen: () => import('./WindowScreen'),
} satisfies Panels;
