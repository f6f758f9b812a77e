import type { Panels } from '../registry';

export const panels: Panels = { CameraDemo: () => import('./CameraDemo') };
