import { lazy } from 'react';

/** One file a section, by its name in the address: `Gallery?section=buttons`. */
export const sections = {
  rows: lazy(() => import('./rows')),
  controls: lazy(() => import('./controls')),
  sliders: lazy(() => import('./sliders')),
  panel: lazy(() => import('./panel')),
  classicLights: lazy(() => import('./classicLights')),
  programmes: lazy(() => import('./programmes')),
  films: lazy(() => import('./films')),
  tiles: lazy(() => import('./tiles')),
  backgrounds: lazy(() => import('./backgrounds')),
  asking: lazy(() => import('./asking')),
  buttons: lazy(() => import('./buttons')),
  pages: lazy(() => import('./pages')),
  scanner: lazy(() => import('./scanner')),
  icons: lazy(() => import('./icons')),
  glyphs: lazy(() => import('./glyphs')),
  pictures: lazy(() => import('./pictures')),
  animations: lazy(() => import('./animations')),
  colours: lazy(() => import('./colours')),
  pick: lazy(() => import('./pick')),
  partner: lazy(() => import('./partner')),
};
