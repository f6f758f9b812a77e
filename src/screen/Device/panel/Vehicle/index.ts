import type { Panels } from '../registry';

export const panels: Panels = { Tesla: () => import('./Tesla') };
