import { lazy } from 'react';

/** One file a section, by its name in the address: `Gallery?section=buttons`. */
export const sections = {
  buttons: lazy(() => import('./buttons')),
};
