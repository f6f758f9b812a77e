import type { Sections } from '../registry';

export const sections: Sections = { SimBed: () => import('./SimBed') };
