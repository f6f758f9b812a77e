import type { Sections } from '../registry';

export const sections = { Curtain: () => import('./Curtain') } satisfies Sections;
