import type { Panels } from '../registry';

export const panels: Panels = { SimBed: () => import('./SimBed') };
