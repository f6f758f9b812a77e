import type { Panels } from '../registry';

export const panels = { SimBed: () => import('./SimBed') } satisfies Panels;
