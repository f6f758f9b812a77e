import type { Sections } from '../registry';

export const sections = {
  Akuvox: () => import('./Akuvox'),
  YsCamera: () => import('./YsCamera'),
  YsDoorAccess: () => import('./YsDoorAccess'),
} satisfies Sections;
