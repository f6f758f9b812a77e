import type { Panels } from '../registry';

export const panels = { Tesla: () => import('./Tesla') } satisfies Panels;
