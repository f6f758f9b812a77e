import type { Panels } from '../registry';

export const panels: Panels = { DefaultLock: () => import('./DefaultLock') };
