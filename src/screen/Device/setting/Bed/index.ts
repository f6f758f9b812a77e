import type { Sections } from '../registry';

export const sections = { SimBed: () => import('./SimBed') } satisfies Sections;
