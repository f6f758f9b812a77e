import { emitMsg } from '#/core/events/bus';
import { useBusValue } from '#/core/events/useBusValue';
import { paintStatusBar, paintWindow } from '#/platform/systemBars';
import palette from './palette.json';

export type Scheme = keyof typeof palette;

let current: Scheme = 'dark';

/** For code outside components. Components use `useLook`, which also knows pages that are dark in both themes. */
export const getScheme = () => current;

export const useScheme = () => useBusValue(['theme_changed'], getScheme);

export function setScheme(scheme: Scheme) {
  paintWindow(scheme, palette[scheme].background);
  setStatusBarTheme(scheme);
  if (scheme === current) return;
  current = scheme;
  emitMsg('theme_changed');
}

/** Makes the status bar readable above a page of that scheme. */
export const setStatusBarTheme = (scheme: Scheme) => paintStatusBar(scheme, palette[scheme].background);
