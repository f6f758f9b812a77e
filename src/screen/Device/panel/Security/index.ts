import type { Panels } from '../registry';

export const panels: Panels = { Security: () => import('./Security') };
