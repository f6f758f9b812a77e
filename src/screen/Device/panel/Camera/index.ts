import type { Panels } from '../registry';

export const panels = { CameraDemo: () => import('./CameraDemo') } satisfies Panels;
