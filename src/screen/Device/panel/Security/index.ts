import type { Panels } from '../registry';

export const panels = { Security: () => import('./Security') } satisfies Panels;
