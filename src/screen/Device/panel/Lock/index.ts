import type { Panels } from '../registry';

export const panels = { DefaultLock: () => import('./DefaultLock') } satisfies Panels;
