import type { Sections } from '../registry';

export const sections: Sections = { Curtain: () => import('./Curtain') };
