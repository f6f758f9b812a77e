import type { Sections } from '../registry';

export const sections: Sections = {
  Akuvox: () => import('./Akuvox'),
  YsCamera: () => import('./YsCamera'),
  YsDoorAccess: () => import('./YsDoorAccess'),
};
